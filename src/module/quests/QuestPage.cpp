/*
 * Lists the quests of one type and keeps the list in step with QuestsLogic. News of accepted or
 * committed quests rebuilds the rows through fillList. A tap on a row sends its QuestRef out to
 * have the details opened and marks the row; BACK_TO_QUESTS takes the mark away again.
 */
#include "module/quests/QuestPage.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "display/RowList.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/msgBox/MsgTips.h"
#include "module/quests/QuestItem.h"
#include "module/quests/QuestsLogic.h"
#include "module/sub/TabScreen.h"

#include <algorithm>

namespace
{

// The guide for new players points at the first row: it stays where it is.
constexpr Point listPlace{25, 160};
// Ten rows of 80 each.
constexpr float listHeight = 800;

constexpr int mostRows = 10; // The server sends finished quests first.

} // namespace

void QuestPage::initUI()
{
    constexpr float belowStage = 20;
    View::initUI();
    addPagePanel(*this, TabScreen::pageTop, static_cast<float>(stageH) + belowStage);
    sketch = &addSketch(*this, static_cast<float>(stageH) - 10);
    list = &addChild<RowList>(Point{QuestItem::width, listHeight}, QuestItem::height);
    list->setPosition(listPlace.x, listPlace.y);
}

void QuestPage::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::TASK_GET, this, &QuestPage::fillList);
    addListener(LogicEventType::TASK_COMMIT, this, &QuestPage::onCommitted);
    addListener(PlugEventType::BACK_TO_QUESTS, this, &QuestPage::onBack);
}

// Filling needs the list and the sketch, which initUI has to build first.
void QuestPage::initData()
{
    fillList();
}

void QuestPage::fillList()
{
    const QuestsLogic& logic = QuestsLogic::ins();
    const QuestsLogic::QuestList& quests = logic.listOf(type);
    const int count = std::min(mostRows, static_cast<int>(quests.size()));
    list->clearRows();
    // The pointers belong to rows that the list has just dropped, so both must be cleared
    // together.
    rows.clear();
    for (int index = 0; index < count; ++index)
    {
        if (!logic.isOverForToday(*quests[index]))
        {
            // The index is the place in the full list, not among the visible rows: if quest 1 is
            // over for today, the rows carry 0, 2, 3. The QuestRef is looked up by it later.
            rows.push_back(&list->addRow<QuestItem>(*quests[index], index, index + 1 == count));
        }
    }
    constexpr std::size_t shortList = 5;
    sketch->setVisible(rows.size() <= shortList);
    // New rows know nothing of the open details, so the mark is set again. If that quest has gone,
    // no row is marked.
    choose(chosen);
}

void QuestPage::onCommitted()
{
    fillList();
    MsgTips::ins().showMsgTips(L("0100027"));
}

void QuestPage::choose(int quest)
{
    chosen = quest;
    for (QuestItem* const row : rows)
    {
        row->setChosen(row->quest.id == chosen);
    }
}

void QuestPage::onTriggered(Event& event)
{
    // Only taps on a direct child of a row count; the cast gives null for others, and they pass
    // on.
    const auto* const row = dynamic_cast<const QuestItem*>(event.target->parent());
    if (!row)
    {
        return;
    }
    event.stop();
    playTapSound();
    // A copy, which stays valid even if the rows are rebuilt while the event is handled.
    const QuestRef tapped = row->quest;
    sendEvent(PlugEventType::OPEN_SUB_QUESTS_SECOND, tapped);
    choose(tapped.id); // Last, for the details that were open so far have just closed.
}
