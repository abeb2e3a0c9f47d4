#pragma once

#include "core/view/View.h"

class Pager;
class RowList;
struct Message;

/// Who has climbed the tower how far.
class TowerRankingView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;

private:
    void buildHeadings();
    void onRanking(const Message& reply);
    void onPageTurned(Event& event);

    RowList* list = nullptr;
    Pager* pager = nullptr;
    bool isFilling = false; ///< The pager also tells of the pages that the server sets.
};
