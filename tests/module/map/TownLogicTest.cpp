#include "module/map/town/TownLogic.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "config/BuildingDefine.h"
#include "core/logic/LocalLogic.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/building/Lots.h"
#include "module/player/QCashLogic.h"
#include "module/sub/InfomationBoxLogic.h"
#include "net/LinkFixture.h"
#include "net/ProtocolCode.h"

using testing::AnyOf;
using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

namespace
{

struct Built
{
    int building;
    int lot;
    int level;
};

/// A player whose cities and queues the test describes.
class TownLogicTest : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        TownLogic::ins().listen();
        BuildingLogic::ins().listen();
        addListener(LogicEventType::CITY_INFO, this, &TownLogicTest::onNews);
        addListener(LogicEventType::BUILDING_GET_TASK, this, &TownLogicTest::onNews);
        server.send(Message::reply(ProtocolCode::UserLogin)); // Nobody may ask for anything before.
    }

    void sendSwitches(int battalion)
    {
        std::vector<Record> states;
        for (const int state : {1, battalion, 1})
        {
            states.push_back(Record("activityState").set("state", state));
        }
        Message push = Message::reply(ProtocolCode::CONTROLBUILD);
        push.body.set("states", states);
        server.send(push);
    }

    void sendCity(const std::vector<Built>& built, int stock = 100'000)
    {
        std::vector<Record> builds;
        for (const Built& each : built)
        {
            builds.push_back(Record("buildinfo")
                                 .set("buildid", each.building)
                                 .set("buildpos", each.lot)
                                 .set("buildrank", each.level));
        }
        Message reply = Message::reply(ProtocolCode::GetCurrentCityInfo);
        Record city = reply.getRecord("cityinfo");
        city.set("builds", builds).set("peoplemax", stock);
        for (const char* const resource : {"food", "wood", "iron", "stone"})
        {
            city.set(resource, stock);
        }
        reply.body.set("cityinfo", city);
        sendNews(reply);
    }

    void sendTasks(const std::vector<std::string>& ids)
    {
        std::vector<Record> queue;
        for (const std::string& id : ids)
        {
            queue.push_back(
                Record::defaults("queueitem").set("id", id).set("r1", static_cast<int>(CityTask::building)));
        }
        Message reply = Message::reply(ProtocolCode::GetBuildingTask);
        reply.body.set("queue", queue);
        sendNews(reply);
    }

    void sendNews(const Message& reply)
    {
        news = 0;
        server.send(reply);
        EXPECT_TRUE(turnUntil([this] { return news > 0; })) << reply.head.id;
    }

    void onNews() { ++news; }

    int news = 0;
};

} // namespace

TEST_F(TownLogicTest, aCityReplacesTheOneBefore)
{
    using enum BuildingDefine::Building;
    const BuildingLogic& buildings = BuildingLogic::ins();
    sendSwitches(1);
    sendCity({{TownHall, Lots::townHall, 4},
              {Cottage, 2, 3},
              {Cottage, 3, 5},
              {TrainingBattalion, 7, 1},
              {Farm, 50, 2},
              {Farm, 51, 6},
              {Farm, 9999, 9},
              {12345, 4, 1}});
    EXPECT_EQ(buildings.getBuildRank(TownHall), 4);
    EXPECT_EQ(buildings.getBuildRank(Cottage), 5);
    EXPECT_EQ(buildings.getBuildRank(Farm, 50), 2);
    EXPECT_EQ(buildings.getBuildRank(Farm, 51), 6);
    EXPECT_EQ(buildings.getBuildRank(Farm, 52), 0);
    EXPECT_EQ(buildings.townPosArr[7], TrainingBattalion);
    EXPECT_EQ(buildings.cityPosArr[1], Farm);

    sendSwitches(0);
    sendCity({{TrainingBattalion, 8, 1}, {Academy, 2, 1}});
    EXPECT_EQ(buildings.getBuildRank(Cottage), 0);
    EXPECT_EQ(buildings.getBuildRank(Farm, 51), 0);
    EXPECT_EQ(buildings.townPosArr[2], Academy);
    EXPECT_EQ(buildings.townPosArr[7], 0);
    EXPECT_EQ(buildings.townPosArr[8], 0) << "it is hidden";
    EXPECT_THAT(buildings.cityPosArr, Each(0));
}

TEST_F(TownLogicTest, whatCanBeBuiltComesFirst)
{
    using enum BuildingDefine::Building;
    const std::vector<int>& offered = TownLogic::ins().townArrDs;
    sendCity({});
    ASSERT_THAT(offered, SizeIs(testing::Gt(2)));
    EXPECT_THAT((std::vector{offered[0], offered[1]}), ElementsAre(Embassy, Cottage));
    EXPECT_THAT(offered, Not(Contains(AnyOf(TownHall, Wall, TrainingBattalion, Farm))));

    sendCity({{Embassy, 1, 1}});
    EXPECT_EQ(offered.front(), Cottage);
    EXPECT_THAT(offered, Not(Contains(Embassy)));
}

TEST_F(TownLogicTest, eachFieldHasRequirementsOfItsOwn)
{
    const auto lumberFor = [](int lot)
    {
        const ConstructInfo& farm = *BuildingLogic::ins().getBuildingInfo(BuildingDefine::Farm);
        const int level = BuildingLogic::ins().getBuildRank(farm.id, lot) + 1;
        return farm.findLevel(level)->reqWood;
    };
    const auto lumberListed = [](int lot) -> std::int64_t
    {
        for (const Requirement& each : TownLogic::ins().requirements(BuildingDefine::Farm, lot))
        {
            if (each.kind == Requirement::lumber)
            {
                return each.required;
            }
        }
        return 0;
    };
    sendCity({{BuildingDefine::Farm, 50, 2}, {BuildingDefine::Farm, 51, 5}}, 10);
    for (const int lot : {50, 51, 52})
    {
        EXPECT_EQ(lumberListed(lot), lumberFor(lot)) << lot;
        EXPECT_FALSE(areMet(TownLogic::ins().requirements(BuildingDefine::Farm, lot))) << lot;
    }
    EXPECT_LT(lumberListed(52), lumberListed(50));
    EXPECT_LT(lumberListed(50), lumberListed(51));

    const auto highest =
        static_cast<int>(BuildingLogic::ins().getBuildingInfo(BuildingDefine::Farm)->rankInfo.size() - 1);
    sendCity({{BuildingDefine::Farm, 50, highest}});
    EXPECT_THAT(TownLogic::ins().requirements(BuildingDefine::Farm, 50), IsEmpty());
}

TEST_F(TownLogicTest, anEmptyQueueIsNews)
{
    sendTasks({"IT1", "IT2"});
    EXPECT_THAT(TownLogic::ins().buildingTask, SizeIs(2));
    sendTasks({});
    EXPECT_THAT(TownLogic::ins().buildingTask, IsEmpty());
}

TEST_F(TownLogicTest, theServerIsAskedForNothingInVain)
{
    TownLogic& town = TownLogic::ins();
    sendCity({});
    EXPECT_THAT(server.requests(2), ElementsAre(ProtocolCode::GetBuildingTask, ProtocolCode::GetArmyList));

    town.reqGrownStocks(); // They haven't.
    InfomationBoxLogic::ins().reqUpgradeBuilding(BuildingDefine::Cottage, 1, GameDefine::Type_Building, 5);
    EXPECT_THAT(server.requests(2),
                ElementsAre(ProtocolCode::RequestBuilding, ProtocolCode::GetCurrentCityInfo));

    LocalLogic::ins().setServerTime(LocalLogic::ins().serverTime + 90);
    town.reqGrownStocks();
    EXPECT_THAT(server.requests(1), ElementsAre(ProtocolCode::GetCurrentCityInfo));
}

TEST_F(TownLogicTest, asksWhatHasBecomeOfTheCityAfterASleep)
{
    engine::MainLoop& loop = engine::MainLoop::ins();
    loop.sleep(10'000);
    TownLogic::ins().catchUp();
    EXPECT_TRUE(isSilent()) << "there is no city yet";

    sendCity({});
    server.requests(2); // The queues and marches of that city.
    loop.skip(2000);
    EXPECT_TRUE(isSilent());
    loop.sleep(10'000);
    loop.skip(1000);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetCurrentCityInfo);
}

TEST_F(TownLogicTest, refusalsChangeNothing)
{
    sendCity({{BuildingDefine::Cottage, 2, 3}});
    sendTasks({"IT1"});
    news = 0;
    for (const int code :
         {ProtocolCode::GetCurrentCityInfo, ProtocolCode::CancelTask, ProtocolCode::GetBuildingTask,
          ProtocolCode::GetArmyList, ProtocolCode::GetTaskInfo})
    {
        server.send(Message::refuse(code, 1001));
    }
    Message last = Message::reply(ProtocolCode::GetUserRcash); // When this has come, the others have.
    last.body.set("coin", 77);
    server.send(last);
    QCashLogic::ins().listen();
    ASSERT_TRUE(turnUntil([] { return QCashLogic::ins().coin() == 77; }));
    EXPECT_EQ(news, 0);
    EXPECT_THAT(TownLogic::ins().buildingTask, SizeIs(1));
    EXPECT_EQ(BuildingLogic::ins().getBuildRank(BuildingDefine::Cottage), 3);
}
