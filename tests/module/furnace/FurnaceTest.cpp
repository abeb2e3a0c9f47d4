/*
 * Feeds made-up server answers and clock ticks to the furnace view and reads back its texts and
 * buttons. SetUp starts the logic before the view joins the stage, and the view's first act is a
 * request for the furnace's state. The tests then play the server through show(), after which the
 * view holds a layer, the attempts left and the time of the last attack. Time comes only from
 * TIME_SECOND events, so a count-down stands still until a test ticks. The last test checks the
 * price and cool-down formulas without any stage.
 */
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/ScreenFixture.h"
#include "module/furnace/FurnaceDetailsView.h"
#include "module/furnace/FurnaceLogic.h"
#include "module/furnace/FurnaceRules.h"

namespace
{

class FurnaceTest : public ScreenFixture
{
protected:
    // Taking the first request here also clears the way for isSilent(), which would otherwise have
    // to reckon with it.
    void SetUp() override
    {
        ScreenFixture::SetUp();
        FurnaceLogic::ins().listen();
        stage->addChild<FurnaceDetailsView>();
        EXPECT_EQ(server.request().head.id, ProtocolCode::FurnaceInfo);
    }

    // The event name carries the protocol number, so the answer reaches the logic without passing
    // through the link.
    static void show(int layer, int attempts, int lastTime)
    {
        Message reply = Message::reply(ProtocolCode::FurnaceInfo);
        reply.body.set("layer", layer).set("leftTimes", attempts).set("lastTime", lastTime);
        Notifier::ins().sendEvent("server_event_1900", reply);
    }

    // The two buttons are judged differently: the attack button stays and merely stops taking
    // touches, while the cool button disappears.
    bool canAttack() const { return stage->findByName("button_attack")->isTouchable(); }
    bool canCool() const { return stage->findByName("button_cool")->isVisible(); }
};

} // namespace

TEST_F(FurnaceTest, attemptsDependOnTheLayer)
{
    struct Case
    {
        int layer;
        int attempts;
        const char* free;
        const char* paid;
    };
    // The one number from the server covers both kinds, and free attempts are used up first. With
    // 3 free and 10 paid, 13 left means nothing is spent and 4 left means 0 free and 4 paid. Layer
    // 100 has its own limits of 2 and 2, so 3 left is 1 free and 2 paid.
    for (const Case& c :
         {Case{0, 13, "3/3", "10/10"}, Case{99, 4, "0/3", "4/10"}, Case{100, 3, "1/2", "2/2"}})
    {
        SCOPED_TRACE(c.layer);
        show(c.layer, c.attempts, 0);
        EXPECT_EQ(textOf("text_layer"), std::to_string(c.layer) + "/100");
        EXPECT_EQ(textOf("text_free"), c.free);
        EXPECT_EQ(textOf("text_paid"), c.paid);
    }
}

TEST_F(FurnaceTest, coolsDownBeforeTheNextAttack)
{
    const auto tick = [](std::uint32_t now) { Notifier::ins().sendEvent(LogicEventType::TIME_SECOND, now); };
    tick(1000);
    EXPECT_FALSE(canAttack()) << "nothing is known yet";
    // The attack at 1001 lies one second after the clock's 1000. Layer 0 cools for 120 seconds, so
    // it is ready at 1121 and 121 seconds remain, shown as 00:02:01.
    show(0, 12, 1001);
    tick(1000);
    EXPECT_EQ(textOf("text_time"), "00:02:01") << "the server is a second ahead";
    EXPECT_FALSE(canAttack());
    EXPECT_TRUE(canCool());
    tick(1121);
    EXPECT_EQ(textOf("text_time"), "00:00:00");
    EXPECT_TRUE(canAttack());
    EXPECT_FALSE(canCool());
}

TEST_F(FurnaceTest, asksAgainAfterALostConnection)
{
    Notifier::ins().sendEvent(LogicEventType::CONNECTED);
    EXPECT_EQ(server.request().head.id, ProtocolCode::FurnaceInfo) << "it may have cooled down unseen";
}

TEST_F(FurnaceTest, aLostConnectionChangesNothing)
{
    // Hears both events that could start a fight, so an empty take() proves that no refusal was
    // mistaken for a successful attack.
    Listener listener;
    Notifier::ins().addListener(PlugEventType::OPEN_FIGHT, &listener, &Listener::hear);
    Notifier::ins().addListener(LogicEventType::FURNACE_ATTACK, &listener, &Listener::hear);
    show(7, 12, 0);
    for (const int code :
         {ProtocolCode::FurnaceInfo, ProtocolCode::FurnaceAttack, ProtocolCode::FurnaceResetCD})
    {
        Notifier::ins().sendEvent("server_event_" + std::to_string(code), Message::refuse(code, 1001001));
    }
    EXPECT_EQ(listener.take(), "");
    EXPECT_EQ(textOf("text_layer"), "7/100");
    EXPECT_TRUE(isSilent());
}

TEST(FurnaceRules, longCoolDownsAreCheaperByTheMinute)
{
    // Up to 1800 seconds each started 240 cost 1, so 1800 / 240 = 7.5 becomes 8. Beyond that the
    // rate falls: 12'120 seconds would cost 51 at the old rate but cost 31.
    for (const auto& [seconds, price] :
         {std::pair(0, 0), {1, 1}, {240, 1}, {241, 2}, {1800, 8}, {1801, 9}, {12'120, 31}})
    {
        EXPECT_EQ(FurnaceRules::price(seconds), price) << seconds;
    }
    EXPECT_EQ(FurnaceRules::coolDown(99), 12'000);
}
