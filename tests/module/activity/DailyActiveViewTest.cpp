/*
 * Checks which phase the daily activity screen keeps selected when new data comes in, told by
 * whether its receive button is visible. The test replaces the logic's data and then sends the
 * event that makes the open view read it.
 */
#include "module/activity/daily/DailyActiveView.h"

#include "conf/LogicEventType.h"
#include "module/ScreenFixture.h"
#include "module/activity/ActivityLogic.h"

TEST_F(ScreenFixture, theRewardThatThePlayerLooksAtStaysUntilOneIsReceived)
{
    const auto tell = [this](int points, int received)
    {
        ActivityLogic::ins().dailyActive.emplace(
            Record("rdailyRecord").set("iDailyPoints", points).set("iDailyTimes", received));
        sendEvent(LogicEventType::ACTIVITY_DAILY_ACTIVE_INFO);
    };
    tell(45, 1);
    open<DailyActiveView>();
    const DisplayObject& receive = *stage->findByName("button_receive");
    EXPECT_TRUE(receive.isVisible());
    // The player picks a phase that is out of reach. More points, 45 to 65, must not move the
    // choice; a second received reward must.
    stage->findByName("phase_100")->dispatchEvent(UiEvent::change, {}, true);
    EXPECT_FALSE(receive.isVisible());
    tell(65, 1);
    EXPECT_FALSE(receive.isVisible());
    tell(65, 2);
    EXPECT_TRUE(receive.isVisible()) << "the next one waits";
}
