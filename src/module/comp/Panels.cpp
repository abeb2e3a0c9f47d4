/*
 * Puts together the grounds and decorations of dialogs and pages from shared pictures. A dialog
 * panel gets its shadow below everything, then stains, then iron on top; a page panel is stacked
 * from head, middle and foot and stained in the same way. The other functions add single pictures
 * to a screen or dialog, placed by the size of the stage.
 */
#include "module/comp/Panels.h"

#include "core/view/View.h"

#include <algorithm>
#include <array>

namespace
{

/// Stretched iron is smooth: hammered iron lies over it, from one golden mount to the next.
void hammerSides(Container& panel, float width, float height)
{
    constexpr float outline = 1.5F;
    constexpr float mount = 40;
    const TexturePtr side = Picture("comp_frame_iron_side");
    const TexturePtr edge = Picture("comp_frame_iron_edge");
    if (!side || !edge)
    {
        return; // Missing pictures have been reported.
    }
    // The pictures are cut to fit and not stretched: a panel 300 high leaves 220 between the
    // mounts. Width and height must be more than 80, or nothing would be left to cut.
    const TexturePtr column =
        Texture::region(side, {0, 0, side->width(), std::min(side->height(), height - 2 * mount)});
    const TexturePtr row =
        Texture::region(edge, {0, 0, std::min(edge->width(), width - 2 * mount), edge->height()});
    const float right = width - outline - column->width();
    const float bottom = height - outline - row->height();
    for (const float x : {outline, right})
    {
        panel.addChild<Image>(column).setPosition(x, mount);
    }
    for (const float y : {outline, bottom})
    {
        panel.addChild<Image>(row).setPosition(mount, y);
    }
}

} // namespace

void stain(Container& panel, float width, float top, float bottom)
{
    const TexturePtr stains = Picture("comp_frame_clouds");
    if (!stains)
    {
        return; // Missing pictures have been reported.
    }
    constexpr float edge = 5;
    // A narrow panel shows the middle of the picture: with stains 500 wide and a panel of 300, 290
    // are cut out from x = 105 and placed at x = 5.
    const float covered = std::min(stains->width(), width - 2 * edge);
    // Tiles downwards and cuts the last piece at the bottom. From 13 to 287 with stains 200 high,
    // a full piece lies at 13 and one of 74 at 213. Nothing is added if top is not above bottom.
    for (float y = top; y < bottom; y += stains->height())
    {
        const Rect part{(stains->width() - covered) / 2, 0, covered, std::min(stains->height(), bottom - y)};
        panel.addChild<Image>(Texture::region(stains, part)).setPosition((width - part.width) / 2, y);
    }
}

std::shared_ptr<Scale9Image> makeDialogPanel(float width, float height)
{
    const auto panel = engine::make<Scale9Image>(Picture("comp_frame"), Rect{47, 47, 1, 1});
    panel->setSize(width, height);
    finishDialogPanel(*panel, width, height);
    return panel;
}

void castShadow(Container& panel, float width, float height)
{
    constexpr float reach = 48;
    const auto shadow = engine::make<Scale9Image>(Picture("comp_frame_shadow"), Rect{68, 68, 1, 1});
    // The shadow sticks out by 48 on every side: a panel 400 wide gets one of 496.
    shadow->setSize(width + 2 * reach, height + 2 * reach);
    shadow->setPosition(-reach, -reach);
    shadow->setTouchable(false);
    // Index 0 puts it below the children that the panel already has.
    panel.addChildAt(shadow, 0);
}

void finishDialogPanel(Container& panel, float width, float height)
{
    castShadow(panel, width, height);
    constexpr float frame = 13;
    // Before the iron, which would otherwise be covered by the stains.
    stain(panel, width, frame, height - frame);
    hammerSides(panel, width, height);
}

std::shared_ptr<Container> makePagePanel(std::string_view headPicture, float height)
{
    const auto panel = engine::make<Container>();
    panel->setTouchable(false);
    auto& head = panel->addChild<Image>(Picture(headPicture));
    auto& foot = panel->addChild<Image>(Picture("sub_building_infolist_bottom"));
    // The foot is placed first because the middle fills what is left above it. At a height of 600
    // with a head of 50 and a foot of 40, the foot lies at 560 and the middle gets 510.
    foot.setY(height - foot.height());
    auto& middle = panel->addChild<Image>(Picture("sub_building_infolist_middle"));
    middle.setY(head.height());
    middle.setHeight(foot.y() - head.height());
    constexpr float frame = 6;
    stain(*panel, head.width(), frame, height - frame);
    return panel;
}

void addPagePanel(Container& screen, float top, float bottom)
{
    const auto panel = makePagePanel("sub_building_infolist_up2", bottom - top);
    panel->setPosition(24, top);
    screen.addChild(panel);
}

Image& addSketch(Container& screen, float bottom, Sketch motif, float scale)
{
    // The order must match the enum Sketch, whose value is the index.
    constexpr std::array pictures{"comp_sketch", "comp_sketch_bridge", "comp_sketch_harbour",
                                  "comp_sketch_mill"}; // By their motifs.
    auto& sketch = screen.addChild<Image>(Picture(pictures.at(static_cast<std::size_t>(motif))));
    sketch.setTouchable(false);
    // Scaled before it is placed, since the position is worked out from the width and height.
    sketch.setScale(scale);
    sketch.setPosition((static_cast<float>(View::stageW) - sketch.width()) / 2, bottom - sketch.height());
    return sketch;
}

Image& addVeil(Container& dialog)
{
    constexpr float aboveStage = 10;
    const TexturePtr picture = Picture("msgTips_bg");
    // Only the middle third is used: of a picture 300 high, the part from 100 to 200.
    const float third = picture ? picture->height() / 3 : 0; // Its edges fade.
    auto& veil = dialog.addChild<Image>(
        picture ? Texture::region(picture, {0, third, picture->width(), third}) : picture);
    veil.setTouchable(false);
    veil.setY(-aboveStage);
    // Higher by the same amount that it starts above the stage, so that it still reaches the
    // bottom.
    veil.setSize(static_cast<float>(View::stageW), static_cast<float>(View::stageH) + aboveStage);
    return veil;
}

void addListEnd(Container& screen, float y)
{
    constexpr float fading = 80; // The rule fades towards its ends: they lie beyond the stage.
    auto& rule = screen.addChild<Image>(Picture("comp_hr"));
    rule.setTouchable(false);
    // Sticks out by 80 at both ends: a stage 640 wide gets a rule of 800.
    rule.setWidth(static_cast<float>(View::stageW) + 2 * fading);
    rule.setPosition(-fading, y);
}
