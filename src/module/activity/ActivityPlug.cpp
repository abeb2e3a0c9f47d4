#include "module/activity/ActivityPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/activity/award/AwardView.h"

void ActivityPlug::listen()
{
    addListener(PlugEventType::OPEN_ACTIVITY_AWARD, this, &ActivityPlug::onOpenAward);
}

void ActivityPlug::onOpenAward(const AwardDataPtr& award)
{
    Assets::open<AwardView>(Assets::activity, award);
}
