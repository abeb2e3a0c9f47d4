/*
 * Keeps the player's progress with quests, together with the lists that views read, and sends the
 * orders to accept a quest or hand it in. A reply with the whole list goes to onList(), which
 * refills the quick tasks, the routine list and the progress by id, and then sends the events that
 * tell of it. Daily and alliance quests come from the book once, in the constructor; only their
 * progress follows the server. Replies to orders arrive through listeners, so listen() has to run
 * before an order can show its effect.
 */
#include "module/quests/QuestsLogic.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "config/Task.h"
#include "engine/platform/Timer.h"
#include "module/map/town/TownLogic.h"
#include "module/quests/QuestsPrizeView.h"
#include "module/sign/SignGameLogic.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

namespace
{

constexpr int mailQuest = 44; // The server doesn't tell that it is done.

} // namespace

QuestProgress::QuestProgress(const Record& simpletask)
    : doTimes(simpletask.getInt("times")), doneTime(simpletask.getInt("completetime")),
      state(simpletask.getInt("state"))
{
}

QuickTask::QuickTask(const Record& task)
    : id(task.getInt("id")), state(task.getRecord("simpletask").getInt("state"))
{
    for (const Record& target : task.getList("targetdatas"))
    {
        met.push_back(target.getInt("state") == 1);
    }
}

// Both lists hold pointers into the book, so they are sorted out once and forget() leaves them
// alone.
QuestsLogic::QuestsLogic()
{
    for (const TaskItemVO* const quest : Task::taskMap().values())
    {
        if (quest->type == GameDefine::Task_Type_Daily)
        {
            _dailyTask.push_back(quest);
        }
        else if (quest->type == GameDefine::Task_Type_Alliance)
        {
            _AlliTask.push_back(quest);
        }
    }
}

void QuestsLogic::listen()
{
    addListener(LogicEventType::PLAYER_INFO, this, &QuestsLogic::reqGetAllTaskList);
    addListener(LogicEventType::MAIL_SEND_MAIL, this, &QuestsLogic::onMailSent);
    addListener(ServerEventType::ALL_TASK_LIST, this, &QuestsLogic::onList);
    addListener(ServerEventType::TASK_GET, this, &QuestsLogic::onAccepted);
    addListener(ServerEventType::TASK_COMMIT, this, &QuestsLogic::onCommitted);
    addListener(refusalOf(ProtocolCode::RequestTask), this, &QuestsLogic::reqGetAllTaskList);
    addListener(refusalOf(ProtocolCode::RequestFinishTask), this, &QuestsLogic::reqGetAllTaskList);
}

void QuestsLogic::forget()
{
    // This is enough for daily and alliance quests: without an entry, stateOf() gives
    // Task_NoReceive.
    progress.clear();
    _routineTask.clear();
    newRoutineTask.clear();
    _finishCount = 0;
}

// ---- Orders

void QuestsLogic::reqGetAllTaskList()
{
    MessageSender::ins().getTaskList(ProtocolCode::GetAllTaskList);
}

void QuestsLogic::reqGetTaskGet(const QuestRef& quest)
{
    // The tag carries the type above the id: type 2 and id 127 make 20127. Ids from 10000 on would
    // run into the type.
    constexpr int typeInTag = 10000;
    MessageSender::ins().getTaskGet(quest.id, quest.type * typeInTag + quest.id);
}

void QuestsLogic::reqCommitTask(const QuestRef& quest)
{
    constexpr int noTag = 0;
    MessageSender::ins().getTaskFinish(quest.id, noTag, quest.type);
}

void QuestsLogic::onAccepted(const Message& reply)
{
    if (reply.isSuccess())
    {
        reqGetAllTaskList();
    }
}

// No new list is asked for here, so the kept state is set by hand, provided the quest has an entry
// and stands in the list of its type. The prizes follow after the event.
void QuestsLogic::onCommitted(const Message& reply)
{
    constexpr int prizeMilliseconds = 100;
    if (!reply.isSuccess())
    {
        return;
    }
    const int id = reply.getInt("taskid");
    const QuestList& list = listOf(reply.getInt("getType"));
    const auto told = progress.find(id);
    if (told != progress.end() && std::ranges::find(list, id, &TaskItemVO::id) != list.end())
    {
        told->second.state = GameDefine::Task_AllComplete;
    }
    sendEvent(LogicEventType::TASK_COMMIT);
    // The prizes are copied into the callback because the reply may be gone when it runs 100
    // milliseconds later. The player may have left by then as well.
    engine::Timer::once(*this, prizeMilliseconds,
                        [prizes = reply.getInts("prizeids")]
                        {
                            if (SignGameLogic::ins().stage == SignGameLogic::Stage::inGame)
                            {
                                QuestsPrizeView::ins().showMsg(prizes); // The player is still here.
                            }
                        });
}

void QuestsLogic::onMailSent()
{
    if (std::ranges::find(newRoutineTask, mailQuest, &QuickTask::id) != newRoutineTask.end())
    {
        reqGetAllTaskList();
    }
}

// ---- The lists

void QuestsLogic::onList(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const Record& data = reply.getRecord("data");
    orderQuickTasks(data.getList("gettasks"));
    keepCurrent(data.getList("gettasks"));
    // Comes after keepCurrent(), so where both tell of a quest, the state from "tasks" stays, with
    // the daily limit applied.
    keepDaily(_dailyTask, data.getList("tasks"));
    keepDaily(_AlliTask, data.getList("tasks"));
    // The events come last, when lists, progress and count belong to the same reply.
    sendEvent(LogicEventType::TASK_NUM, _finishCount);
    sendEvent(LogicEventType::TASK_GET);
}

void QuestsLogic::orderQuickTasks(const std::vector<Record>& current)
{
    newRoutineTask.clear();
    for (const Record& task : current)
    {
        if (task.getRecord("simpletask").getInt("type") == GameDefine::Task_Type_Tech &&
            !task.getList("targetdatas").empty())
        {
            newRoutineTask.emplace_back(task);
        }
    }
    // Tasks that aren't Task_Received keep the server's order in front; the partition returns the
    // rest, which is then sorted by id. With 9 and 3 received and 5 finished, the order 9, 5, 3
    // becomes 5, 3, 9.
    const auto inProgress = std::ranges::stable_partition(
        newRoutineTask, [](const QuickTask& task) { return task.state != GameDefine::Task_Received; });
    std::ranges::stable_sort(inProgress, {}, &QuickTask::id);
}

// Progress is added to, not cleared: a quest that drops out of the reply keeps its last entry
// until forget().
void QuestsLogic::keepCurrent(const std::vector<Record>& current)
{
    _routineTask.clear();
    _finishCount = 0;
    for (const Record& task : current)
    {
        const TaskItemVO* const quest = Task::taskMap().get(task.getInt("id"));
        if (!quest)
        {
            continue; // Of a newer book than ours.
        }
        const QuestProgress told(task.getRecord("simpletask"));
        progress[quest->id] = told;
        if (quest->type == GameDefine::Task_Type_Tech)
        {
            _routineTask.push_back(quest);
        }
        _finishCount += told.state == GameDefine::Task_Finish ? 1 : 0;
    }
}

/// The states have the quests' numbers as their places.
void QuestsLogic::keepDaily(const QuestList& quests, const std::vector<Record>& states)
{
    for (const TaskItemVO* const quest : quests)
    {
        // A list of 128 states reaches up to id 127. A negative id turns into a huge number in the
        // cast and is left out too.
        if (static_cast<std::size_t>(quest->id) < states.size())
        {
            QuestProgress told(states[quest->id]);
            told.state = getTaskState(*quest, told);
            progress[quest->id] = told;
        }
    }
}

// The reference is to the kept list itself, so the next reply may change the routine quests under
// a caller who holds on to it.
const QuestsLogic::QuestList& QuestsLogic::listOf(int type) const
{
    static const QuestList none;
    switch (type)
    {
    case GameDefine::Task_Type_Tech:
        return _routineTask;
    case GameDefine::Task_Type_Daily:
        return _dailyTask;
    case GameDefine::Task_Type_Alliance:
        return _AlliTask;
    default:
        return none;
    }
}

const TaskItemVO* QuestsLogic::questAt(const QuestRef& place) const
{
    const QuestList& list = listOf(place.type);
    const auto index = static_cast<std::size_t>(place.index); // A negative one is beyond every list.
    return index < list.size() ? list[index] : nullptr;
}

// ---- States

const QuestProgress* QuestsLogic::progressOf(const TaskItemVO& quest) const
{
    const auto told = progress.find(quest.id);
    return told == progress.end() ? nullptr : &told->second;
}

int QuestsLogic::stateOf(const TaskItemVO& quest) const
{
    const QuestProgress* const told = progressOf(quest);
    return told ? told->state : GameDefine::Task_NoReceive;
}

bool QuestsLogic::isOverForToday(const TaskItemVO& quest) const
{
    const QuestProgress* const told = progressOf(quest);
    // With a limit of 3, three times today is over; the same count from yesterday isn't, because
    // the day differs.
    return told && told->state == GameDefine::Task_AllComplete &&
           told->doTimes >= static_cast<int>(quest.maxFinish) && isTimeToday(told->doneTime);
}

/// The day of quests begins at midnight UTC, unlike that of the game's calendar.
bool QuestsLogic::isTimeToday(int seconds) const
{
    constexpr std::uint32_t day = 86400;
    // Whole division turns seconds into day numbers: 86399 falls on day 0, 86400 on day 1.
    return TownLogic::ins().svrTime / day == static_cast<std::uint32_t>(seconds) / day;
}

/// Who has done a quest as often as a day allows is done with it, whatever the server says.
int QuestsLogic::getTaskState(const TaskItemVO& quest, const QuestProgress& told) const
{
    // A limit of 0 means none: the server's state stands.
    const bool isUsedUp = quest.maxFinish > 0 && told.doTimes >= static_cast<int>(quest.maxFinish) &&
                          isTimeToday(told.doneTime);
    return isUsedUp ? GameDefine::Task_AllComplete : told.state;
}
