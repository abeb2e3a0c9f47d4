/*
 * Draws one place of the window and, when tapped, asks for the window around its cell. Board
 * reuses the same views for each window, so setData() and setLight() must undo whatever the
 * previous cell showed. Flag, badge and light are built when first needed, and their pointers tell
 * whether they exist. The light is animated only while the view is on the stage.
 */
#include "module/map/field/Grid.h"

#include "module/comp/TouchImage.h"
#include "module/map/field/FieldLogic.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <utility>

namespace
{

constexpr const char* meadow = "field_grid_blank_1";
constexpr Point middle{static_cast<float>(FieldLogic::GRID_W) / 2,
                       static_cast<float>(FieldLogic::GRID_H) / 2};

/// From these populations on, a city is shown larger.
constexpr std::array largerCities{200, 4000, 20000, 60000, 100000};

int sizeOfCity(int people)
{
    // A limit itself already counts as the larger size: 199 people give 1, 200 give 2, and 100000
    // give 6.
    return 1 + static_cast<int>(std::ranges::upper_bound(largerCities, people) - largerCities.begin());
}

std::string pictureName(const GridInfo& grid)
{
    switch (grid.type)
    {
    case GridInfo::wildLand:
        return "field_grid_blank_" + std::to_string(grid.data);
    case GridInfo::camp:
        return "field_grid_npc_" + std::to_string(grid.nationid);
    case GridInfo::city:
        return "field_grid_player_" + std::to_string(sizeOfCity(grid.people));
    default:
        return meadow;
    }
}

} // namespace

Grid::Grid(FolderPictures atlas) : pictures(std::move(atlas))
{
}

void Grid::initUI()
{
    background = &addChild<TouchImage>(pictures->texture(meadow));
}

void Grid::setData(const GridInfo& info)
{
    grid = info;
    setName("grid_" + std::to_string(grid.id));
    background->setTexture(pictureOf(grid, *pictures));
    showKingdom();
    showNewPlayer();
}

engine::TexturePtr Grid::pictureOf(const GridInfo& info, const engine::AssetManager& pictures)
{
    const std::string picture = pictureName(info);
    // The name is made from numbers that the server sends, so the atlas may lack it; a meadow
    // stands in.
    return pictures.texture(pictures.hasTexture(picture) ? picture : meadow);
}

void Grid::showKingdom()
{
    const std::string name =
        grid.type == GridInfo::city ? FieldLogic::ins().getNationShortNameById(grid.nationid) : "";
    // Flag and name are built together, so one check serves for both. Later they are only hidden,
    // ready for the next city.
    if (!flag && !name.empty())
    {
        flag = &buildImage(nullptr, 0, 10);
        kingdom = &buildText({.area = {5, 26, 30, 20},
                              .size = 13,
                              .color = engine::white,
                              .align = TextAlign::left,
                              .isOneLine = true});
    }
    if (flag)
    {
        flag->setVisible(!name.empty());
        kingdom->setVisible(!name.empty());
    }
    if (!name.empty())
    {
        flag->setTexture(pictures->texture("field_grid_flag_" + std::to_string(grid.nationid)));
        kingdom->setText(name);
    }
}

void Grid::showNewPlayer()
{
    const bool isNew = grid.type == GridInfo::city && grid.playerType == 1;
    if (isNew && !newPlayer)
    {
        newPlayer = &buildImage(pictures->texture("field_grid_new_player"));
    }
    else if (!isNew && newPlayer)
    {
        newPlayer->removeFromParent();
        // The pointer also tells whether the badge is there, so it must not outlive the picture.
        newPlayer = nullptr;
    }
}

void Grid::setLight(bool isLit)
{
    // Already as wanted. Board calls this for each cell of each window, and a lit cell keeps its
    // running animation.
    if (isLit == (light != nullptr))
    {
        return;
    }
    if (isLit)
    {
        light = &buildImage(pictures->texture("field_grid_light"), middle.x, middle.y);
        // Scaling goes out from the pivot, so the light grows evenly around the middle of the
        // cell.
        light->setPivot(light->width() / 2, light->height() / 2);
        arrow = &buildImage(pictures->texture("field_grid_arrow"), middle.x);
        arrow->setPivot(arrow->width() / 2, 0);
        // Off the stage nothing is started; onAddToStage() does it later.
        if (isOnStage())
        {
            pulse();
        }
    }
    else
    {
        // The animation must go first, as each of its steps uses light and arrow, which are
        // cleared below.
        engine::FrameClock::ins().removeTweens(*light);
        light->removeFromParent();
        arrow->removeFromParent();
        light = arrow = nullptr;
    }
}

/// The light breathes, and the arrow bobs with it.
void Grid::pulse()
{
    constexpr float turn = 2 * std::numbers::pi_v<float>;
    constexpr double seconds = std::numbers::pi; // An even speed of 2 radians a second.
    const auto show = [this](float angle)
    {
        // Runs from 1 to -1 and back, so the scale goes from 1.4 to 1.2 and the arrow from 10 to
        // -10. Both ends of the turn are equal, and the repeats join without a jump.
        const float swing = std::cos(angle);
        light->setScale(1.3F + 0.1F * swing);
        arrow->setY(10 * swing);
    };
    engine::FrameClock::ins().tween(*light, seconds).change(0, turn, show).repeat(0);
}

void Grid::onAddToStage()
{
    View::onAddToStage();
    if (light)
    {
        pulse();
    }
}

void Grid::onRemoveFromStage()
{
    View::onRemoveFromStage();
    if (light)
    {
        // Stops the steps while the view is away; onAddToStage() starts them afresh.
        engine::FrameClock::ins().removeTweens(*light);
    }
}

void Grid::onTriggered(Event& event)
{
    event.stop();
    // An id of 0 marks a place that the server sent no cell for, so there is nothing to centre.
    if (grid.id != 0)
    {
        FieldLogic::ins().reqFieldInfo(grid.id, true, true);
    }
}
