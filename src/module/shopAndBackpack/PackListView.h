#pragma once

#include "core/view/View.h"

#include <set>

class Scale9Image;

/// What a row of the shop or the storage shows.
struct PackEntry
{
    enum Action
    {
        none,
        buy,
        use
    };

    int id = 0;
    std::string picture;
    std::string overlay; ///< Laid over the picture, as on shards.
    std::string name;
    std::string line; ///< How many, or which level.
    std::string description;
    Action action = none;
    int price = 0; ///< When it is to be bought.
};

/// A row of the shop or the storage. A tap shows the description in place of the rest, and another one leads
/// back. Its button carries the entry's id.
///
/// The list makes new rows whenever there are news, so it keeps the ids of those entries that lie open.
class PackListView : public View
{
public:
    static constexpr float H = 141;

    PackListView(PackEntry shown, std::set<int>& openIds) : entry(std::move(shown)), openEntries(openIds) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    Scale9Image& buildGround(std::string_view picture);
    void buildPicture();
    void buildSummary();
    void buildAction();
    void buildPrice();
    void showDetail();

    PackEntry entry;
    std::set<int>& openEntries;
    Button* ground = nullptr; ///< The whole row.
    Scale9Image* summaryGround = nullptr;
    Scale9Image* detailGround = nullptr;
    Container* summary = nullptr;
    TextField* detail = nullptr;
};
