#include "module/props/PropsView.h"

#include "conf/LogicEventType.h"
#include "module/ScreenFixture.h"

TEST_F(ScreenFixture, newsOfItemsLeaveTheirListWhereThePlayerIs)
{
    PropsView::ins().setListByType(PropsLogic::Type_jewel);
    PropsView::ins().show();
    engine::FrameClock::ins().advance(1);
    const float top = topOf("item_312");
    scrollDown();
    const float scrolled = topOf("item_312");
    EXPECT_LT(scrolled, top);
    sendEvent(LogicEventType::ITEM_DATA);
    EXPECT_EQ(topOf("item_312"), scrolled);
    sendEvent(LogicEventType::ITEM_REFRESH_BUY_USE);
    EXPECT_EQ(topOf("item_312"), top) << "the player has bought one";
}
