#pragma once

#include "core/view/View.h"
#include "net/protocol/Record.h"

#include <vector>

class ColumnList;
class ColumnRow;
class Pager;
struct Message;

/// Who has climbed the tower how far.
class TowerRankingView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;

private:
    static void buildRow(const Record& lord, ColumnRow& row);
    void onRanking(const Message& reply);
    void onPageTurned(Event& event);
    static void askFor(int page);
    void onAttacked() { askFor(0); }

    std::vector<Record> lords;
    ColumnList* list = nullptr;
    Pager* pager = nullptr;
    bool isFilling = false; ///< The pager also tells of the pages that the server sets.
};
