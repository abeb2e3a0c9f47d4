#include "module/building/NextLevelView.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "model/ConstructInfo.h"
#include "module/comp/Panels.h"
#include "module/sub/OrderTime.h"
#include "module/sub/RequiredItemView.h"
#include "module/sub/RequirementList.h"
#include "net/ServerEventType.h"
#include "net/requests/MessageSender.h"

#include <utility>

namespace
{

constexpr float buttonY = 800;

} // namespace

NextLevelView::NextLevelView(const ConstructInfo& shown, int pictured, std::string text)
    : DetailView({pictured, shown.name + "    Lv:" + std::to_string(shown.rank), std::move(text)}),
      construct(shown), nextLevel(shown.rank + 1)
{
}

void NextLevelView::initUI()
{
    DetailView::initUI();
    order = describe();
    buildText({.text = order.hint,
               .area = {left, headBottom, right - left, 30},
               .color = parchment::warning,
               .align = TextAlign::right,
               .isOneLine = true});
    constexpr float needsTop = headBottom + 40;
    buildSketch(needsTop + RequirementList::headHeight +
                static_cast<float>(order.needs.size()) * RequiredItemView::lineHeight);
    needs = &addChild<RequirementList>();
    needs->setPosition(24, needsTop);
    needs->fill(order.needs);
    if (!areMet(order.needs))
    {
        return;
    }
    if (order.isAtTop)
    {
        buildText({.text = order.topText,
                   .area = {left, buttonY, right - left, 69},
                   .size = 24,
                   .color = parchment::warning});
        return;
    }
    buildOrder();
}

void NextLevelView::addListeners()
{
    DetailView::addListeners();
    addListener(LogicEventType::CITY_INFO, this, &NextLevelView::refresh);
    addListener(LogicEventType::Q_CASH_INFO, this, &NextLevelView::refresh);
    addListener(ServerEventType::USER_MATERIAL, this, &NextLevelView::refresh);
}

/// City or stores are new. The page is only built anew when the button comes or goes.
void NextLevelView::refresh()
{
    if (isLeaving())
    {
        return;
    }
    if (construct.rank + 1 != nextLevel)
    {
        close(); // What it offers has been reached.
        return;
    }
    const bool wasReady = areMet(order.needs);
    order = describe();
    if (areMet(order.needs) == wasReady)
    {
        needs->fill(order.needs);
        return;
    }
    disposeChildren();
    upgradeBtn = nullptr;
    initUI();
}

void NextLevelView::buildSketch(float top)
{
    constexpr float pageEnd = 930;
    constexpr float drawnHeight = 270; // Above it is sky.
    const float bottom = areMet(order.needs) ? buttonY - 10 : pageEnd;
    if (bottom - top > drawnHeight)
    {
        addSketch(*this, bottom);
    }
}

void NextLevelView::buildOrder()
{
    const float middle = static_cast<float>(stageW) / 2;
    upgradeBtn = &buildButton({.picture = "comp_button_blue_230_69",
                               .caption = L("0101012"),
                               .y = buttonY,
                               .name = "button_upgrade"});
    upgradeBtn->setX(middle - upgradeBtn->width() / 2);
    if (order.seconds > 0)
    {
        addChild<OrderTime>(order.seconds).setPosition(middle, buttonY + 72);
    }
}

void NextLevelView::onTriggered(Event& event)
{
    if (event.target != upgradeBtn)
    {
        DetailView::onTriggered(event);
        return;
    }
    event.stop();
    playTapSound();
    MessageSender::ins().GetBuild(construct.id, nextLevel, GameDefine::Type_Technology, 0);
    setLeaving(true);
    sendEvent(PlugEventType::OPEN_HOME);
}
