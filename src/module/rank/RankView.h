#pragma once

#include "core/view/View.h"
#include "module/rank/RankPages.h"

class RankList;
class RankPager;
class RankSearch;
class SelectGroup;
struct RankKind;

/// The rankings of lords, alliances, heroes and equipment, a page at a time.
class RankView : public View
{
public:
    RankView();

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;

private:
    void buildTabs();
    void buildOrders();

    void onChange(Event& event);
    void selectChange(Event& event);
    void upData(const RankPage& page);
    void showPage(const RankPage& page);
    void onLord(const Message& reply);
    void backView();

    const RankKind* kind;
    int order = 0;  ///< The type of the RankOrder that was chosen.
    RankPage shown; ///< Without its entries.

    SelectGroup* tabBar = nullptr;
    RankSearch* search = nullptr;
    Container* selectBar = nullptr; ///< The orders, when there are several.
    Container* list = nullptr;
    RankList* ranks = nullptr; ///< The page in it.
    bool isAskedAgain = false; ///< The page on show, by nobody's wish.
    RankPager* pager = nullptr;
};
