#pragma once

#include "core/view/View.h"

#include <string>
#include <vector>

class TabHead;
class TribeCountdown;
class TribePage;
struct Message;

/// The conquest of the tribes: an overview, and a page for each of them. Its gauges need the
/// pictures of "asset/tribe/".
class TrubeView : public View
{
public:
    TrubeView();

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void initTrubeInfo();
    void trubeInfo();
    void slideIn(const std::shared_ptr<View>& newPage);

    void onShowInfo(int tribe);
    void upData(const Message& reply);
    void showPrizes(const std::vector<int>& won);
    void conquers();

    int currindex = 0; ///< The tribe whose page was last shown, from 1.
    std::string
        remaincount; ///< For each tribe a 1 if it can still be conquered. Empty before the first reply.
    TabHead* head = nullptr;
    Button* backBtn = nullptr;
    Container* content = nullptr;
    TribePage* page = nullptr; ///< Null while the overview is shown.
    TribeCountdown* countdown = nullptr;
};
