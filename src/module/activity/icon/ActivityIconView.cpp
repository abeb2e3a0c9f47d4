/*
 * Turns taps on an activity's button into events that open its popup. A GiftIcon asks isWaiting,
 * which has three answers: empty while there is no info, false when no gift waits, and true when
 * one does. Only true lights the icon, but both true and false let it open.
 */
#include "module/activity/icon/ActivityIconView.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/activity/ActivityLogic.h"
#include "module/msgBox/MsgTips.h"

void ActivityIconView::initUI()
{
    View::initUI();
    icon = &addChild<ActivityIcon>(picture);
    icon->setName(std::string(picture));
}

void ActivityIconView::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    onTapped();
}

void GiftIcon::addListeners()
{
    ActivityIconView::addListeners();
    addListener(news, this, &GiftIcon::refresh);
}

void GiftIcon::refresh()
{
    icon->setLight(isWaiting().value_or(false));
}

void GiftIcon::onTapped()
{
    // Asks whether there is an answer, not what it is: a false still opens the popup. The popups
    // dereference the same info, so without it only a tip is shown.
    if (isWaiting())
    {
        sendEvent(opening);
    }
    else
    {
        MsgTips::ins().showMsgTips(L("0114109"));
    }
}

SevenDayIcon::SevenDayIcon()
    : GiftIcon("activity_giftBox", LogicEventType::ACTIVITY_SEVEN_DAY_INFO,
               PlugEventType::OPEN_ACTIVITY_SEVEN_DAY)
{
}

std::optional<bool> SevenDayIcon::isWaiting() const
{
    const auto& info = ActivityLogic::ins().sevenDay;
    return info ? std::optional(info->nextBox().has_value()) : std::nullopt;
}

SignIcon::SignIcon()
    : GiftIcon("activity_sign", LogicEventType::ACTIVITY_SIGN_INFO, PlugEventType::OPEN_ACTIVITY_SIGN)
{
}

std::optional<bool> SignIcon::isWaiting() const
{
    const auto& info = ActivityLogic::ins().sign;
    return info ? std::optional(info->isSignEnabled) : std::nullopt;
}

DailyActiveIcon::DailyActiveIcon()
    : GiftIcon("activity_dailyActive", LogicEventType::ACTIVITY_DAILY_ACTIVE_INFO,
               PlugEventType::OPEN_ACTIVITY_DAILY_ACTIVE)
{
}

std::optional<bool> DailyActiveIcon::isWaiting() const
{
    const auto& info = ActivityLogic::ins().dailyActive;
    return info ? std::optional(info->isRewardWaiting) : std::nullopt;
}

void OtherActivityIcon::onTapped()
{
    // Opens without asking for any state.
    sendEvent(PlugEventType::OPEN_ACTIVITY_OTHER);
}
