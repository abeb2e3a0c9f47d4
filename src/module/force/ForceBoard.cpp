#include "module/force/ForceBoard.h"

#include "module/comp/TouchImage.h"

#include <algorithm>
#include <numbers>

namespace
{

constexpr engine::Color grey = 0x707070;

constexpr Point postFoot{35, 48};
constexpr Point castleFoot{53, 94};

} // namespace

ForceBoard::ForceBoard(const engine::AssetManager& pictures, const Rect& place)
    : assets(pictures), area(place)
{
}

void ForceBoard::initUI()
{
    buildCountry();
    buildStrongholds();
    arrow = &buildImage(assets.texture("highlight_arrow"));
    arrow->setPivot(arrow->width() / 2, arrow->height());
    arrow->setVisible(false);
}

void ForceBoard::buildCountry()
{
    constexpr float shorter = 200;
    constexpr float lower = 40;
    ground = &buildImage(assets.texture("map_1"), area.x, area.y, area.width, area.height);
    ground->setTouchable(true);
    way = &buildImage(assets.texture("map_line"), area.x + area.width / 2, area.y + area.height / 2 + lower);
    way->setPivot(way->width() / 2, way->height() / 2);
    way->setSize(area.width, area.height - shorter);
    way->setVisible(false);
}

void ForceBoard::buildStrongholds()
{
    for (int slot = 0; slot < ForceMap::slotCount; ++slot)
    {
        const int castle = ForceMap::castleOf(slot);
        const Point foot = castle > 0 ? castleFoot : postFoot;
        auto& stronghold = addChild<TouchImage>(assets.texture("stronghold_" + std::to_string(castle)));
        stronghold.setName("stronghold_" + std::to_string(slot));
        stronghold.setPivot(foot.x, foot.y);
        stronghold.setSmoothing(false);
        stronghold.setVisible(false);
        strongholds[slot] = &stronghold;
    }
}

void ForceBoard::update(const ForceMap& map)
{
    showCountry(map.country);
    for (int slot = 0; slot < ForceMap::slotCount; ++slot)
    {
        showStronghold(slot, map);
    }
    showArrow(map.slotOfFarthest(), map.country);
}

/// One picture serves all ways: that of the second country comes from the other end, that of the third is
/// mirrored.
void ForceBoard::showCountry(int country)
{
    ground->setTexture(assets.texture("map_" + std::to_string(country)));
    way->setVisible(true);
    way->setRotation(country == 2 ? std::numbers::pi_v<float> : 0);
    way->setScale(std::abs(way->scaleX()) * (country == 3 ? -1.0F : 1.0F), way->scaleY());
}

void ForceBoard::showStronghold(int slot, const ForceMap& map)
{
    TouchImage& stronghold = *strongholds[slot];
    const bool isThere =
        slot < static_cast<int>(map.levels.size()) && map.levels[slot].status != ForceMap::Level::hidden;
    stronghold.setVisible(isThere);
    if (isThere)
    {
        const Point place = ForceMap::placeOf(slot, map.country);
        stronghold.setPosition(place.x, place.y);
        stronghold.setColor(map.isGrey(map.levels[slot]) ? grey : engine::white);
    }
}

/// It bobs up and down, a swing in about one and a half seconds.
void ForceBoard::showArrow(int slot, int country)
{
    constexpr float above = 50;
    constexpr float swing = 10;
    constexpr double seconds = 1.57;
    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*arrow);
    arrow->setVisible(slot >= 0);
    if (slot >= 0)
    {
        const Point place = ForceMap::placeOf(slot, country);
        arrow->setX(place.x);
        clock.tween(*arrow, seconds)
            .change(0, 2 * std::numbers::pi_v<float>,
                    [this, middle = place.y - above](float angle)
                    { arrow->setY(middle + swing * std::cos(angle)); })
            .repeat(0);
    }
}

int ForceBoard::slotOf(const DisplayObject* tapped) const
{
    const auto stronghold = std::ranges::find(strongholds, tapped);
    return stronghold == strongholds.end() ? -1 : static_cast<int>(stronghold - strongholds.begin());
}
