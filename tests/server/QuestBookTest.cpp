#include "ServerTest.h"
#include "config/Task.h"
#include "net/ProtocolCode.h"
#include "server/features/Deeds.h"
#include "server/features/Prizes.h"
#include "server/features/quests/Goals.h"

#include <gmock/gmock.h>

using practice::Deed;
using practice::Refusal;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

namespace
{

enum State
{
    available,
    accepted,
    finished,
    done
};

constexpr int cottage = 15;
constexpr int embassy = 13;
constexpr int bead = 100;

struct QuestBookTest : ServerTest
{
    /// "gettasks" are the open ones, "tasks" the states of all.
    std::vector<Record> list(std::string_view which)
    {
        return ask(ProtocolCode::GetAllTaskList).getRecord("data").getList(which);
    }

    std::vector<int> openQuests()
    {
        std::vector<int> ids;
        for (const Record& quest : list("gettasks"))
        {
            ids.push_back(quest.getInt("id"));
        }
        return ids;
    }

    int stateOf(int quest) { return list("tasks").at(quest).getInt("state"); }

    Message order(int code, int quest)
    {
        return ask(code, [quest](Record& request) { request.set("taskid", quest); });
    }

    std::uint32_t accept(int quest) { return order(ProtocolCode::RequestTask, quest).resultCode(); }
    std::uint32_t collect(int quest) { return order(ProtocolCode::RequestFinishTask, quest).resultCode(); }

    void visitOldtown()
    {
        player.signIn("/index/login?accountName=oldtown&password=whatever");
        player.connect();
        player.login();
    }

    void bringTo(int quest)
    {
        EXPECT_EQ(player.call("/operator/quest?lord=Wendel&id=" + std::to_string(quest)).dump(), "{}");
    }
};

constexpr std::uint32_t number(Refusal refusal)
{
    return static_cast<std::uint32_t>(refusal);
}

} // namespace

TEST_F(QuestBookTest, newLordsBeginWithTheCottage)
{
    player.enter();
    EXPECT_THAT(openQuests(), ElementsAre(1));
    for (const int building : {embassy, cottage})
    {
        lord().cities[0].tasks.clear(); // One at a time.
        EXPECT_TRUE(ask(ProtocolCode::RequestBuilding, [building](Record& order)
                        { order.set("buildingid", building).set("rank", 1).set("count", building - 12); })
                        .isSuccess());
    }
    server.skip(100);
    EXPECT_EQ(stateOf(1), finished);
    EXPECT_EQ(collect(1), 0U);
    EXPECT_EQ(collect(1), number(Refusal::alreadyClaimed));
    EXPECT_EQ(openQuests().front(), 40) << "a gift is finished at once, and finished quests come first";
}

TEST_F(QuestBookTest, everyQuestCanBeFulfilled)
{
    for (const TaskItemVO* const quest : ::Task::taskMap().values())
    {
        for (const int target : quest->targets)
        {
            EXPECT_TRUE(target == 0 || practice::findGoal(target)) << quest->name;
        }
    }
}

TEST_F(QuestBookTest, everythingCounts)
{
    player.enter();
    practice::City& home = lord().cities[0];
    const auto countDeed = [this](Deed deed, int which, int count)
    { return [=, this] { practice::countDeed(server.world, lord(), deed, which, count); }; };
    struct Case
    {
        const char* name;
        int quest;
        std::function<void()> act;
    };
    const std::vector<Case> cases{
        {"building", 2,
         [&] {
             home.buildings.push_back({7, 1, 0});
         }},
        {"technology", 20, [&] { home.techs[0] = 1; }},
        {"people", 61,
         [&] {
             home.buildings.push_back({cottage, 2, 1});
         }},
        {"heroes", 78,
         [&] {
             practice::grant(server.world, lord(), {6, 0, 1});
         }},
        {"soldiers of a kind", 28, [&] { home.armies[4] = 20; }},
        {"soldiers", 79, [&] { home.armies[5] = 50; }},
        {"fortifications", 92, [&] { home.forts[1] = 50; }},
        {"prestige", 103, [&] { lord().prestige = 300; }},
        {"cities", 170, [&] { lord().cities.push_back(home); }},
        {"an item", 6, countDeed(Deed::useItem, 116, 1)},
        {"recruits", 34, countDeed(Deed::recruit, 101, 50)},
        {"a victory", 33, countDeed(Deed::attackCamp, 3, 1)},
        {"a mail", 44, countDeed(Deed::sendMail, 0, 1)},
    };
    for (const Case& c : cases)
    {
        SCOPED_TRACE(c.name);
        bringTo(c.quest);
        EXPECT_EQ(stateOf(c.quest), accepted);
        player.takeNews();
        c.act();
        server.skip(1);
        EXPECT_THAT(player.takeNews(), testing::Contains(ProtocolCode::AfterMyInfoChanged))
            << "the game asks again";
        EXPECT_EQ(stateOf(c.quest), finished);
    }
    bringTo(33);
    EXPECT_EQ(stateOf(33), accepted) << "only what happens after the quest has begun counts";
    bringTo(44);
    EXPECT_EQ(stateOf(44), finished) << "but friends were won with an earlier letter, too";
}

TEST_F(QuestBookTest, whatWasReachedStaysReached)
{
    player.enter();
    bringTo(79);
    lord().cities[0].armies[5] = 50;
    EXPECT_EQ(stateOf(79), finished);
    lord().cities[0].armies[5] = 0;
    EXPECT_EQ(collect(79), 0U);
}

TEST_F(QuestBookTest, dailyQuestsTakeMaterialsAndComeBackTomorrow)
{
    constexpr int beads = 131;
    player.enter();
    lord().materials[bead] = 19;
    EXPECT_EQ(collect(beads), number(Refusal::questNotAccepted));
    EXPECT_EQ(accept(beads), 0U);
    EXPECT_EQ(collect(beads), number(Refusal::notFinished));
    lord().materials[bead] = 45;
    const int pikemen = lord().cities[0].armies[4];
    const Message reward = order(ProtocolCode::RequestFinishTask, beads);
    EXPECT_THAT(reward.body.getInts("prizeids"), ElementsAre(2, 11, 145));
    EXPECT_EQ(lord().materials[bead], 25);
    EXPECT_EQ(lord().cities[0].armies[4], pikemen + 5);
    EXPECT_EQ(stateOf(beads), done);
    EXPECT_EQ(list("tasks").at(beads).getInt("times"), 1);
    EXPECT_EQ(accept(beads), number(Refusal::enoughQuestsToday));
    server.skip(24 * 3600);
    EXPECT_EQ(stateOf(beads), available);
    EXPECT_EQ(accept(beads), 0U);
}

TEST_F(QuestBookTest, allianceQuestsNeedAnAlliance)
{
    constexpr int nightWatch = 163;
    player.enter();
    EXPECT_EQ(accept(nightWatch), number(Refusal::questNeedsAlliance));
    player.call("/operator/alliance?lord=Wendel&name=Oakshield&role=0");
    EXPECT_EQ(accept(nightWatch), 0U);
    EXPECT_EQ(stateOf(nightWatch), accepted);
    server.skip(600);
    EXPECT_EQ(stateOf(nightWatch), finished);
    EXPECT_EQ(collect(nightWatch), 0U);
    EXPECT_EQ(stateOf(nightWatch), available) << "twelve times a day";
}

TEST_F(QuestBookTest, oldtownHasThemInEveryState)
{
    visitOldtown();
    std::map<int, std::vector<int>> routine;
    for (const Record& quest : list("gettasks"))
    {
        const Record& state = quest.getRecord("simpletask");
        if (state.getInt("type") == 1)
        {
            routine[state.getInt("state")].push_back(quest.getInt("id"));
        }
    }
    EXPECT_EQ(routine[finished].size() + routine[accepted].size(), 12U);
    EXPECT_THAT(routine[accepted], Not(IsEmpty()));
    EXPECT_LT(routine[finished].size(), 10U) << "the game shows ten, and some of those in progress";
    std::map<int, int> daily;
    for (const Record& state : list("tasks"))
    {
        daily[state.getInt("state")] += state.getInt("type") == 2 ? 1 : 0;
    }
    for (const int state : {available, accepted, finished, done})
    {
        EXPECT_GT(daily[state], 0) << state;
    }
}
