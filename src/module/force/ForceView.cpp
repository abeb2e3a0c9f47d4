#include "module/force/ForceView.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "module/comp/TouchImage.h"
#include "module/force/ForceLogic.h"
#include "module/force/StrongholdInfo.h"
#include "module/msgBox/MsgBox.h"
#include "module/optioin/CookieLogic.h"
#include "net/protocol/Message.h"

#include <algorithm>
#include <numbers>

namespace
{

constexpr float headHeight = 87;
constexpr engine::Color grey = 0x707070;
constexpr engine::Color mutedCaption = 0xBD9C81;

constexpr Point postFoot{35, 48};
constexpr Point castleFoot{53, 94};

} // namespace

ForceView::ForceView(const FolderPictures& pictures) : assets(*pictures)
{
    layerType = LayerType::SUB;
    keep(pictures);
}

void ForceView::initUI()
{
    View::initUI();
    buildMap();
    buildHead();
    buildSlots();
    arrow = &buildImage(assets.texture("highlight_arrow"));
    arrow->setPivot(arrow->width() / 2, arrow->height());
    arrow->setVisible(false);
}

void ForceView::buildMap()
{
    const auto width = static_cast<float>(stageW);
    const float height = static_cast<float>(stageH) - headHeight;
    ground = &buildImage(assets.texture("map_1"), 0, headHeight, width, height);
    ground->setTouchable(true);

    constexpr float shorter = 200;
    constexpr float lower = 40;
    way = &buildImage(assets.texture("map_line"), width / 2, headHeight + height / 2 + lower);
    way->setPivot(way->width() / 2, way->height() / 2);
    way->setSize(width, height - shorter);
    way->setVisible(false);
}

void ForceView::buildHead()
{
    const auto width = static_cast<float>(stageW);
    buildImage("sub_head_bg_tab_none").setTouchable(true);
    home = &buildButton({.picture = "comp_button_home",
                         .x = GameDefine::HOME_X,
                         .y = GameDefine::HOME_Y,
                         .name = "button_home"});
    constexpr float modeDistance = 147;
    eliteBtn = &buildModeButton("0152012", width - modeDistance, "button_elite");
    commonBtn = &buildModeButton("0152013", width - 2 * modeDistance, "button_common");
    const Image& plate = buildImage(assets.texture("finish_count_bg"), 140, 23);
    countText = &buildText({.text = "0/0",
                            .area = {plate.x(), plate.y(), plate.width(), plate.height()},
                            .size = 22,
                            .color = wood::value});
    title = &buildTitle({.text = L("0152004"), .area = {60, headHeight + 14, width - 120, 44}, .size = 28});

    const auto buildArrow = [this](std::string name)
    {
        Button& button = buildButton({.up = assets.texture("arrow"), .name = std::move(name)});
        button.setY(headHeight + (static_cast<float>(stageH) - headHeight - button.height()) / 2);
        button.setVisible(false);
        return &button;
    };
    previousBtn = buildArrow("button_previous_map");
    nextBtn = buildArrow("button_next_map");
    nextBtn->setScale(-1, 1);
    nextBtn->setX(width);
}

Button& ForceView::buildModeButton(std::string_view captionId, float x, const std::string& name)
{
    return buildButton({.up = assets.texture("stronghold_type_button"),
                        .caption = L(captionId),
                        .x = x,
                        .y = 18,
                        .name = name});
}

void ForceView::buildSlots()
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

void ForceView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::FORCE_MAP_INFO, this, &ForceView::onMap);
    addListener(LogicEventType::FORCE_LEVEL_INFO, this, &ForceView::onLevel);
    addListener(LogicEventType::FORCE_ATTACK, this, &ForceView::refresh);
    addListener(LogicEventType::FORCE_RESET_TIMES, this, &ForceView::refresh);
}

void ForceView::initData()
{
    const CookieLogic& cookies = CookieLogic::ins();
    const int mode = cookies.forceElite();
    ForceLogic::ins().reqMapInfo(cookies.forceMapId(), mode == 0 ? ForceLogic::common : mode);
}

void ForceView::refresh()
{
    if (map)
    {
        ForceLogic::ins().reqMapInfo(map->id, map->mode);
    }
}

void ForceView::onMap(const Message& reply)
{
    map.emplace(reply);
    CookieLogic::ins().setForceMapId(map->id);
    CookieLogic::ins().setForceElite(map->mode);
    showMap();
}

void ForceView::onLevel(const Message& reply)
{
    engine::make<StrongholdInfo>(reply)->show();
}

void ForceView::showMap()
{
    showMode(map->mode);
    countText->setText(std::to_string(map->number()) + "/" + std::to_string(ForceMap::mostMaps));
    title->setText(map->name);
    previousBtn->setVisible(map->hasPrevious());
    nextBtn->setVisible(map->hasNext());

    ground->setTexture(assets.texture("map_" + std::to_string(map->country)));
    // One picture serves all: the way of the second country comes from the other end, that of the third is
    // mirrored.
    way->setVisible(true);
    way->setRotation(map->country == 2 ? std::numbers::pi_v<float> : 0);
    way->setScale(std::abs(way->scaleX()) * (map->country == 3 ? -1.0F : 1.0F), way->scaleY());
    for (int slot = 0; slot < ForceMap::slotCount; ++slot)
    {
        showSlot(slot);
    }
    showArrow(map->slotOfFarthest());
}

void ForceView::showMode(int mode)
{
    for (const auto& [button, its] :
         {std::pair(commonBtn, ForceLogic::common), {eliteBtn, ForceLogic::elite}})
    {
        const bool isShown = mode == its;
        button->setAlpha(isShown ? 1 : 0.5F);
        button->captionField().setColor(isShown ? engine::white : mutedCaption);
    }
}

void ForceView::showSlot(int slot)
{
    TouchImage& stronghold = *strongholds[slot];
    const bool isThere =
        slot < static_cast<int>(map->levels.size()) && map->levels[slot].status != ForceMap::Level::hidden;
    stronghold.setVisible(isThere);
    if (isThere)
    {
        const Point place = ForceMap::placeOf(slot, map->country);
        stronghold.setPosition(place.x, place.y);
        stronghold.setColor(map->isGrey(map->levels[slot]) ? grey : engine::white);
    }
}

/// It bobs up and down, a swing in about one and a half seconds.
void ForceView::showArrow(int slot)
{
    constexpr float above = 50;
    constexpr float swing = 10;
    constexpr double seconds = 1.57;
    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*arrow);
    arrow->setVisible(slot >= 0);
    if (slot >= 0)
    {
        const Point place = ForceMap::placeOf(slot, map->country);
        arrow->setX(place.x);
        clock.tween(*arrow, seconds)
            .change(0, 2 * std::numbers::pi_v<float>,
                    [this, middle = place.y - above](float angle)
                    { arrow->setY(middle + swing * std::cos(angle)); })
            .repeat(0);
    }
}

void ForceView::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == home)
    {
        sendEvent(PlugEventType::OPEN_HOME);
    }
    else if (event.target == commonBtn)
    {
        chooseCommon();
    }
    else if (!map)
    {
        return; // Nothing else is known yet.
    }
    else if (event.target == eliteBtn)
    {
        chooseElite();
    }
    else if (event.target == previousBtn || event.target == nextBtn)
    {
        ForceLogic::ins().reqMapInfo(map->id + (event.target == nextBtn ? 1 : -1), map->mode);
    }
    else if (const auto tapped = std::ranges::find(strongholds, event.target); tapped != strongholds.end())
    {
        openSlot(static_cast<int>(tapped - strongholds.begin()));
    }
}

/// Also the way out when the server has refused the map on which the player was last.
void ForceView::chooseCommon()
{
    if (!map || map->mode != ForceLogic::common)
    {
        showMode(ForceLogic::common);
        ForceLogic::ins().reqMapInfo(map ? map->id : 0, ForceLogic::common);
    }
}

void ForceView::chooseElite()
{
    if (map->mode == ForceLogic::elite)
    {
        return;
    }
    if (!map->isEliteOpen)
    {
        MsgBox::ins().showMsg(L("0152014"));
        return;
    }
    showMode(ForceLogic::elite);
    ForceLogic::ins().reqMapInfo(map->id, ForceLogic::elite);
}

void ForceView::openSlot(int slot)
{
    if (map->canBeOpened(slot))
    {
        ForceLogic::ins().reqLevelInfo(map->levels[slot].id);
    }
}
