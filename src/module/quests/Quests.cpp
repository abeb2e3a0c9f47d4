/*
 * Puts the three quest lists on tabs and lays the details over them. A row tapped in a QuestPage
 * arrives here as an event with a QuestRef, which is resolved to the quest before SubQuests is
 * built.
 */
#include "module/quests/Quests.h"

#include "conf/PlugEventType.h"
#include "module/quests/QuestPage.h"
#include "module/quests/SubQuests.h"

namespace
{

constexpr int firstType = 1;

} // namespace

Quests::Quests(int questType)
{
    title = L("0112001");
    // The order must match the quest types, for tab and type differ only by firstType: type 2 is
    // tab 1, and makePage reckons back.
    tabs = {{L("0112002"), "tab_routine"}, {L("0112003"), "tab_daily"}, {L("0112004"), "tab_of_alliance"}};
    firstTab = questType - firstType;
}

void Quests::addListeners()
{
    TabScreen::addListeners();
    addListener(PlugEventType::OPEN_SUB_QUESTS_SECOND, this, &Quests::onOpenDetails);
}

std::shared_ptr<View> Quests::makePage(int tab)
{
    return engine::make<QuestPage>(tab + firstType);
}

void Quests::onOpenDetails(const QuestRef& place)
{
    const TaskItemVO* const quest = QuestsLogic::ins().questAt(place);
    if (quest && !isLeaving()) // The row may be gone by now.
    {
        openDetail(engine::make<SubQuests>(*quest, place.index));
    }
}
