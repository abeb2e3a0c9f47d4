#include "module/comp/Panels.h"

#include "core/view/View.h"

std::shared_ptr<Scale9Image> makeDialogPanel(float width, float height)
{
    const auto panel = engine::make<Scale9Image>(Picture("comp_frame"), Rect{47, 47, 1, 1});
    panel->setSize(width, height);
    // A stretched picture's middle has one colour: the look of old parchment lies over it.
    constexpr float frameWidth = 24;
    auto& clouds = panel->addChild<Image>(Picture("comp_frame_clouds"));
    clouds.setPosition(frameWidth, frameWidth);
    clouds.setSize(width - 2 * frameWidth, height - 2 * frameWidth);
    return panel;
}

std::shared_ptr<Container> makePagePanel(std::string_view headPicture, float height)
{
    const auto panel = engine::make<Container>();
    panel->setTouchable(false);
    auto& head = panel->addChild<Image>(Picture(headPicture));
    auto& foot = panel->addChild<Image>(Picture("sub_building_infolist_bottom"));
    foot.setY(height - foot.height());
    auto& middle = panel->addChild<Image>(Picture("sub_building_infolist_middle"));
    middle.setY(head.height());
    middle.setHeight(foot.y() - head.height());
    return panel;
}
