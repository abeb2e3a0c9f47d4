#include "module/activity/icon/OnlineIcon.h"

#include "conf/LogicEventType.h"
#include "core/view/TextLook.h"
#include "module/activity/ActivityLogic.h"

void OnlineIcon::initUI()
{
    ActivityIconView::initUI();
    countDown = &buildText({.area = {2, 14, 62, 62}, .size = 18, .color = engine::white, .parent = icon});
    addRim(*countDown);
    countDown->setTouchable(false);
}

void OnlineIcon::addListeners()
{
    ActivityIconView::addListeners();
    addListener(LogicEventType::LAST_ONLINE_TYPE, this, &OnlineIcon::refresh);
    addListener(LogicEventType::ONLINE_AWARD, this, &OnlineIcon::refresh);
    addListener(LogicEventType::TIME_SECOND, this, &OnlineIcon::refresh);
}

void OnlineIcon::refresh()
{
    const OnlineBox& box = ActivityLogic::ins().onlineBox;
    countDown->setText(box.text());
    icon->setLight(box.isOpen());
}

void OnlineIcon::onTapped()
{
    const OnlineBox& box = ActivityLogic::ins().onlineBox;
    if (box.isOpen())
    {
        ActivityLogic::ins().reqOnlineAward(box.type());
    }
}
