#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "config/Task.h"
#include "module/ScreenFixture.h"
#include "module/map/town/TownLogic.h"
#include "module/quests/Quests.h"
#include "module/quests/QuestsLogic.h"
#include "module/quests/QuickTaskView.h"
#include "net/ProtocolErrorHandle.h"

#include <map>

using testing::ElementsAre;

namespace
{

constexpr int noon = 1'400'025'600 - 1'400'025'600 % 86400 + 43200; // By the clock of quests.

/// A player whose quests are what the test says.
class QuestScreenTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        addPicture("comp_button_green_153_69_up", 153, 69);
        QuestsLogic::ins().listen();
        TownLogic::ins().svrTime = noon;
        addListener(LogicEventType::TASK_COMMIT, this, &QuestScreenTest::onCommitted);
        addListener(PlugEventType::OPEN_MAP_TOWN, this, &QuestScreenTest::onTown);
        addListener(PlugEventType::OPEN_MAP_CITY, this, &QuestScreenTest::onCity);
        addListener(PlugEventType::TOWNBUILD, this, &QuestScreenTest::onTarget);
        addListener(PlugEventType::CITYBUILD, this, &QuestScreenTest::onTarget);
        addListener(PlugEventType::OPEN_SUB_TECHNOLOGY_INFO_TARK, this, &QuestScreenTest::onTechnology);
    }

    static Record simple(int type, int state, int times = 0, int completed = 0)
    {
        return Record("simpletask")
            .set("type", type)
            .set("state", state)
            .set("times", times)
            .set("completetime", completed);
    }

    /// Otherwise the finger would seem to hit the next button by mistake.
    void tapAfterPause(const std::string& name)
    {
        engine::MainLoop::ins().skip(1000);
        tap(name);
    }

    /// A quest on offer; `targets` has a 1 for each that is met.
    static Record current(int id, int state, const std::vector<int>& targets = {0}, int type = routine)
    {
        std::vector<Record> progress;
        for (const int met : targets)
        {
            progress.push_back(Record("tasktarget").set("state", met));
        }
        return Record("task")
            .set("id", id)
            .set("simpletask", simple(type, state))
            .set("targetdatas", progress);
    }

    static void tell(const std::vector<Record>& current, const std::map<int, Record>& states = {})
    {
        constexpr std::size_t quests = 191;
        std::vector<Record> all(states.empty() ? 0 : quests, simple(0, 0));
        for (const auto& [id, state] : states)
        {
            all[id] = state;
        }
        Message reply = Message::reply(ProtocolCode::GetAllTaskList);
        reply.body.set("data", Record("taskdata").set("gettasks", current).set("tasks", all));
        Notifier::ins().sendEvent("server_event_1500", reply);
    }

    static void answerCommit(int type, int id)
    {
        Message reply = Message::reply(ProtocolCode::RequestFinishTask);
        reply.body.set("getType", type).set("taskid", id);
        Notifier::ins().sendEvent("server_event_1503", reply);
    }

    static int stateOf(int id) { return QuestsLogic::ins().stateOf(*Task::taskMap().get(id)); }

    void onCommitted() { ++committed; }
    void onTown() { way += "town "; }
    void onCity() { way += "city "; }
    void onTarget(const TaskTargetVO& target) { way += std::to_string(target.id); }
    void onTechnology(int technology) { way += "technology " + std::to_string(technology); }

    static constexpr int routine = GameDefine::Task_Type_Tech;
    static constexpr int daily = GameDefine::Task_Type_Daily;
    int committed = 0;
    std::string way; ///< Where the player has been led.
};

} // namespace

TEST_F(QuestScreenTest, quickTasksEndWithWhatIsInProgress)
{
    tell({current(5, 0), current(9, 1), current(7, 2), current(3, 1), current(2, 1, {}),
          current(127, 2, {1}, daily), current(9999, 2, {1}, 0)});
    const QuestsLogic& logic = QuestsLogic::ins();
    std::vector<int> order;
    std::ranges::transform(logic.newRoutineTask, std::back_inserter(order), &QuickTask::id);
    EXPECT_THAT(order, ElementsAre(5, 7, 3, 9));
    EXPECT_EQ(logic._routineTask.size(), 5U);
    EXPECT_EQ(logic._finishCount, 2) << "whatever their type, if the book knows them";
}

TEST_F(QuestScreenTest, aDailyQuestIsOverUntilMidnight)
{
    constexpr int midnight = noon - 43200;
    constexpr int once = 144;
    constexpr int oftenADay = 143;
    struct Case
    {
        const char* name;
        int quest;
        int times;
        int completed;
        int state;
        bool isOver;
    };
    for (const Case& c :
         {Case{"since midnight", once, 1, midnight, GameDefine::Task_AllComplete, true},
          Case{"to the last second", once, 1, midnight + 86399, GameDefine::Task_AllComplete, true},
          Case{"done yesterday", once, 1, midnight - 1, GameDefine::Task_Received, false},
          Case{"may be done again", oftenADay, 14, midnight, GameDefine::Task_Received, false}})
    {
        tell({}, {{c.quest, simple(daily, GameDefine::Task_Received, c.times, c.completed)}});
        EXPECT_EQ(stateOf(c.quest), c.state) << c.name;
        EXPECT_EQ(QuestsLogic::ins().isOverForToday(*Task::taskMap().get(c.quest)), c.isOver) << c.name;
    }
}

TEST_F(QuestScreenTest, aRefusalChangesNothing)
{
    tell({current(1, 2)});
    for (const int code : {1500, 1502, 1503})
    {
        Notifier::ins().sendEvent("server_event_" + std::to_string(code), Message::refuse(code, 1001001));
    }
    EXPECT_EQ(QuestsLogic::ins()._finishCount, 1);
    EXPECT_EQ(stateOf(1), GameDefine::Task_Finish);
    EXPECT_EQ(committed, 0);
}

TEST_F(QuestScreenTest, anotherAccountBeginsAnew)
{
    tell({current(1, 2)}, {{127, simple(daily, GameDefine::Task_Finish)}});
    QuestsLogic::ins().forget();
    EXPECT_EQ(stateOf(1), GameDefine::Task_NoReceive);
    EXPECT_EQ(stateOf(127), GameDefine::Task_NoReceive);
    EXPECT_TRUE(QuestsLogic::ins().newRoutineTask.empty());
    EXPECT_EQ(QuestsLogic::ins()._finishCount, 0);
}

TEST_F(QuestScreenTest, aRewardIsCollectedOnce)
{
    tell({current(1, 2)});
    open<Quests>(routine);
    tap("quest_action_1");
    tap("quest_action_1");
    const Message order = server.request();
    EXPECT_EQ(order.head.id, ProtocolCode::RequestFinishTask);
    EXPECT_EQ(order.getInt("taskid"), 1);
    EXPECT_EQ(order.getInt("getType"), routine);
    EXPECT_TRUE(isSilent());

    answerCommit(routine, 1);
    EXPECT_EQ(committed, 1);
    EXPECT_TRUE(isShown("quest_1"));
    EXPECT_FALSE(isShown("quest_action_1"));
}

TEST_F(QuestScreenTest, whatWasRefusedCanBeTriedAgain)
{
    constexpr std::uint32_t needsAlliance = 1500013;
    ProtocolErrorHandle::ins(); // Tells the player.
    open<Quests>(GameDefine::Task_Type_Alliance);
    for (int attempt = 0; attempt < 2; ++attempt)
    {
        tapAfterPause("quest_action_150");
        EXPECT_EQ(server.request().head.id, ProtocolCode::RequestTask);
        ShownView::message.clear();
        server.send(Message::refuse(ProtocolCode::RequestTask, needsAlliance));
        EXPECT_EQ(server.request().head.id, ProtocolCode::GetAllTaskList) << "it may be over";
        EXPECT_FALSE(ShownView::message.empty());
        tell({});
    }
}

TEST_F(QuestScreenTest, tenRowsAndTheirDetails)
{
    std::vector<Record> quests;
    for (int id = 1; id <= 12; ++id)
    {
        quests.push_back(current(id, id == 1 ? GameDefine::Task_NoReceive : GameDefine::Task_Received));
    }
    tell(quests);
    open<Quests>(routine);
    EXPECT_TRUE(isShown("quest_10"));
    EXPECT_FALSE(isShown("quest_11"));

    tap("quest_name_2");
    EXPECT_TRUE(isShown("button_quest_back"));
    EXPECT_FALSE(isShown("button_quest_action")) << "it is in progress";
    sendEvent(PlugEventType::OPEN_SUB_QUESTS_SECOND, QuestRef{routine, 1, 0});
    engine::FrameClock::ins().advance(1);
    tap("button_quest_action");
    engine::FrameClock::ins().advance(1);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetAllTaskList);
    const Message order = server.request();
    EXPECT_EQ(order.head.id, ProtocolCode::RequestTask);
    EXPECT_EQ(order.head.act, 10001U);
    EXPECT_FALSE(isShown("button_quest_back"));

    sendEvent(PlugEventType::OPEN_SUB_QUESTS_SECOND, QuestRef{routine, 99, 99});
    sendEvent(PlugEventType::OPEN_SUB_QUESTS_SECOND, QuestRef{7, 1, 0});
    EXPECT_FALSE(isShown("button_quest_back")) << "these are gone";
}

TEST_F(QuestScreenTest, quickTasksLeadToTheirTargets)
{
    constexpr int barracks = 8;
    constexpr int farm = 2;
    struct Case
    {
        const char* name;
        Record quest;
        int underConstruction;
        std::string way;
    };
    for (const Case& c :
         {Case{"cottage", current(1, 1), barracks, "town 1"},
          Case{"second of four fields", current(3, 1, {1, 0, 0, 1}), barracks, "city 31"},
          Case{"the first field is on its way", current(3, 1, {0, 0, 0, 0}), farm, ""},
          Case{"people", current(60, 1), barracks, "town 121"},
          Case{"scouting", current(20, 1), barracks, "technology 33"},
          Case{"not accepted", current(1, 0), barracks, ""}, Case{"unknown", current(9999, 1), barracks, ""}})
    {
        SCOPED_TRACE(c.name);
        way.clear();
        TownLogic::ins().buildingTask = {
            CityTask(Record("queueitem").set("buildingid", c.underConstruction))};
        tell({c.quest});
        open<QuickTaskView>(true);
        if (isShown("button_quick_task"))
        {
            tapAfterPause("button_quick_task");
            engine::FrameClock::ins().advance(1);
        }
        EXPECT_EQ(way, c.way);
        EXPECT_FALSE(isShown("button_quick_task"));
    }
    EXPECT_TRUE(isSilent());
}
