/*
 * Holds a list and a form side by side, one stage width apart, and slides both to change the page.
 * The names of triggered buttons choose the page; a successful creation or a lost reply to it
 * leads back to the list.
 */
#include "module/market/buyAndSell/AutoTpView.h"

#include "conf/LogicEventType.h"
#include "module/market/buyAndSell/AutoTpCreate.h"
#include "module/market/buyAndSell/AutoTpList.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/protocol/Message.h"

void AutoTpView::initUI()
{
    View::initUI();
    list = &addChild<AutoTpList>();
    form = &addChild<AutoTpCreate>();
    form->setX(static_cast<float>(stageW));
}

void AutoTpView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::MARKET_CREATE_AUTO_TP, this, &AutoTpView::onCreated);
    // The list tells whether the transport is planned.
    addListener(lossOf(ProtocolCode::CreateAutoTraffic), this, &AutoTpView::showList);
}

void AutoTpView::onTriggered(Event& event)
{
    if (event.target->name() == AutoTpList::newButton)
    {
        playTapSound();
        slideTo(Page::form);
    }
    else if (event.target->name() == AutoTpCreate::backButton)
    {
        playTapSound();
        slideTo(Page::list);
    }
}

void AutoTpView::onCreated(const Message& reply)
{
    // After a refusal the form stays in view.
    if (reply.isSuccess())
    {
        showList();
    }
}

void AutoTpView::slideTo(Page page)
{
    constexpr double seconds = 0.18;
    const auto width = static_cast<float>(stageW);
    auto& clock = engine::FrameClock::ins();
    // A tap during a slide would otherwise leave two tweens pulling one page to different places.
    clock.removeTweens(*list);
    clock.removeTweens(*form);
    // On a stage 640 wide, the list page puts list and form at 0 and 640, the form page at -640
    // and 0.
    clock.tween(*list, seconds, Easing::easeOut).moveToX(page == Page::list ? 0 : -width);
    clock.tween(*form, seconds, Easing::easeOut).moveToX(page == Page::list ? width : 0);
}
