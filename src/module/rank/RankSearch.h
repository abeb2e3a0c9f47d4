#pragma once

#include "core/view/View.h"

#include <string>

class SelectGroup;
class TextInput;
struct Message;

/// Looks for somebody in a ranking, by name or by place. The page that has them arrives like any other.
class RankSearch : public View
{
public:
    /// The entry begins anew, what it is for stays.
    void searchIn(int ranking);

    void showEntry(bool isShown);

    /// What stands in the entry.
    const std::string& sought() const;

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void searchChange(Event& event);
    void clear();
    void search();
    void searchAlliance();
    void onAlliance(const Message& reply);

    int cuP = 0;                ///< The code of the ranking.
    std::string wantedAlliance; ///< While the server looks for its place.
    SelectGroup* searchBar = nullptr;
    TextInput* t = nullptr;
    Button* cancelBtn = nullptr;
    Button* searchBtn = nullptr;
};
