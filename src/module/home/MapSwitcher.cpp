#include "module/home/MapSwitcher.h"

#include "conf/PlugEventType.h"
#include "core/view/Clips.h"

#include <numbers>

namespace
{

constexpr Point middle{47.5F, 44};
constexpr double turnSeconds = 0.5;

void center(Image& image)
{
    image.setPivot(image.width() / 2, image.height() / 2);
    image.setPosition(middle.x, middle.y);
}

} // namespace

void MapSwitcher::initUI()
{
    View::initUI();
    buildButton({.up = "home_mainbar_switcher_bg", .down = "home_mainbar_switcher_bg", .name = "button_map"});
    arc = &buildImage("home_mainbar_switcher_arc");
    center(*arc);
    constexpr std::array pictures{"home_mainbar_switcher_town", "home_mainbar_switcher_city",
                                  "home_mainbar_switcher_field"};
    for (std::size_t map = 0; map < icons.size(); ++map)
    {
        icons[map] = &buildImage(pictures[map]);
        center(*icons[map]);
        icons[map]->setAlpha(0);
    }
    ring = &addClip(*this, "clickMovie", 12, {}, 2);
    center(*ring);
    ring->setPosition(middle.x, middle.y);
    ring->setLooping(false);
    ring->stop();
    ring->setVisible(false);
}

void MapSwitcher::addListeners()
{
    View::addListeners();
    addListener(PlugEventType::OPEN_MAP_TOWN, this, &MapSwitcher::onTown);
    addListener(PlugEventType::OPEN_MAP_CITY, this, &MapSwitcher::onCity);
    addListener(PlugEventType::OPEN_MAP_FIELD, this, &MapSwitcher::onField);
}

void MapSwitcher::initData()
{
    if (HomeLogic::ins().lastType != HomeLogic::MAP_NONE)
    {
        show(HomeLogic::ins().lastType);
    }
}

void MapSwitcher::onTriggered(Event& event)
{
    event.stop();
    switch (HomeLogic::ins().lastType)
    {
    case HomeLogic::MAP_NONE:
        return;
    case HomeLogic::MAP_TOWN:
        sendEvent(PlugEventType::OPEN_MAP_CITY);
        break;
    case HomeLogic::MAP_CITY:
        sendEvent(PlugEventType::OPEN_MAP_FIELD);
        break;
    case HomeLogic::MAP_FIELD:
        sendEvent(PlugEventType::OPEN_MAP_TOWN);
        break;
    }
    ring->setVisible(true);
    ring->stop();
    ring->play();
}

void MapSwitcher::show(HomeLogic::MapType map)
{
    auto& clock = engine::FrameClock::ins();
    HomeLogic::MapType& last = HomeLogic::ins().lastType;
    if (last != HomeLogic::MAP_NONE && last != map)
    {
        clock.tween(*icons[static_cast<std::size_t>(last)], turnSeconds, Easing::easeOutBack).fadeTo(0);
    }
    Image& icon = *icons[static_cast<std::size_t>(map)];
    clock.removeTweens(icon);
    icon.setScale(0);
    clock.tween(icon, turnSeconds, Easing::easeOutBack).scaleTo(1).fadeTo(1);
    const float third = 2 * std::numbers::pi_v<float> / 3;
    clock.tween(*arc, turnSeconds, Easing::easeOutBack).rotateTo(third * static_cast<float>(map));
    last = map;
}
