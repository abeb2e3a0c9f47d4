/*
 * Opens the tribe screen, answers its requests through Notifier and checks when a tribe can be
 * conquered, which hero and prize are shown and where rewards go. The answer carries a waiting
 * time, a remaining count and the prizes won, and the conquer button depends on the first two
 * together with the page that is open. SetUp supplies three heroes, of whom the first is captured
 * and must be passed over. The last test checks the tiers of VerConfig by themselves.
 */
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "config/VerConfig.h"
#include "module/ScreenFixture.h"
#include "module/activity/award/AwardData.h"
#include "module/hero/HeroLogic.h"
#include "module/tribe/TrubeView.h"

using testing::ElementsAre;

namespace
{

class TribeTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        addPicture("comp_button_back_up", 80, 70);
        addPicture("comp_button_home_up", 80, 70);
        const Record hero = Record::defaults("HeroBaseInfo");
        // Id, grade and status. Status 3 marks hero 8 as captured, so hero 9 with grade 2 is the
        // first choice and hero 10 with grade 4 the next.
        for (const auto& [id, grade, status] : {std::tuple(8, 5, 3), {9, 2, 0}, {10, 4, 0}})
        {
            HeroLogic::ins().allHero.push_back(std::make_shared<const HeroBaseInfo>(
                Record(hero).set("heroid", id).set("grade", grade).set("status", status)));
        }
    }

    void openScreen()
    {
        open<TrubeView>();
        // Opening the screen asks for the state of the tribes with type 4; reading it here leaves
        // the queue empty for the test.
        EXPECT_EQ(server.request().getInt("type"), 4);
    }

    static void answer(int wait, int open, const std::vector<int>& won = {})
    {
        Message reply = Message::reply(ProtocolCode::Tribe);
        reply.body.set("nexttime", wait).set("remaincount", open).set("next", won);
        Notifier::ins().sendEvent("server_event_1507", reply);
    }

    void openTribe(int tribe)
    {
        tap("tribe_" + std::to_string(tribe));
        engine::FrameClock::ins().advance(1);
    }

    // Needs an open tribe page, as the button doesn't exist without one.
    bool canConquer() const { return stage->findByName("button_conquer")->isTouchable(); }
    bool isDrumOpen() const { return stage->findByName("drum_heroes")->isVisible(); }

    /// The pictures of the rewards that are shown.
    struct Awards : engine::Tracked
    {
        void hear(const AwardDataPtr& award)
        {
            // The counts of successive awards are strung together, so a test sees the earlier ones
            // as well.
            for (const ItemVO& item : award->items)
            {
                counts.push_back(item.count);
            }
        }
        std::vector<int> counts;
    };
};

} // namespace

TEST_F(TribeTest, theButtonIsJudgedOnEachPage)
{
    openScreen();
    // No waiting time and 11 remaining: tribe 1 is closed then and tribe 2 open, so the two pages
    // must be judged differently from the same answer.
    answer(0, 11);
    openTribe(1);
    EXPECT_FALSE(canConquer());
    tap("button_back");
    engine::FrameClock::ins().advance(1);
    // Going back asks the server again; that request is taken out before the next one is checked.
    server.request();
    openTribe(2);
    EXPECT_TRUE(canConquer()) << "without waiting for the next second";
    tap("button_conquer");
    const Message conquest = server.request();
    EXPECT_EQ(conquest.getInt("type"), 2);
    EXPECT_EQ(conquest.getInt("heroid"), 9) << "the first who isn't captured";

    answer(3, 11);
    EXPECT_FALSE(canConquer());
    // A wait of 3 still reads 3 after the first second, so the button opens with the fourth and
    // not the third.
    for (const std::string left : {"00:00:03", "00:00:02", "00:00:01"})
    {
        engine::MainLoop::ins().skip(1000);
        EXPECT_EQ(textOf("text_wait"), left);
        EXPECT_FALSE(canConquer());
    }
    engine::MainLoop::ins().skip(1000);
    EXPECT_TRUE(canConquer());
    Notifier::ins().sendEvent("server_event_1507", Message::refuse(ProtocolCode::Tribe, 1001001));
    EXPECT_TRUE(canConquer()) << "a lost connection changes nothing";
    Notifier::ins().sendEvent(LogicEventType::CONNECTED);
    // An answer may have been lost with the connection, so the state is asked for again.
    EXPECT_EQ(server.request().getInt("type"), 4) << "the tribe may have bowed unseen";
    answer(600, 1);
    EXPECT_FALSE(canConquer());
}

TEST_F(TribeTest, prizesMayComeAtAnyTime)
{
    Awards awards;
    Notifier::ins().addListener(PlugEventType::OPEN_ACTIVITY_AWARD, &awards, &Awards::hear);
    openScreen();
    // Negative numbers must do no harm, and a list with one prize is filled up with zeros to
    // three.
    answer(-5, -1, {5000});
    EXPECT_THAT(awards.counts, ElementsAre(5000, 0, 0));
    EXPECT_EQ(stage->findByName("button_conquer"), nullptr) << "no page was open";
    openTribe(1);
    // The second award follows the first in the same list; the wait of 600 keeps the tribe closed.
    answer(600, 11, {5000, 100, 20});
    EXPECT_THAT(awards.counts, ElementsAre(5000, 0, 0, 5000, 100, 20));
    EXPECT_FALSE(canConquer());
}

TEST_F(TribeTest, onlyTheFieldOpensTheDrum)
{
    openScreen();
    openTribe(1);
    // The level follows the chosen hero: grade 2 of hero 9 gives LV.2.
    EXPECT_EQ(textOf("text_tier"), "LV.2");
    const Rect field = stage->findByName("field_hero")->bounds(stage.get());
    const Point finger{field.x + 40, field.y + 20};
    // Covers the whole page, so the touch lands on it and not on the field below.
    const auto above = std::make_shared<Quad>(576.0F, 960.0F);
    stage->addChild(above);
    stage->touch(1, TouchPhase::began, finger);
    stage->touch(1, TouchPhase::ended, finger);
    EXPECT_FALSE(isDrumOpen()) << "something lies above the page";
    stage->removeChild(*above);
    tap("field_hero");
    EXPECT_TRUE(isDrumOpen());

    stage->touch(1, TouchPhase::began, finger);
    // Dragging up by 84 moves the drum one hero on, from 9 to 10, whose grade 4 gives LV.4.
    stage->touch(1, TouchPhase::moved, finger - Point{0, 84});
    stage->touch(1, TouchPhase::ended, finger - Point{0, 84});
    EXPECT_EQ(textOf("text_tier"), "LV.4") << "another hero, another prize";
}

TEST(VerConfig, tribesMeasureHeroes)
{
    struct Case
    {
        int tribe;
        int measure;
        int tier;
    };
    // The pairs sit on the edges of the tiers. Tribe 1 goes up by one per point, so 6 gives 5, and
    // 8 stays at that top tier. Tribe 2 takes steps of 25 whose upper end still belongs to the
    // lower tier: 25 gives 0 and 26 gives 1. Tribe 3 likewise changes just above 4500, and a
    // measure of 0 is tier 0, not below it.
    for (const Case& c : {Case{1, 0, 0}, Case{1, 1, 0}, Case{1, 6, 5}, Case{1, 8, 5}, Case{2, 25, 0},
                          Case{2, 26, 1}, Case{2, 125, 4}, Case{2, 126, 5}, Case{3, 0, 0}, Case{3, 4500, 3},
                          Case{3, 4501, 4}, Case{3, 6501, 5}})
    {
        EXPECT_EQ(VerConfig::tribeTier(c.tribe, c.measure), c.tier) << c.tribe << ": " << c.measure;
    }
}
