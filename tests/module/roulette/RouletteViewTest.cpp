/*
 * Checks that the start button asks for the prize list again while there are no prizes, and for a
 * draw once they have come.
 */
#include "module/roulette/RouletteView.h"

#include "conf/LogicEventType.h"
#include "config/ItemDefine.h"
#include "module/ScreenFixture.h"
#include "module/item/ItemLogic.h"
#include "module/roulette/RouletteLogic.h"
#include "net/ServerEventType.h"

TEST_F(ScreenFixture, nobodySpinsARouletteWithoutPrizes)
{
    RouletteLogic::ins().listen();
    // A card is in hand, so the missing prizes are what holds the first spin back.
    ItemLogic::ins().setItemCount(ItemDefine::LuckyCard, 1);
    open<RouletteView>();
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetluckyDrawList);
    tap("button_start");
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetluckyDrawList);
    Message prizes = Message::reply(ProtocolCode::GetluckyDrawList);
    // One prize with default values is enough to allow a spin.
    prizes.body.set("items", std::vector(1, Record("prizeitem")));
    Notifier::ins().sendEvent(ServerEventType::ROULETTE_INFO, prizes);
    tap("button_start");
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetluckyDrawResult);
}
