#include "module/activity/ActivityPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/activity/award/AwardView.h"
#include "module/activity/daily/DailyActiveView.h"
#include "module/activity/day/SevenDayView.h"
#include "module/activity/day/SignView.h"

void ActivityPlug::listen()
{
    addListener(PlugEventType::OPEN_ACTIVITY_AWARD, this, &ActivityPlug::onOpenAward);
    addListener(PlugEventType::OPEN_ACTIVITY_SEVEN_DAY, this, &ActivityPlug::onOpen<SevenDayView>);
    addListener(PlugEventType::OPEN_ACTIVITY_SIGN, this, &ActivityPlug::onOpen<SignView>);
    addListener(PlugEventType::OPEN_ACTIVITY_DAILY_ACTIVE, this, &ActivityPlug::onOpen<DailyActiveView>);
}

void ActivityPlug::onOpenAward(const AwardDataPtr& award)
{
    Assets::open<AwardView>(Assets::activity, award);
}

template<class T>
void ActivityPlug::onOpen()
{
    Assets::open<T>(Assets::activity);
}
