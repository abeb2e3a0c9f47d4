/*
 * Covers the tower from the troop page to the ranking, mostly by tapping buttons and reading the
 * requests that reach the test server. Answers are often sent straight through Notifier and so
 * take effect at once, without the socket. The longest test follows one climb: march, battle,
 * fresh soldiers, lost answer, defeat. The others check paging, counters, medals and lost
 * connections, and the last one the plain arithmetic of fallenOf.
 */
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/ScreenFixture.h"
#include "module/comp/ColumnRow.h"
#include "module/fight/FightVO.h"
#include "module/hero/HeroLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/tower/TowerDetailsView.h"
#include "module/tower/TowerLogic.h"
#include "module/tower/TowerRankingView.h"
#include "module/tower/TowerTroopView.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"

#include <limits>

using testing::ElementsAre;

namespace
{

class TowerTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        TowerLogic::ins().listen();
    }

    void showCity(const std::vector<int>& soldiers)
    {
        Message city = Message::reply(ProtocolCode::GetCurrentCityInfo);
        city.body.set("cityinfo", Record::defaults("cityinfo").set("cityid", 5).set("armys", soldiers));
        Notifier::ins().sendEvent(ServerEventType::CITY_INFO, city);
        // The city's news triggers two requests; left unread they would be taken for those of the
        // tower.
        server.requests(2); // For what goes on in the city.
    }

    void turnDrum()
    {
        tap("field_hero");
        // Measured after the tap, as the field must be on the stage. The drag upward then moves
        // the drum on to a hero, and the last touch lies in the corner, away from the field.
        const Rect field = stage->findByName("field_hero")->bounds(stage.get());
        const Point finger{field.x + 40, field.y + 20};
        stage->touch(1, TouchPhase::began, finger);
        stage->touch(1, TouchPhase::moved, finger - Point{0, 42});
        stage->touch(1, TouchPhase::ended, finger - Point{0, 42});
        stage->touch(1, TouchPhase::began, {20, 20});
        stage->touch(1, TouchPhase::ended, {20, 20});
    }

    static void answerBattle(int layer, int hero, const std::vector<int>& left)
    {
        Message reply = Message::reply(ProtocolCode::TowerAttack);
        // aSoldierRemain is what the next tap compares with the rows on the page: enough left
        // means fight on, too few means march again.
        reply.body.set("currentLayer", layer).set("heroID", hero).set("aSoldierRemain", left);
        Notifier::ins().sendEvent(ServerEventType::TOWER_ATTACK, reply);
    }

    /// A page that hangs on no layer by itself.
    template<class T>
    void addPage()
    {
        stage->addChild<T>();
        engine::FrameClock::ins().advance(1);
    }

    Listener listener;
};

} // namespace

TEST_F(TowerTest, tapsLeadFromLayerToLayer)
{
    // CITY_INFO is sent right away in showCity, so the listener has to be there before it.
    TownLogic::ins().listen();
    showCity({7});
    // The hero's city has to be the 5 that showCity reports, for the drum offers those who are at
    // hand.
    HeroLogic::ins().allHero = {std::make_shared<const HeroBaseInfo>(
        Record::defaults("HeroBaseInfo").set("heroid", 9).set("city", 5))};
    open<TowerTroopView>();
    // Fills the rows with the city's soldiers, which is why the march below asks for 7.
    tap("button_plus");
    tap("button_start");
    EXPECT_TRUE(isSilent()) << "nobody leads them";
    press("button_msg_ok");
    engine::FrameClock::ins().advance(1);

    turnDrum();
    tap("button_start");
    const Message first = server.request();
    EXPECT_EQ(first.head.id, ProtocolCode::TowerMarch);
    EXPECT_EQ(first.getInt("flag"), TowerLogic::newClimb);
    EXPECT_EQ(first.getInt("heroid"), 9);
    EXPECT_EQ(first.getInts("soilders").front(), 7);
    // The granted march needs no further tap: the first attack is sent on its own.
    server.send(Message::reply(ProtocolCode::TowerMarch));
    EXPECT_EQ(server.request().head.id, ProtocolCode::TowerAttack) << "follows by itself";

    // All 7 are left and the rows ask for 7, so the next tap attacks without a march.
    answerBattle(1, 9, {7});
    EXPECT_TRUE(isSilent());
    tap("button_start");
    EXPECT_EQ(server.request().head.id, ProtocolCode::TowerAttack) << "the same soldiers fight on";
    // With 5 left of the 7 wanted, the climb goes on but needs a march that brings new soldiers.
    answerBattle(2, 9, {5});
    EXPECT_TRUE(isSilent());
    tap("button_start");
    const Message again = server.request();
    EXPECT_EQ(again.head.id, ProtocolCode::TowerMarch) << "the rows ask for more than are left";
    EXPECT_EQ(again.getInt("flag"), TowerLogic::newSoldiers);

    answerBattle(3, 9, {7});
    // A lost answer is no defeat: the climb is kept, and the next tap attacks again.
    Notifier::ins().sendEvent(lossOf(ProtocolCode::TowerAttack));
    tap("button_start");
    EXPECT_EQ(server.request().head.id, ProtocolCode::TowerAttack) << "the climb goes on where it is";

    tap("button_start"); // That was refused: the lost battle had ended it.
    const Message next = server.request();
    EXPECT_EQ(next.head.id, ProtocolCode::TowerMarch);
    EXPECT_EQ(next.getInt("flag"), TowerLogic::newClimb);

    // The rows still wish for 7, but the city has 3 now, so the request is cut down to what is
    // there.
    showCity({3});
    tap("button_start");
    EXPECT_EQ(server.request().getInts("soilders").front(), 3) << "four fell in a defeat";
}

TEST_F(TowerTest, turningThePageAsksOnce)
{
    for (const std::string name : {"first", "pre", "next", "last"})
    {
        addPicture("comp_button_page_" + name + "_up", 78, 60);
    }
    addPage<TowerRankingView>();
    // Pages count from 0 in requests and replies and from 1 on the screen: currentPage 1 of 3 is
    // shown as "2/3", and turning on asks for 2.
    EXPECT_EQ(server.request().getInt("pageOrPos"), 0);
    Message reply = Message::reply(ProtocolCode::GetTowerRankInfo);
    reply.body.set("currentPage", 1).set("totalPage", 3);
    Notifier::ins().sendEvent(ServerEventType::TOWER_RANK_INFO, reply);
    // The reply moves the pager, which must not be taken for a turn by the player, or each answer
    // would cause another request.
    EXPECT_TRUE(isSilent()) << "the server has set the page";
    EXPECT_EQ(textOf("page_text"), "2/3");
    press("button_page_next");
    EXPECT_EQ(server.request().getInt("pageOrPos"), 2);
    Notifier::ins().sendEvent(LogicEventType::CONNECTED);
    EXPECT_EQ(server.request().getInt("pageOrPos"), 2) << "a lost answer is made up for";
    Notifier::ins().sendEvent(LogicEventType::TOWER_ATTACK, reply);
    // A battle may change the ranking, so the list is asked for anew from its first page.
    EXPECT_EQ(server.request().getInt("pageOrPos"), 0);
}

TEST_F(TowerTest, tellsFreeAttemptsFromPaidOnes)
{
    addPage<TowerDetailsView>();
    struct Case
    {
        // Both counters come from this one number: up to 3 are paid attempts, and what exceeds 3
        // is free, up to 2. So 5 gives 2/2 and 3/3, 4 gives 1/2 and 3/3, and 1 gives 0/2 and 1/3.
        // The two texts are read as one, hence "2/23/3".
        int attempts;
        int seconds;
        const char* shown;
        const char* layer;
    };
    for (const Case& c : {Case{5, 0, "2/23/3", "8"}, Case{4, 3725, "1/23/3", "8 (01:02:05)"},
                          Case{1, 90'000, "0/21/3", "8 (25:00:00)"}, Case{0, 0, "0/20/3", "8"},
                          Case{std::numeric_limits<int>::min(), 0, "0/20/3", "8"}})
    {
        SCOPED_TRACE(c.attempts);
        Message reply = Message::reply(ProtocolCode::TowerInfo);
        reply.body.set("leftTimes", c.attempts).set("bestLayer", 8).set("bestLayerTime", c.seconds);
        Notifier::ins().sendEvent(LogicEventType::TOWER_INFO, reply);
        EXPECT_EQ(textOf("text_attempts"), c.shown);
        EXPECT_EQ(textOf("text_layer"), c.layer);
        // The reply carries no rank.
        EXPECT_EQ(textOf("text_rank"), "-") << "not 0";
    }
}

TEST_F(TowerTest, medalsAreForThree)
{
    for (const int rank : {-1, 0, 1, 3, 4})
    {
        const std::vector<ColumnRow::Column> columns(1);
        const auto row = engine::make<ColumnRow>(columns, 65.F);
        row->addPlace(0, rank);
        // What addPlace adds is the last child: a text for a plain number, a picture for a medal.
        // Ranks of 0 and below get no medal either.
        const bool isNumber = dynamic_cast<const TextField*>(&row->childAt(row->childCount() - 1)) != nullptr;
        EXPECT_EQ(isNumber, rank != 1 && rank != 3) << rank;
    }
}

TEST_F(TowerTest, aLostConnectionChangesNothing)
{
    for (const std::string_view news : {PlugEventType::OPEN_FIGHT, LogicEventType::TOWER_ATTACK,
                                        LogicEventType::TOWER_INFO, LogicEventType::TOWER_RANK_INFO})
    {
        Notifier::ins().addListener(news, &listener, &Listener::hear);
    }
    // Relies on the tower's codes following one another from TowerMarch to TowerAutoAttack; the
    // event name is built from the code.
    for (int code = ProtocolCode::TowerMarch; code <= ProtocolCode::TowerAutoAttack; ++code)
    {
        Notifier::ins().sendEvent("server_event_" + std::to_string(code), Message::refuse(code, 1001001));
    }
    EXPECT_EQ(listener.take(), "");
    EXPECT_TRUE(isSilent());
}

TEST(FightVO, countsTheFallen)
{
    // Counts per slot what was there before minus what is left.
    EXPECT_THAT(fallenOf({300, 0, 5}, {250, 0, 5}), ElementsAre(50, 0, 0));
    // A slot missing from the second list counts as nobody left, so all 20 fell; below, a slot
    // missing from the first list is ignored and a gain counts as 0.
    EXPECT_THAT(fallenOf({300, 20}, {250}), ElementsAre(50, 20));
    EXPECT_THAT(fallenOf({3}, {5, 7}), ElementsAre(0));
    constexpr int least = std::numeric_limits<int>::min();
    constexpr int most = std::numeric_limits<int>::max();
    // The true difference doesn't fit an int; it has to stop at the largest value and not wrap
    // round.
    EXPECT_THAT(fallenOf({most, least}, {least, most}), ElementsAre(most, 0));
}
