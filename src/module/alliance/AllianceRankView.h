#pragma once

#include "core/view/View.h"

class RankList;
class RankPager;
struct RankPage;

/// All alliances of the server by their rank. A tap on one opens the card of its host.
class AllianceRankView : public View
{
public:
    static constexpr float top = 188; ///< Of its parchment.

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;

private:
    void onPage(const RankPage& page);
    void showPage(const RankPage& page);

    bool hasPage = false;
    Container* list = nullptr;
    RankList* ranks = nullptr; ///< The page in it.
    RankPager* pager = nullptr;
};
