#include "module/player/CitysView.h"

#include "Assets.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/comp/Scale9Image.h"
#include "module/player/PlayerInfoLogic.h"

namespace
{

constexpr int columns = 3;
constexpr float columnWidth = 150;
constexpr float rowHeight = 120;
constexpr float adviceBelowLots = 140;

float leftMargin()
{
    return View::stageW < 576 ? 20 : 65;
}

} // namespace

CitysView::CitysView()
{
    bgH = static_cast<float>(stageH) - 100;
    opening = closing = noMovement;
}

void CitysView::initUI()
{
    PopupFrameView::initUI();
    const float left = bg->x() + 30;
    buildTitle({.text = L("0115012"),
                .area = {left, 70, bg->width() - 60, 30},
                .size = 20,
                .color = parchment::title});
    buildImage("mission_hr", left, 120, bg->width() - 60);
    addSketch(*this, bg->y() + bgH - 40, Sketch::mill);
    buildCities(140);
    if (PlayerInfoLogic::ins().playerInfo.cityArr.size() == 1)
    {
        buildAdvice(140 + adviceBelowLots);
    }
}

void CitysView::buildCities(float top)
{
    const PlayerInfo& player = PlayerInfoLogic::ins().playerInfo;
    int index = 0;
    for (const SimpleCity& city : player.cityArr)
    {
        const bool isCurrent = city.id == player.currentCityID;
        DragButton& lot = buildCityItem(index++, top, isCurrent ? "citys_in" : "ciyts_out", "");
        lot.data = city.id;
        buildImage({.picture = Assets::getTexture("citys_icon"), .x = 25, .y = 35, .parent = &lot});
    }
    buildCityItem(index, top, "citys_unbuild", L("0115015"));
}

DragButton& CitysView::buildCityItem(int index, float top, std::string_view picture,
                                     const std::string& caption)
{
    const engine::TexturePtr texture = Assets::getTexture(picture);
    const int row = index / columns;
    const float x = leftMargin() + static_cast<float>(index % columns) * columnWidth;
    const float y = top + static_cast<float>(row) * rowHeight;
    DragButton& lot =
        buildDragButton({.up = texture, .down = texture, .caption = caption, .x = x, .y = y, .size = 17});
    const std::string number = std::to_string(index + 1);
    lot.setName("city_" + number);
    buildText({.text = number, .area = {0, 0, 30, 30}, .size = 18, .color = engine::black, .parent = &lot});
    return lot;
}

void CitysView::buildAdvice(float top)
{
    buildText({.text = L("0115013"),
               .area = {leftMargin(), top, 400, 30},
               .color = parchment::title,
               .align = TextAlign::left});
    buildText({.text = L("0115014"),
               .area = {leftMargin(), top + 50, 400, 170},
               .size = 18,
               .align = TextAlign::topLeft});
}

void CitysView::onTriggered(Event& event)
{
    const auto* const lot = dynamic_cast<DragButton*>(event.target);
    if (const int* const city = lot ? std::any_cast<int>(&lot->data) : nullptr)
    {
        playTapSound();
        PlayerInfoLogic::ins().switchCity(*city);
        close();
        return;
    }
    PopupFrameView::onTriggered(event);
}
