/*
 * Sends the player to the place where a quest's target can be met. leadToQuest looks up the first
 * target and stops if there is none or if builders are at work on it. A single target is then
 * followed by its type, to a map, a technology, an item or a letter; of several, the first unmet
 * one is shown on the map outside the town. Most steps are events or popups, so nothing comes back
 * to the caller.
 */
#include "module/quests/QuestWay.h"

#include "conf/PlugEventType.h"
#include "config/BuffKinds.h"
#include "config/Task.h"
#include "core/notice/Notifier.h"
#include "model/lang/UITextConf.h"
#include "module/buffInfo/BuffDetailView.h"
#include "module/mail/WriteMail.h"
#include "module/map/town/TownLogic.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgTips.h"
#include "module/props/PropsView.h"
#include "module/quests/QuestsLogic.h"

#include <algorithm>

namespace
{

/// Targets that want a certain item to be used.
enum ItemTarget
{
    buildingToken = 159,
    fertilizer = 164,
    expansionTool = 168,
    recruitsNote = 169
};

/// Tells the player when the builders are at it already.
bool isUnderConstruction(const TaskTargetVO& target)
{
    const bool isFound = TownLogic::ins().isUnderConstruction(target.targetID);
    if (isFound)
    {
        MsgTips::ins().showMsgTips(target.desc + uiText("0100028"));
    }
    return isFound;
}

/// The items that speed up the first task of a queue.
void hurry(const std::vector<CityTask>& queue, PropsLogic::Type use, int queueKind, std::string_view emptyId)
{
    // Must come first, as front() may not be called on an empty queue. The player gets a message
    // instead of a list.
    if (queue.empty())
    {
        MsgBox::ins().showMsg(uiText(emptyId));
        return;
    }
    // The params follow what the use expects, the kind of the task and then its id. The list is
    // set before the popup is shown.
    PropsView::ins().setListByType(use, {queueKind, queue.front().id});
    PropsView::ins().show();
}

void leadToItem(int target)
{
    constexpr int constructions = 1;
    constexpr int recruits = 3;
    const TownLogic& town = TownLogic::ins();
    switch (target)
    {
    // These two open the details of a buff, not a list of items.
    case expansionTool:
        engine::make<BuffDetailView>(buffKind(BuffKind::doubleStores))->show();
        break;
    case fertilizer:
        engine::make<BuffDetailView>(buffKind(BuffKind::food))->show();
        break;
    case buildingToken:
        hurry(town.buildingTask, PropsLogic::Type_AddSpeed, constructions, "0100029");
        break;
    case recruitsNote:
        hurry(town.armyTask, PropsLogic::Type_Recruit_solid, recruits, "0100030");
        break;
    default:
        break;
    }
}

void leadToTarget(const TaskTargetVO& target)
{
    switch (target.type)
    {
    case TaskTargetVO::building:
        // The town is opened first, and only then told which target to point at.
        Notifier::ins().sendEvent(PlugEventType::OPEN_MAP_TOWN);
        Notifier::ins().sendEvent(PlugEventType::TOWNBUILD, target);
        break;
    case TaskTargetVO::technology:
        Notifier::ins().sendEvent(PlugEventType::OPEN_SUB_TECHNOLOGY_INFO_TARK, target.targetID);
        break;
    case TaskTargetVO::useItem:
        // Goes by the target's own id, which ItemTarget lists, and not by targetID.
        leadToItem(target.id);
        break;
    case TaskTargetVO::sendMail:
        engine::make<WriteMail>()->show();
        break;
    default:
        break;
    }
}

/// Quests with several targets are about the fields outside the town.
void leadToFields(const TaskItemVO& quest, const QuickTask& progress)
{
    // With met at true, false, true this gives index 1 and so the second target. If none is unmet,
    // the index equals the size of met and the check below yields null; the same check guards
    // against more marks than targets.
    const auto open = std::ranges::find(progress.met, false);
    const auto index = static_cast<std::size_t>(open - progress.met.begin());
    const TaskTargetVO* const target = index < std::min(progress.met.size(), quest.targets.size())
                                           ? Task::taskTargetMap().get(quest.targets[index])
                                           : nullptr;
    // The order counts: without a target there is nothing to ask about or to show a tip for.
    if (target && !isUnderConstruction(*target))
    {
        Notifier::ins().sendEvent(PlugEventType::OPEN_MAP_CITY);
        Notifier::ins().sendEvent(PlugEventType::CITYBUILD, *target);
    }
}

} // namespace

void leadToQuest(const TaskItemVO& quest, const QuickTask& progress)
{
    const TaskTargetVO* const first =
        quest.targets.empty() ? nullptr : Task::taskTargetMap().get(quest.targets.front());
    // An id that the map lacks ends here as well, just like a quest without targets.
    if (!first || isUnderConstruction(*first))
    {
        return;
    }
    if (quest.targets.size() == 1)
    {
        leadToTarget(*first);
    }
    else if (first->type == TaskTargetVO::building)
    {
        leadToFields(quest, progress);
    }
}
