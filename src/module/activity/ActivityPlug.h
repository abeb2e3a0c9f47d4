#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"
#include "module/activity/award/AwardData.h"

/// Opens the popups with gifts for playing, and the one that shows a reward.
class ActivityPlug : public Plug, public Singleton<ActivityPlug>
{
public:
    void listen() override;

private:
    void onOpenAward(const AwardDataPtr& award);

    template<class T>
    void onOpen();
};
