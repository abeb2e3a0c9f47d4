/*
 * Builds the bar over the map and turns its buttons into requests. Two of them send events that
 * FieldView answers with dialogs, while the third asks FieldLogic for the window around the
 * player's city. The coordinates follow each window that arrives.
 */
#include "module/map/field/FieldHeadBar.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/town/TownLogic.h"
#include "utils/Tool.h"

#include <utility>

namespace
{

constexpr float gap = 5;
constexpr float buttonY = 3;
constexpr float stripHeight = 40;
constexpr float stripAlpha = 0x60 / 255.0F;

} // namespace

FieldHeadBar::FieldHeadBar(FolderPictures atlas) : pictures(std::move(atlas))
{
}

void FieldHeadBar::initUI()
{
    const auto width = static_cast<float>(stageW);
    Image& ground = buildImage(pictures->texture("field_head_bar_bg"), 0, 0, width);
    ground.setTouchable(true);
    auto& strip = addChild<Quad>(width, stripHeight, engine::black);
    // The strip and the coordinates hang below the bar's own 76 points, over the land. The strip
    // takes no touches, so it doesn't keep the finger from what lies beneath.
    strip.setY(height);
    strip.setAlpha(stripAlpha);
    strip.setTouchable(false);
    coordinates = &buildText({.text = "-",
                              .area = {(width - 100) / 2, height, 100, stripHeight},
                              .size = 18,
                              .color = engine::white,
                              .isOneLine = true,
                              .name = "text_coordinates"});

    positionBtn = &buildPictureButton("field_button_positioning", gap, "button_position");
    bookmarkBtn = &buildPictureButton("field_button_open_bookmark", gap + positionBtn->width() + gap,
                                      "button_bookmarks");
    // Set against the right edge by the width of the first button, as its own isn't known before
    // it is built; the pictures must be equally wide.
    searchBtn =
        &buildPictureButton("field_button_search", width - positionBtn->width() - gap, "button_search");
}

Button& FieldHeadBar::buildPictureButton(const std::string& picture, float x, const std::string& name)
{
    return buildButton({.up = pictures->texture(picture + "_up"),
                        .down = pictures->texture(picture + "_down"),
                        .x = x,
                        .y = buttonY,
                        .name = name});
}

void FieldHeadBar::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::FIELD_INFO, this, &FieldHeadBar::onFieldInfo);
}

void FieldHeadBar::onFieldInfo()
{
    // The middle of the window, which after a drag need not be the highlighted cell.
    coordinates->setText(Tool::ins().gridId2String(FieldLogic::ins().currentGridId));
}

void FieldHeadBar::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == bookmarkBtn)
    {
        sendEvent(PlugEventType::MAP_FIELD_OPEN_FAVORITE);
    }
    else if (event.target == searchBtn)
    {
        sendEvent(PlugEventType::MAP_FIELD_OPEN_SEARCH);
    }
    else if (const CityInfo* const city = TownLogic::ins().cityInfo())
    {
        FieldLogic::ins().reqFieldInfo(static_cast<int>(city->gridid), true);
    }
}
