#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <map>
#include <vector>

class Record;
struct Message;
struct TaskItemVO;

/// One quest among those of its type.
struct QuestRef
{
    int type = 0; ///< A GameDefine::QuestKind.
    int id = 0;
    int index = 0; ///< Its place in the list.
};

/// How far the player has come with a quest, as the server last told.
struct QuestProgress
{
    QuestProgress() = default;
    explicit QuestProgress(const Record& simpletask);

    int doTimes = 0;
    int doneTime = 0; ///< When it was last completed, by the server's clock.
    int state = 0;    ///< A GameDefine::QuestState.
};

/// A routine quest that waits for the player, with the progress of its targets.
struct QuickTask
{
    explicit QuickTask(const Record& task);

    int id;
    int state;             ///< A GameDefine::QuestState.
    std::vector<bool> met; ///< For each target, in the quest's order.
};

/// Keeps how far the player has come with every quest. The quests themselves stand in the book, see Task.
///
///     QuestsLogic::ins().reqCommitTask({GameDefine::Task_Type_Daily, 127});
///
/// "logic_event_task_get" tells that the lists are new.
class QuestsLogic : public Logic, public Singleton<QuestsLogic>
{
public:
    using QuestList = std::vector<const TaskItemVO*>;

    QuestsLogic();

    void listen() override;
    void forget() override;

    void reqGetAllTaskList();

    /// Accepts a quest.
    void reqGetTaskGet(const QuestRef& quest);

    /// Hands a finished quest in. The reward shows itself.
    void reqCommitTask(const QuestRef& quest);

    /// The quests of a type; none for a type that doesn't exist.
    const QuestList& listOf(int type) const;

    /// Null when the list has no such place any more.
    const TaskItemVO* questAt(const QuestRef& place) const;

    /// A GameDefine::QuestState. What the server hasn't told about is available.
    int stateOf(const TaskItemVO& quest) const;

    /// It will be back tomorrow.
    bool isOverForToday(const TaskItemVO& quest) const;

    QuestList _routineTask; ///< Those on offer, in the server's order.
    QuestList _dailyTask;
    QuestList _AlliTask;

    /// Routine quests for the quick tasks: what is in progress comes last.
    std::vector<QuickTask> newRoutineTask;
    int _finishCount = 0; ///< How many rewards wait to be collected.

private:
    void onList(const Message& reply);
    void onAccepted(const Message& reply);
    void onCommitted(const Message& reply);
    void onMailSent();

    void orderQuickTasks(const std::vector<Record>& current);
    void keepCurrent(const std::vector<Record>& current);
    void keepDaily(const QuestList& quests, const std::vector<Record>& states);

    bool isTimeToday(int seconds) const;
    int getTaskState(const TaskItemVO& quest, const QuestProgress& told) const;
    const QuestProgress* progressOf(const TaskItemVO& quest) const;

    std::map<int, QuestProgress> progress; ///< By the quests' ids.
};
