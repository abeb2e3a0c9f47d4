/*
 * Sends the requests for smithing, trading, gems, training and dismissal through the visitor, and
 * changes the lord's state directly to bring about each situation. The small helpers fill in the
 * request bodies, and the tests then compare both the reply and the lord's possessions with what
 * they expect. Since the stock and the coins start from known amounts, each cost can be checked as
 * an exact difference.
 */
#include "ServerTest.h"
#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "config/TreaConfig.h"
#include "config/WorkshopConfig.h"
#include "net/ProtocolCode.h"
#include "server/features/EquipmentStore.h"

#include <algorithm>
#include <set>

using practice::Equipment;
using practice::Hero;
using practice::Socket;

namespace
{

/// What the smith and the training ground answer.
class WorkshopTest : public ServerTest
{
protected:
    // Entering comes first, because it creates the lord who is equipped here. The workshop has to
    // stay the last building, as the tests reach it with buildings.back().
    void SetUp() override
    {
        player.enter();
        lord().coins = 1'000'000;
        lord().cities.back().buildings.push_back({.id = BuildingDefine::Workshop, .level = 5, .lot = 12});
        lord().equipment = {{.id = 1, .configId = 110}, {.id = 2, .configId = 150}};
        for (const int item : {137, 138, 139, 140, 311, 315, 316})
        {
            lord().items[item] = 100;
        }
    }

    // Both accessors go by position and not by id. They look the piece up anew at each call, so
    // they still work after a push_back has moved the vector, but no longer name the same pieces
    // once one has been sold.
    Equipment& helmet() { return lord().equipment[0]; }
    Equipment& weapon() { return lord().equipment[1]; }

    Message enhance(int piece, int stone, int stones, int wand)
    {
        return ask(ProtocolCode::upGradeTrea,
                   [=](Record& body) {
                       body.set("treaid", piece)
                           .set("itemid", stone)
                           .set("itemnum", stones)
                           .set("usemagicitem", wand);
                   });
    }

    // With type 1 the id is a configuration to buy, with type 0 it is a piece the lord owns.
    Message trade(int type, int id)
    {
        return ask(ProtocolCode::buySellWeapon, [=](Record& body) { body.set("type", type).set("id", id); });
    }

    // Sockets are counted from 1 in requests, while the lord's own list starts at 0.
    Message drill(int piece, int socket)
    {
        return ask(ProtocolCode::EquipmentAddHole,
                   [=](Record& body) { body.set("equipid", piece).set("index", socket); });
    }

    Message inlay(int piece, int socket, int gem)
    {
        return ask(ProtocolCode::GemInlay,
                   [=](Record& body) { body.set("equipid", piece).set("pos", socket).set("itemid", gem); });
    }

    // The mode is written only above 0, so the helper also serves changeTrainMode, which is sent
    // here without one.
    Message orderHero(int code, int hero, int mode = 0)
    {
        return ask(code,
                   [=](Record& body)
                   {
                       body.set("heroid", hero);
                       if (mode > 0)
                       {
                           body.set("trainmode", mode);
                       }
                   });
    }
};

} // namespace

TEST_F(WorkshopTest, enhancedPiecesHelpTheirWearer)
{
    Hero& hero = lord().heroes.front();
    weapon().heroId = hero.id;
    const int before = practice::bonusOf(lord(), hero, GameDefine::EquipPro_Attack);
    // Raised after `before` was measured, so the last comparison of the bonus can hold even when
    // this one attempt fails. For the same reason `rank` is compared with the level the piece
    // really has.
    weapon().level = 4;
    const Message reply = enhance(2, 0, 0, 1); // 65%
    EXPECT_TRUE(reply.isSuccess());
    EXPECT_EQ(lord().coins, 1'000'000 - 500);
    // The wand is item 140, and one of the 100 is used.
    EXPECT_EQ(lord().items[140], 99);
    EXPECT_EQ(reply.getInt("rank"), weapon().level);
    EXPECT_GT(practice::bonusOf(lord(), hero, GameDefine::EquipPro_Attack), before);
    // The news covers everything since the visitor entered, so a second notice anywhere in the
    // test would fail this.
    EXPECT_EQ(std::ranges::count(player.takeNews(), ProtocolCode::AfterMyInfoChanged), 1);
}

TEST_F(WorkshopTest, failuresCostWhatTheirTextsSay)
{
    std::set<int> results;
    // The outcome is random. The loop repeats until all five results have been seen and gives up
    // after 400 attempts, resetting level, stones and coins each time so that no attempt is
    // refused for want of them.
    for (int attempt = 0; attempt < 400 && results.size() < 5; ++attempt)
    {
        helmet().level = 17;
        const int result = enhance(1, 139, 1, 0).getInt("upresult");
        const int lost = 17 - helmet().level;
        // From level 17, result 0 leads to 18, which is a loss of -1. Result 1 keeps 17, 2 leads
        // to 16, 3 leaves something from 1 to 15, and the remaining one falls to 0.
        EXPECT_TRUE(result == 0   ? lost == -1
                    : result == 1 ? lost == 0
                    : result == 2 ? lost == 1
                    : result == 3 ? lost > 1 && lost < 17
                                  : lost == 17)
            << result << " lost " << lost;
        results.insert(result);
        lord().items[139] = 10;
        lord().coins = 1'000'000;
    }
    EXPECT_EQ(results.size(), 5U) << "everything happens at some time";
}

TEST_F(WorkshopTest, refusesWhatCanNotBeEnhanced)
{
    // This is the piece for the first case. No piece has id 4, which the second case relies on.
    lord().equipment.push_back({.id = 3, .configId = 730});
    struct Case
    {
        const char* name;
        int piece;
        int level;
        int stone;
        int stones;
        int wand;
        int workshop;
        std::uint32_t refusal;
    };
    for (const Case& c :
         {Case{"too good", 3, 0, 0, 0, 0, 5, 1600031}, Case{"no such piece", 4, 0, 0, 0, 0, 5, 1600003},
          Case{"top level", 1, 19, 0, 0, 0, 5, 1600032}, Case{"low workshop", 1, 8, 137, 1, 0, 2, 1600046},
          Case{"wrong stone", 1, 5, 138, 1, 0, 5, 1600034}, Case{"no stone", 1, 5, 137, 0, 0, 5, 1600034},
          Case{"five stones", 1, 5, 137, 5, 0, 5, 1600035},
          Case{"stones used up", 1, 10, 138, 1, 0, 5, 1600047}, Case{"no wand", 1, 0, 0, 0, 1, 5, 1600036}})
    {
        SCOPED_TRACE(c.name);
        // The level always goes to the helmet, even where the request names piece 3 or 4, so the
        // check for an unchanged level below looks at the helmet in all cases.
        helmet().level = c.level;
        // Stones 138 and wands are gone, but 100 stones 137 remain. So "five stones" is refused
        // for the number asked, and not for an empty stock.
        lord().items[138] = 0;
        lord().items[140] = 0;
        lord().cities.back().buildings.back().level = c.workshop;
        EXPECT_EQ(enhance(c.piece, c.stone, c.stones, c.wand).resultCode(), c.refusal);
        EXPECT_EQ(helmet().level, c.level);
        // The coins are never reset between the cases, so a refusal that took some would also show
        // in those that follow.
        EXPECT_EQ(lord().coins, 1'000'000);
    }
}

TEST_F(WorkshopTest, sellsAndBuysForThePriceOnTheScreen)
{
    // At level 1 the workshop offers piece 160 but not yet 161, which gets the same code as "low
    // workshop" above.
    lord().cities.back().buildings.back().level = 1;
    EXPECT_TRUE(trade(1, 160).isSuccess());
    EXPECT_EQ(lord().equipment.back().configId, 160);
    const int price = static_cast<int>(TreaConfig::ShopTreaMap().get(160)->price);
    EXPECT_EQ(lord().coins, 1'000'000 - price);
    EXPECT_EQ(trade(1, 161).resultCode(), 1600046U) << "locked";
    EXPECT_EQ(trade(1, 610).resultCode(), 1600037U);

    // The level is set before selling because it enters into the price.
    helmet().level = 4;
    EXPECT_TRUE(trade(0, 1).isSuccess());
    EXPECT_EQ(lord().coins, 1'000'000 - price + WorkshopConfig::sellingPrice(110, 1, 4));
    EXPECT_EQ(trade(0, 1).resultCode(), 1600003U) << "gone";
    // With the helmet sold, the first piece left is number 2, which is now worn.
    lord().equipment.front().heroId = lord().heroes.front().id;
    EXPECT_EQ(trade(0, 2).resultCode(), 1600039U) << "worn";
}

TEST_F(WorkshopTest, drillsAndSetsGems)
{
    // The third socket takes 40 of one material and 20 of the other, so 19 is just one short. The
    // 40 must still be there after the refusal.
    lord().materials = {{100, 40}, {200, 19}};
    EXPECT_EQ(drill(1, 3).resultCode(), 1600012U);
    EXPECT_EQ(lord().materials[100], 40) << "nothing is taken when something is missing";
    lord().materials[200] = 20;
    EXPECT_TRUE(drill(1, 3).isSuccess());
    EXPECT_EQ(lord().materials[100] + lord().materials[200], 0);
    EXPECT_EQ(drill(1, 3).resultCode(), 1600062U);
    EXPECT_FALSE(drill(1, 4).isSuccess());

    // Socket 1 was never drilled. The next two requests name the open socket 3 and fail because of
    // the gem.
    EXPECT_EQ(inlay(1, 1, 316).resultCode(), 1600063U) << "closed";
    EXPECT_EQ(inlay(1, 3, 311).resultCode(), 1600063U) << "for weapons";
    EXPECT_EQ(inlay(1, 3, 0).resultCode(), 1600063U);
    const Message reply = inlay(1, 3, 316);
    // Socket 3 of the request is index 2, here and in the reply's list. The bonus is drawn at
    // random, so the test knows its range and compares the reply with the value that was stored.
    const Socket& socket = helmet().sockets[2];
    EXPECT_EQ(socket.gem, 316);
    EXPECT_GE(socket.bonus, 10);
    EXPECT_LE(socket.bonus, 20);
    EXPECT_EQ(reply.getRecord("weapon").getList("holeinfos")[2].getInt("gemproperty"), socket.bonus);
    EXPECT_EQ(lord().items[316], 99);
}

TEST_F(WorkshopTest, transmutesFourGemsIntoOne)
{
    const auto transmute = [this](int gem)
    { return ask(ProtocolCode::GemTransmute, [=](Record& body) { body.set("itemid", gem); }); };
    // Seven gems are enough for one exchange of four. The three left over are one too few for the
    // second, which must not take them.
    lord().items[311] = 7;
    const int better = lord().items[312];
    EXPECT_TRUE(transmute(311).isSuccess());
    EXPECT_EQ(transmute(311).resultCode(), 1400017U);
    EXPECT_EQ(lord().items[311], 3);
    EXPECT_EQ(lord().items[312], better + 1);
    // SetUp gave 100 of gem 315, so a lack of gems is not the reason.
    EXPECT_FALSE(transmute(315).isSuccess()) << "the next one belongs to another family";
    EXPECT_FALSE(transmute(100).isSuccess());
}

TEST_F(WorkshopTest, heroesLearnByTheHour)
{
    const int slow = lord().heroes[0].id;
    const int fast = lord().heroes[1].id;
    lord().premium = 5;
    // Mode 3 is refused, and then a change of mode for a hero who is not training. Neither may
    // cost anything, as the coins are counted from the full million below.
    EXPECT_EQ(orderHero(ProtocolCode::startTrain, slow, 3).resultCode(), 1600058U);
    EXPECT_EQ(orderHero(ProtocolCode::changeTrainMode, slow).resultCode(), 1600060U);
    EXPECT_TRUE(orderHero(ProtocolCode::startTrain, slow, 1).isSuccess());
    EXPECT_EQ(lord().coins, 1'000'000 - 2 * (12 + 8));
    EXPECT_EQ(orderHero(ProtocolCode::startTrain, slow, 1).resultCode(), 1600049U);
    EXPECT_TRUE(orderHero(ProtocolCode::startTrain, fast, 1).isSuccess());

    server.skip(3600);
    EXPECT_TRUE(orderHero(ProtocolCode::changeTrainMode, fast).isSuccess());
    // Changing the mode costs one premium coin. It must not lengthen the training: the span from
    // start to end is still 7200 seconds.
    EXPECT_EQ(lord().premium, 4);
    EXPECT_EQ(orderHero(ProtocolCode::changeTrainMode, fast).resultCode(), 1600061U);
    const Record trainee = ask(ProtocolCode::GetHeroInfo).getList("heros")[1];
    EXPECT_EQ(trainee.getInt("trainmode"), 5);
    EXPECT_EQ(trainee.getInt("traintime") - trainee.getInt("trainStarTime"), 7200);

    // Empties the list, so that the count below covers only the end of the training.
    player.takeNews();
    // An hour has passed, but its experience is not credited yet: the end of the training adds
    // both hours at once. The value also serves for the second hero, so both must have started
    // with equal experience.
    const int before = lord().heroes[0].experience;
    // One second more than the hour that was left, so both trainings are over. Asking for the
    // heroes must then show mode 0, and one notice is enough for the two of them.
    server.skip(3601);
    EXPECT_EQ(ask(ProtocolCode::GetHeroInfo).getList("heros")[1].getInt("trainmode"), 0);
    EXPECT_THAT(player.takeNews(), testing::Contains(ProtocolCode::AfterMyInfoChanged).Times(1));
    EXPECT_EQ(lord().heroes[0].experience, before + 2 * 180);
    // One hour in the old mode gives 180 and one in the faster mode 270. A difference of 1 is
    // allowed.
    EXPECT_NEAR(lord().heroes[1].experience, before + 180 + 270, 1);
    EXPECT_GT(lord().heroes[0].level, 1);
}

TEST_F(WorkshopTest, heroesWearWhatTheyAreOldEnoughForAndLeaveWithNothing)
{
    const int hero = lord().heroes.front().id;
    const auto wear = [&](int piece)
    {
        return ask(ProtocolCode::ArmWeapon,
                   [=](Record& body) { body.set("heroid", hero).set("weaponid", piece); });
    };
    const auto dismiss = [&]
    { return ask(ProtocolCode::DismissHeroOrWeapon, [=](Record& body) { body.set("id", hero); }); };
    lord().equipment.push_back({.id = 3, .configId = 111}); // For heroes above level 10.
    EXPECT_EQ(wear(3).resultCode(), 1600026U);
    EXPECT_TRUE(wear(1).isSuccess());
    // The obstacles are set up and cleared one after another, so that each refusal has a single
    // cause: first a worn piece, then the defence of a town, then a mission.
    EXPECT_EQ(dismiss().resultCode(), 1600040U);
    helmet().heroId = 0;
    lord().cities.front().defenceHero = hero;
    EXPECT_EQ(dismiss().resultCode(), 1600041U);
    lord().cities.front().defenceHero = 0;
    lord().heroes.front().status = GameDefine::HeroStatus_OnMission;
    EXPECT_EQ(dismiss().resultCode(), 1600019U);
    lord().heroes.front().status = GameDefine::HeroStatus_Idle;
    EXPECT_TRUE(dismiss().isSuccess());
    EXPECT_EQ(lord().heroes.size(), 1U);
}
