#include "module/force/ForceView.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "module/force/ForceBoard.h"
#include "module/force/ForceLogic.h"
#include "module/force/StrongholdInfo.h"
#include "module/msgBox/MsgBox.h"
#include "module/optioin/CookieLogic.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float headHeight = 87;
constexpr engine::Color mutedCaption = 0xBD9C81;

} // namespace

/// Begins with the map on which the player was last.
ForceView::ForceView(const FolderPictures& pictures)
    : assets(*pictures), wantedMap(CookieLogic::ins().forceMapId()),
      wantedMode(std::max<int>(CookieLogic::ins().forceElite(), ForceLogic::common))
{
    layerType = LayerType::SUB;
    keep(pictures);
}

void ForceView::initUI()
{
    View::initUI();
    const Rect below{0, headHeight, static_cast<float>(stageW), static_cast<float>(stageH) - headHeight};
    board = &addChild<ForceBoard>(assets, below);
    buildHead();
    buildPageArrows();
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
}

void ForceView::buildPageArrows()
{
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
    nextBtn->setX(static_cast<float>(stageW));
}

Button& ForceView::buildModeButton(std::string_view captionId, float x, const std::string& name)
{
    return buildButton({.up = assets.texture("stronghold_type_button"),
                        .caption = L(captionId),
                        .x = x,
                        .y = 18,
                        .name = name});
}

void ForceView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::FORCE_MAP_INFO, this, &ForceView::onMap);
    addListener(LogicEventType::FORCE_LEVEL_INFO, this, &ForceView::onLevel);
    addListener(LogicEventType::FORCE_ATTACK, this, &ForceView::askServer);
    addListener(LogicEventType::FORCE_RESET_TIMES, this, &ForceView::askServer);
    addListener(refusalOf(ProtocolCode::ForceMapInfo), this, &ForceView::onRefused);
}

void ForceView::askServer()
{
    ForceLogic::ins().reqMapInfo(wantedMap, wantedMode);
}

void ForceView::goTo(int mapId, int mode)
{
    wantedMap = mapId;
    wantedMode = mode;
    askServer();
}

/// The player stays where they are.
void ForceView::onRefused()
{
    if (map)
    {
        wantedMap = map->id;
        wantedMode = map->mode;
        showMode(map->mode);
    }
}

void ForceView::onMap(const Message& reply)
{
    map.emplace(reply);
    wantedMap = map->id;
    wantedMode = map->mode;
    CookieLogic::ins().setForceMapId(map->id);
    CookieLogic::ins().setForceElite(map->mode);
    showMap();
}

void ForceView::onLevel(const Message& reply)
{
    if (std::exchange(wantedLevel, 0) != 0) // A double tap has asked twice.
    {
        engine::make<StrongholdInfo>(reply)->show();
    }
}

void ForceView::showMap()
{
    showMode(map->mode);
    countText->setText(NumUtil::outOf(map->number(), ForceMap::mostMaps));
    title->setText(map->name);
    previousBtn->setVisible(map->hasPrevious());
    nextBtn->setVisible(map->hasNext());
    board->update(*map);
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
        goTo(map->id + (event.target == nextBtn ? 1 : -1), map->mode);
    }
    else if (const int slot = board->slotOf(event.target); slot >= 0)
    {
        openSlot(slot);
    }
}

/// Also the way out when the server has refused the map on which the player was last.
void ForceView::chooseCommon()
{
    if (!map || map->mode != ForceLogic::common)
    {
        showMode(ForceLogic::common);
        goTo(map ? map->id : 0, ForceLogic::common);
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
    goTo(map->id, ForceLogic::elite);
}

void ForceView::openSlot(int slot)
{
    if (map->canBeOpened(slot))
    {
        wantedLevel = map->levels[slot].id;
        ForceLogic::ins().reqLevelInfo(wantedLevel);
    }
}
