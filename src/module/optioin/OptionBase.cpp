#include "module/optioin/OptionBase.h"

#include "module/comp/Panels.h"

namespace
{

constexpr double slideSeconds = 0.18;

} // namespace

void OptionBase::show()
{
    setTouchable(false);
    setX(hiddenX());
    engine::FrameClock::ins()
        .tween(*this, slideSeconds, Easing::easeOut)
        .moveToX(0)
        .then(*this, [this] { setTouchable(true); });
}

void OptionBase::close()
{
    setTouchable(false);
    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*this);
    clock.tween(*this, slideSeconds, Easing::easeOut).moveToX(hiddenX()).then(*this, [this] { dispose(); });
}

Container& OptionBase::buildFrame(const std::string& title, float h, float y)
{
    const auto panel = makePagePanel("sub_building_infolist_up", h);
    addFlatten(panel);
    const DisplayObject& head = panel->childAt(0);
    buildTitle(title, {0, 0, head.width(), head.height()}, 24, 0x5E3E23, panel.get());
    panel->setPosition((static_cast<float>(stageW) - head.width()) / 2, y);
    return *panel;
}

void OptionBase::open(OptionPage page)
{
    playTapSound();
    dispatchEvent(openEvent, engine::Payload(page), true);
}
