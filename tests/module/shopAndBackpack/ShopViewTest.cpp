/*
 * Buys an item in the shop, has the server refuse it and buys it again. While a purchase awaits
 * its answer, further taps on the button send nothing; the refusal has to release it.
 */
#include "module/shopAndBackpack/ShopView.h"

#include "engine/clock/FrameClock.h"
#include "module/ScreenFixture.h"
#include "module/item/ItemLogic.h"
#include "module/player/QCashLogic.h"
#include "net/ProtocolErrorHandle.h"
#include "net/ServerEventType.h"

namespace
{

class ShopViewTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        addPicture("comp_button_tab_up_118_51", 118, 51);
        addPicture("comp_button_green_138_69_up", 138, 69);
        ItemLogic::ins().listen();
        ProtocolErrorHandle::ins().listen();
        Message owned = Message::reply(ProtocolCode::GetUserItems);
        // An empty list still counts as an answer about the player's items, and the 1000 cash set
        // below gives the player something to pay with.
        owned.body.set("items", std::vector<Record>());
        sendEvent(ServerEventType::USER_ITEMS, owned);
        QCashLogic::ins().setQcash(1000);
        stage->addChild<ShopView>();
        // Forty steps of 0.1 bring the screen in frame by frame instead of in one jump.
        for (int row = 0; row < 40; ++row)
        {
            engine::FrameClock::ins().advance(0.1);
        }
    }
};

} // namespace

TEST_F(ShopViewTest, whatWasRefusedCanBeBoughtLater)
{
    tap("buy_102");
    EXPECT_EQ(server.request().head.id, ProtocolCode::BuyItem);
    tap("buy_102");
    EXPECT_TRUE(isSilent());

    // Emptied first, so that the wait below ends with the message of this refusal and not with an
    // older one.
    ShownView::message.clear();
    server.send(Message::refuse(ProtocolCode::BuyItem, 1014));
    ASSERT_TRUE(turnUntil([] { return !ShownView::message.empty(); }));
    engine::MainLoop::ins().skip(1000);
    tap("buy_102");
    EXPECT_EQ(server.request().head.id, ProtocolCode::BuyItem);
}
