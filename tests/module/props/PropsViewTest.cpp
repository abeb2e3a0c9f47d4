#include "module/props/PropsView.h"

#include "conf/LogicEventType.h"
#include "module/ScreenFixture.h"

TEST_F(ScreenFixture, newsOfItemsLeaveTheirListWhereThePlayerIs)
{
    PropsView::ins().setListByType(PropsLogic::Type_jewel);
    PropsView::ins().show();
    engine::FrameClock::ins().advance(1);
    const auto placeOfFirst = [this] { return stage->findByName("item_312")->bounds(stage.get()).y; };
    const float top = placeOfFirst();
    scrollDown(*stage);
    const float scrolled = placeOfFirst();
    EXPECT_LT(scrolled, top);
    sendEvent(LogicEventType::ITEM_DATA);
    EXPECT_EQ(placeOfFirst(), scrolled);
    sendEvent(LogicEventType::ITEM_REFRESH_BUY_USE);
    EXPECT_EQ(placeOfFirst(), top) << "the player has bought one";
}
