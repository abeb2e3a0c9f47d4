#include "module/building/NextLevelView.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "model/ConstructInfo.h"
#include "module/comp/Panels.h"
#include "module/sub/OrderTime.h"
#include "module/sub/RequiredItemView.h"
#include "module/sub/RequirementList.h"
#include "net/requests/MessageSender.h"

#include <utility>

namespace
{

constexpr float buttonY = 800;

} // namespace

NextLevelView::NextLevelView(const ConstructInfo& construct, int pictured, std::string text, Order toNext)
    : DetailView({pictured, construct.name + "    Lv:" + std::to_string(construct.rank), std::move(text)}),
      id(construct.id), nextLevel(construct.rank + 1), order(std::move(toNext))
{
}

void NextLevelView::initUI()
{
    DetailView::initUI();
    buildText({.text = order.hint,
               .area = {left, headBottom, right - left, 30},
               .color = parchment::warning,
               .align = TextAlign::right,
               .isOneLine = true});
    constexpr float needsTop = headBottom + 40;
    buildSketch(needsTop + RequirementList::headHeight +
                static_cast<float>(order.needs.size()) * RequiredItemView::lineHeight);
    auto& needs = addChild<RequirementList>();
    needs.setPosition(24, needsTop);
    needs.fill(order.needs);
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
    MessageSender::ins().GetBuild(id, nextLevel, GameDefine::Type_Technology, 0);
    sendEvent(PlugEventType::OPEN_HOME);
}
