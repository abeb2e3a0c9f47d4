#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/ScreenFixture.h"
#include "module/force/ForceLogic.h"
#include "module/force/ForceMap.h"
#include "module/force/ForceTroopView.h"
#include "module/force/ForceView.h"
#include "module/force/StrongholdInfo.h"
#include "module/map/town/TownLogic.h"
#include "module/optioin/CookieLogic.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"

using testing::ElementsAre;

namespace
{

/// The levels with these statuses, counted from 101.
Message mapWith(int type, int farthest, const std::vector<int>& statuses)
{
    std::vector<Record> levels;
    levels.reserve(statuses.size());
    for (const int status : statuses)
    {
        levels.push_back(Record::defaults("aryLevel")
                             .set("iLevelID", 101 + static_cast<int>(levels.size()))
                             .set("iStatus", status));
    }
    Message reply = Message::reply(ProtocolCode::ForceMapInfo);
    reply.body.set("iMapType", type).set("iMapID", 7).set("farestLevel", farthest).set("isElite", 1);
    reply.body.set("LevelInfo", std::move(levels));
    return reply;
}

class ForceTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        for (const auto& [name, width, height] : {std::tuple("stronghold_type_button", 140, 50),
                                                  {"arrow", 50, 90},
                                                  {"stronghold_0", 70, 62},
                                                  {"stronghold_1", 106, 110}})
        {
            addPicture(name, width, height);
        }
        ForceLogic::ins().listen();
    }

    /// The pictures of the screen are the shared ones here.
    FolderPictures folder{FolderPictures(), &pictures};
};

} // namespace

TEST_F(ForceTest, findsTheWayBackFromAMapThatTheServerRefuses)
{
    CookieLogic::ins().setForceMapId(33);
    CookieLogic::ins().setForceElite(2);
    open<ForceView>(folder);
    const Message first = server.request();
    EXPECT_EQ(first.getInt("mapID"), 33);
    EXPECT_EQ(first.getInt("iType"), 2);
    server.send(Message::refuse(ProtocolCode::ForceMapInfo, 1010001));

    tap("stronghold_0");
    tap("button_next_map");
    tap("button_elite");
    EXPECT_TRUE(isSilent());
    tap("button_common");
    const Message second = server.request();
    EXPECT_EQ(second.getInt("mapID"), 0);
    EXPECT_EQ(second.getInt("iType"), 1);

    Notifier::ins().sendEvent(ServerEventType::FORCE_MAP_INFO, mapWith(1, 102, std::vector(25, 2)));
    EXPECT_TRUE(stage->findByName("stronghold_3")->isVisible());
    Notifier::ins().sendEvent(ServerEventType::FORCE_MAP_INFO, mapWith(1, 102, {2, 2, 2}));
    EXPECT_FALSE(stage->findByName("stronghold_3")->isVisible()) << "left from the map before";
    EXPECT_EQ(CookieLogic::ins().forceMapId(), 7);
    tap("stronghold_1");
    EXPECT_EQ(server.request().getInt("iLevelID"), 102);
    Notifier::ins().sendEvent(LogicEventType::CONNECTED);
    EXPECT_EQ(server.request().getInt("mapID"), 7) << "somebody may have won unseen";

    Notifier::ins().sendEvent(ServerEventType::FORCE_MAP_INFO, mapWith(1, 130, std::vector(25, 2)));
    for (const bool isRefused : {false, true})
    {
        tap("button_next_map");
        EXPECT_EQ(server.request().getInt("mapID"), 8);
        if (isRefused)
        {
            sendEvent(refusalOf(ProtocolCode::ForceMapInfo),
                      Message::refuse(ProtocolCode::ForceMapInfo, 1014));
        }
        Notifier::ins().sendEvent(LogicEventType::CONNECTED);
        EXPECT_EQ(server.request().getInt("mapID"), isRefused ? 7 : 8);
    }
}

TEST_F(ForceTest, aDoubleTapOpensOneCard)
{
    open<ForceView>(folder);
    Notifier::ins().sendEvent(ServerEventType::FORCE_MAP_INFO, mapWith(1, 102, {2, 2, 2}));
    tap("stronghold_1");
    tap("stronghold_1");
    Notifier::ins().sendEvent(ServerEventType::FORCE_LEVEL_INFO,
                              Message::reply(ProtocolCode::ForceLevelInfo));
    const auto card = stage->findByName("button_attack")->shared_from_this();
    Notifier::ins().sendEvent(ServerEventType::FORCE_LEVEL_INFO,
                              Message::reply(ProtocolCode::ForceLevelInfo));
    card->parent()->dispose();
    EXPECT_EQ(stage->findByName("button_attack"), nullptr);
}

TEST_F(ForceTest, anAttackGoesOutOnce)
{
    TownLogic::ins().listen();
    Message city = Message::reply(ProtocolCode::GetCurrentCityInfo);
    city.body.set("cityinfo", Record::defaults("cityinfo").set("armys", std::vector{7}));
    Notifier::ins().sendEvent(ServerEventType::CITY_INFO, city);
    server.requests(2); // For what goes on in the city.
    open<ForceTroopView>(5);
    tap("button_plus");
    tap("button_start");
    const Message attack = server.request();
    EXPECT_EQ(attack.getInt("iLevelID"), 5);
    EXPECT_THAT(attack.getInts("stSoldier"), ElementsAre(7, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0));

    Notifier::ins().sendEvent(LogicEventType::FORCE_ATTACK);
    engine::FrameClock::ins().advance(0.05);
    tap("button_start");
    EXPECT_TRUE(isSilent()) << "it is on its way out";
}

TEST_F(ForceTest, nobodyPaysForWhatTheNewDayBrings)
{
    open<StrongholdInfo>(Message::reply(ProtocolCode::ForceLevelInfo));
    tap("button_attack"); // No attempts are left.
    engine::FrameClock::ins().advance(1);
    ASSERT_NE(stage->findByName("button_ok"), nullptr);
    Notifier::ins().sendEvent(LogicEventType::NEW_DAY);
    engine::FrameClock::ins().advance(1);
    EXPECT_FALSE(LayerManager::ins().hasDialog());
}

TEST(ForceLogic, aLostConnectionChangesNothing)
{
    ForceLogic::ins().listen();
    Listener listener;
    for (const std::string_view news :
         {PlugEventType::OPEN_FIGHT, LogicEventType::FORCE_ATTACK, LogicEventType::FORCE_MAP_INFO,
          LogicEventType::FORCE_LEVEL_INFO, LogicEventType::FORCE_RESET_TIMES})
    {
        Notifier::ins().addListener(news, &listener, &Listener::hear);
    }
    for (const int code : {ProtocolCode::ForceMapInfo, ProtocolCode::ForceLevelInfo,
                           ProtocolCode::ForceAttack, ProtocolCode::ForceResetTimes})
    {
        const std::string event = "server_event_" + std::to_string(code);
        Notifier::ins().sendEvent(event, Message::refuse(code, 1001001));
        EXPECT_EQ(listener.take(), "") << code;
        Notifier::ins().sendEvent(event, Message::reply(code));
        EXPECT_NE(listener.take(), "") << code;
    }
}

TEST(ForceMap, showsWhatFits)
{
    const ForceMap large(mapWith(9, 130, std::vector(30, 2)));
    EXPECT_EQ(large.levels.size(), 25U);
    EXPECT_EQ(large.country, 3);
    EXPECT_TRUE(large.hasNext());

    const ForceMap small(mapWith(0, 103, {2, 1, 2, 2, 0}));
    EXPECT_EQ(small.country, 1);
    EXPECT_FALSE(small.hasNext());
    EXPECT_EQ(small.slotOfFarthest(), 2);
    struct Case
    {
        int slot;
        bool isOpen;
        bool isGrey;
    };
    for (const Case& c :
         {Case{0, true, false}, Case{1, false, true}, Case{2, true, false}, Case{3, true, true}})
    {
        SCOPED_TRACE(c.slot);
        EXPECT_EQ(small.canBeOpened(c.slot), c.isOpen);
        EXPECT_EQ(small.isGrey(small.levels[c.slot]), c.isGrey);
    }
    EXPECT_FALSE(small.canBeOpened(24));
}
