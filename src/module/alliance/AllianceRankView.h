#pragma once

#include "core/view/View.h"
#include "net/protocol/Record.h"

#include <vector>

class AllianceList;
class AllianceRow;
class TurnPageView;
struct AlliancePage;

/// All alliances of the server by their rank. A tap on one opens the card of its host.
class AllianceRankView : public View
{
public:
    static constexpr float top = 188; ///< Of its parchment.

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void buildRow(std::size_t index, AllianceRow& row);
    void onPage(const AlliancePage& page);
    void onPager(Event& event);
    void onConnected();

    std::vector<Record> alliances; ///< Of the page on show.
    AllianceList* list = nullptr;
    TurnPageView* pager = nullptr;
};
