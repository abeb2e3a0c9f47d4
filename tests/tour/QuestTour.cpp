/*
 * Follows quests from the button in the town to the place they lead to and on to the reward. To
 * get there quickly, tests change the world on the server side, with operate or in the lord's
 * books, and then check what the game makes of it. The arrows over lots and buildings are read
 * from the display tree instead of from pictures, so their number and places can be compared
 * exactly.
 */
#include "Tour.h"
#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "config/Task.h"
#include "core/notice/Notifier.h"
#include "module/quests/QuestsLogic.h"
#include "server/features/quests/QuestBook.h"

#include <set>

class QuestTour : public Tour
{
protected:
    void openQuests()
    {
        tap("button_quests");
        waitFor("Quests");
        wait(1);
    }

    /// Looks at the next quick task and follows it.
    void go(const char* name)
    {
        // A quick task must still be open: with none left the same button leads to Quests, as
        // goesWhereQuestsLead shows at its end.
        tap("button_quest_info");
        waitFor("QuickTaskView");
        picture(name);
        tap("button_quick_task");
        waitUntilGone("QuickTaskView");
        wait(1);
    }

    void acceptReward(const char* name)
    {
        waitFor("QuestsPrizeView");
        wait(2);
        picture(name);
        tap("button_award_ok");
        waitUntilGone("QuestsPrizeView");
        wait(1);
    }

    void build(const char* building) { operate("build", {{"id", building}, {"level", "1"}}); }

    /// Brings the lord to a quest, and takes away all others that would come before it.
    void keepOnly(const char* quest)
    {
        operate("quest", {{"id", quest}});
        // The erasing happens in the server's books and tells the game nothing; the quest must be
        // given before, or there would be nothing to keep.
        std::erase_if(lord().states.get<practice::Quests>().openQuests,
                      [quest](const auto& open) { return std::to_string(open.first) != quest; });
        // Has to follow the erasing, which would take 127 away again and leave the game with its
        // old list.
        operate("quest", {{"id", "127"}}); // Makes the game ask again.
    }

    /// Where the arrows of a quest point, by the names of the lots and buildings.
    std::set<std::string> arrows()
    {
        std::set<std::string> places;
        collectArrows(app().stage(), places);
        return places;
    }

private:
    // Walks the whole tree and notes the name of the container that holds an arrow, not that of
    // the arrow: a quest_arrow inside lot_1 gives lot_1. Two arrows under equal names count once,
    // as places is a set.
    static void collectArrows(const engine::Container& container, std::set<std::string>& places)
    {
        for (std::size_t index = 0; index < container.childCount(); ++index)
        {
            const engine::DisplayObject& child = container.childAt(index);
            if (child.name() == "quest_arrow")
            {
                places.insert(container.name());
            }
            if (const auto* const inner = dynamic_cast<const engine::Container*>(&child))
            {
                collectArrows(*inner, places);
            }
        }
    }
};

TEST_F(QuestTour, buildsTheFirstCottage)
{
    enterTown();
    openQuests();
    picture("first quest");
    tap("quest_1");
    wait(1);
    picture("in progress");
    tap("button_quest_back");
    waitUntilGone("SubQuests");
    tap("button_home");
    wait(1);

    go("one target");
    EXPECT_EQ(arrows().size(), 13U) << "on every lot of the empty town";
    snapshot("arrows on empty lots");
    tap("lot_1");
    waitFor("InformationBoxView");
    wait(1);
    snapshot("the cottage");
    tapText("Build");
    waitForText("Cottage Lv.1 completed!");
    wait(3);
    picture("a reward waits");
    openQuests();
    tap("quest_1");
    wait(1);
    picture("to collect");
    tap("button_quest_action");
    acceptReward("reward");
    picture("new quests");
    tap("button_home");
    wait(1);

    // Asks for the arrows of target 2 directly, without the way through the quest window.
    const auto wantLevel2 = []
    { Notifier::ins().sendEvent(PlugEventType::TOWNBUILD, *::Task::taskTargetMap().get(2)); };
    wantLevel2();
    EXPECT_EQ(arrows(), std::set<std::string>{"building_15"});
    snapshot("arrow on the cottage");
    tap("lot_5");
    tapText("Upgrade");
    waitForText("Cottage Lv.2 completed!");
    wait(3);
    // Asked for once more, so that opening another building has arrows to take away.
    wantLevel2();
    tap("building_7");
    waitFor("InformationBoxView");
    EXPECT_TRUE(arrows().empty()) << "the player has other plans";
}

TEST_F(QuestTour, laysOutFields)
{
    constexpr const char* cottage = "15";
    constexpr const char* townHall = "7";
    constexpr const char* farm = "2";
    constexpr const char* quarry = "3";
    enterTown();
    for (const char* const building : {cottage, townHall, farm, quarry})
    {
        build(building);
    }
    // A reference, so the loop sees the list as it stands after each reward.
    const std::vector<QuickTask>& waiting = QuestsLogic::ins().newRoutineTask;
    for (int rewards = 0; waiting.front().state == GameDefine::Task_Finish; ++rewards)
    {
        go("finished");
        acceptReward("reward");
        // Ends the test at the sixth reward, when rewards is 5, instead of collecting forever.
        ASSERT_LT(rewards, 5);
    }
    go("two of four");
    waitFor("CityView");
    EXPECT_EQ(arrows().size(), 14U) << "no sawmill stands yet";
    snapshot("arrows for a sawmill");
}

TEST_F(QuestTour, goesWhereQuestsLead)
{
    struct Case
    {
        const char* name;
        const char* quest;
        // What must turn up after the quest is followed; button_msg_ok where a message comes
        // instead of a screen.
        const char* screen;
    };
    enterTown("oldtown");
    for (const Case& c :
         {Case{"expansion tool", "6", "BuffDetailView"}, Case{"fertilizer", "7", "BuffDetailView"},
          Case{"nothing to speed up", "10", "button_msg_ok"}, Case{"arthur's note", "29", "button_msg_ok"}})
    {
        visit(c.name,
              [&]
              {
                  keepOnly(c.quest);
                  go(c.name);
                  waitFor(c.screen);
                  wait(1);
                  picture(std::string("way to ") + c.name);
              });
    }

    keepOnly("44");
    go("letter");
    waitFor("WriteMail");
    type("input_to", "Sieglinde");
    type("input_subject", "Greetings");
    type("input_content", "From one lord to another.");
    picture("way to letter");
    tap("button_send");
    waitUntilGone("WriteMail");
    wait(2);
    EXPECT_EQ(QuestsLogic::ins().newRoutineTask.front().state, GameDefine::Task_Finish);

    lord().states.get<practice::Quests>().openQuests.clear();
    // Clearing the books tells the game nothing, so it is made to ask.
    QuestsLogic::ins().reqGetAllTaskList();
    wait(1);
    tap("button_quest_info");
    waitFor("Quests");
    picture("all done");
}

TEST_F(QuestTour, looksAfterAGrownTown)
{
    enterTown("oldtown");
    const std::vector<const TaskItemVO*>& quests = QuestsLogic::ins()._routineTask;
    EXPECT_EQ(quests.size(), 12U);
    openQuests();
    picture("twelve quests");
    tap("quest_action_" + std::to_string(quests.front()->id));
    acceptReward("collected");

    tap("tab_daily");
    wait(0.5);
    picture("daily quests");
    tap("quest_130");
    wait(1);
    picture("to accept");
    // Quest 130 is handled on its own page, 131 straight from its row.
    tap("button_quest_action");
    waitUntilGone("SubQuests");
    tap("quest_action_131");
    acceptReward("paid with beads");
    picture("one more in progress");

    tap("tab_of_alliance");
    wait(0.5);
    tap("quest_action_150");
    waitFor("button_msg_ok");
    picture("without an alliance");
    tap("button_msg_ok");
    tap("button_home");
    wait(1);

    Notifier::ins().sendEvent(PlugEventType::TOWNBUILD, *::Task::taskTargetMap().get(100)); // Barracks Lv.10
    tap("building_8");
    // Here the very building the target names is opened, unlike the cottage test, which opens
    // another.
    waitFor("BarracksView");
    wait(1);
    snapshot("barracks to be raised");
}
