#include "module/building/blackSmith/JewelView.h"

#include "Assets.h"
#include "conf/SoundConfig.h"
#include "config/WorkshopConfig.h"
#include "model/ItemInfo.h"
#include "module/building/blackSmith/BlackSmithLogic.h"
#include "module/item/ItemLogic.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/props/PropsView.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>

namespace
{

constexpr float headY = 262;
constexpr float textX = 165;
constexpr float ruleY = 436;
constexpr Point circlePlace{38, 476};
constexpr float transmuteY = 728;
constexpr float gemSize = 90;

/// The middles of the frames that are painted on the circle. The new gem lies in the last one.
constexpr std::array<Point, WorkshopConfig::gemsForNext + 1> places{
    {{98, 536}, {478, 536}, {98, 664}, {478, 664}, {288, 600}}};
constexpr int centre = WorkshopConfig::gemsForNext;

std::string pictureOf(int item)
{
    return "item" + std::to_string(item);
}

} // namespace

void JewelView::initUI()
{
    SmithPanel::initUI();
    isLocked = PlayerInfoLogic::ins().playerInfo.point < prestigeForGems;
    buildPanel("0106056");
    buildDetails();
    buildCircle();
    buildText({.text = L("0106057"),
               .area = {left, transmuteY + 71, contentWidth, 32},
               .size = 18,
               .color = parchment::label});
    row = &buildRow();
    row->setTouchable(!isLocked);
    row->addEventListener(UiEvent::change, this, &JewelView::choose);
    constexpr std::size_t fullRow = 4;
    std::vector<Place> places = takeGems();
    row->fill(std::move(places), !isLocked && gems.size() >= fullRow);
    showGem(0);
}

void JewelView::buildDetails()
{
    buildImage("comp_item_bg2", left, headY);
    picture = &addChild<Container>();
    picture->setPosition(left, headY);
    constexpr float textWidth = left + contentWidth - textX;
    nameText = &buildText({.area = {textX, headY - 4, textWidth, 34},
                           .size = 22,
                           .color = parchment::value,
                           .align = TextAlign::left,
                           .isOneLine = true,
                           .name = "gem_name"});
    countText = &buildText({.area = {left + 6, headY + 68, 86, 30},
                            .color = engine::white,
                            .align = TextAlign::right,
                            .isOneLine = true,
                            .name = "gem_count"});
    noteText = &buildText({.area = {textX, headY + 34, textWidth, 100},
                           .size = 18,
                           .align = TextAlign::topLeft,
                           .name = "gem_note"});
    buildImage("comp_hr_item", 24, ruleY, plusX - 34);
    plusBtn = &buildButton(
        {.picture = "comp_button_plus_green", .x = plusX, .y = ruleY - 20, .name = "button_gems"});
    plusBtn->setVisible(!isLocked);
}

void JewelView::buildCircle()
{
    buildImage(Assets::getTexture("GemSynthesis_bg"), circlePlace.x, circlePlace.y);
    lights = &addChild<Container>();
    circle = &addChild<Container>();
    transmuteBtn = &buildButton({.picture = "comp_button_blue_247_69",
                                 .caption = L("0106056"),
                                 .x = (static_cast<float>(stageW) - 247) / 2,
                                 .y = transmuteY,
                                 .isOrder = true,
                                 .name = "button_transmute"});
    transmuteBtn->setVisible(false);
}

void JewelView::addListeners()
{
    SmithPanel::addListeners();
    addListener(ServerEventType::GEMTRANSMUTE, this, &JewelView::onTransmuted);
    addListener(ItemLogic::ITEM_BACK, this, &JewelView::onItems);
}

std::vector<Place> JewelView::takeGems()
{
    gems = ItemLogic::ins().jewelArr;
    std::vector<Place> all;
    for (const ItemInfo* const gem : gems)
    {
        all.push_back({.picture = pictureOf(gem->itemID), .name = "gem_" + std::to_string(gem->itemID)});
    }
    return all;
}

void JewelView::showGem(int index)
{
    if (isLocked)
    {
        noteText->setText(L("0106048"));
        noteText->setColor(parchment::warning);
        return;
    }
    choose(index);
}

void JewelView::choose(int index)
{
    picture->disposeChildren();
    lights->disposeChildren();
    circle->disposeChildren();
    transmuteBtn->setVisible(false);
    const ItemInfo* const gem = index < static_cast<int>(gems.size()) ? gems[index] : nullptr;
    chosen = gem ? gem->itemID : 0;
    nameText->setText(gem ? gem->name : "");
    countText->setText(gem ? NumUtil::withCommas(gem->count) : "");
    noteText->setText(gem ? "Price:" + std::to_string(gem->price) + "\n" + gem->note
                          : std::string(BlackSmithLogic::noGems));
    if (!gem)
    {
        return;
    }
    buildImage({.picture = pictureOf(chosen), .x = 6, .y = 6, .parent = picture});
    buildImage({.picture = "comp_item_bg", .parent = picture});
    showCircle(*gem);
    row->choose(index);
}

void JewelView::showCircle(const ItemInfo& gem)
{
    const int shown = std::min(gem.count, WorkshopConfig::gemsForNext);
    for (int place = 0; place < shown; ++place)
    {
        addGem(gem.itemID, place);
    }
    if (shown < WorkshopConfig::gemsForNext)
    {
        return;
    }
    buildImage({.picture = Assets::getTexture("Gem_synthesis_success"),
                .x = circlePlace.x,
                .y = circlePlace.y,
                .parent = lights});
    if (WorkshopConfig::gemLevel(gem.itemID) < WorkshopConfig::topGemLevel)
    {
        addGem(gem.itemID + 1, centre);
        transmuteBtn->setVisible(true);
    }
}

void JewelView::addGem(int item, int place)
{
    const Point middle = places[place];
    buildImage({.picture = pictureOf(item),
                .x = middle.x - gemSize / 2,
                .y = middle.y - gemSize / 2,
                .parent = circle});
}

void JewelView::onTriggered(Event& event)
{
    if (event.target == plusBtn)
    {
        playTapSound();
        PropsView::ins().setListByType(PropsLogic::Type_jewel);
        PropsView::ins().show();
    }
    else if (event.target == transmuteBtn && chosen > 0)
    {
        playTapSound();
        sent = chosen;
        MessageSender::ins().GemTransmute(sent);
    }
}

/// The news of what was used up arrive before the show is over.
void JewelView::onItems()
{
    if (!isShowing)
    {
        showGem(row->update(takeGems(), !isLocked));
    }
}

void JewelView::onTransmuted(const Message& reply)
{
    if (reply.isSuccess() && !isShowing)
    {
        isShowing = true;
        isReloadDue = true;
        transmuteBtn->setVisible(false);
        row->setTouchable(false);
        playSound(SoundConfig::GEM_COMPOSE);
        gather();
        delayCall(0.45, [this] { turnLight(); });
    }
}

/// The four gems fly into the middle.
void JewelView::gather()
{
    constexpr float frameSize = 102;
    const Point target = places[centre];
    for (int place = 0; place <= centre; ++place)
    {
        addGlow(place);
        if (place == centre)
        {
            continue;
        }
        auto& flying = circle->addChild<Container>();
        flying.setPivot(frameSize / 2, frameSize / 2);
        flying.setPosition(places[place].x, places[place].y);
        flying.setAlpha(0.8F);
        buildImage({.picture = pictureOf(sent), .x = 6, .y = 6, .parent = &flying});
        buildImage({.picture = "comp_item_bg", .parent = &flying});
        engine::FrameClock::ins().tween(flying, 0.5).moveTo(target.x, target.y).fadeTo(0);
    }
}

void JewelView::addGlow(int place)
{
    constexpr float size = 120;
    buildImage({.picture = Assets::getTexture("jewels_bg"),
                .x = places[place].x - size / 2,
                .y = places[place].y - size / 2,
                .parent = lights});
}

void JewelView::turnLight()
{
    constexpr float size = 200;
    constexpr double seconds = 61 / 60.0; // So many frames, each turning it a little.
    constexpr float angle = 3.05F;
    Image& light = buildImage({.picture = Assets::getTexture("rotate_light"), .parent = lights});
    light.setPivot(size / 2, size / 2);
    light.setPosition(places[centre].x, places[centre].y);
    engine::FrameClock::ins().tween(light, seconds).rotateTo(angle).then(*this, [this] { endShow(); });
    if (const ItemInfo* const made = ItemLogic::ins().getItemInfo(sent + 1))
    {
        MsgTips::ins().showMsgTips(L("0106058") + made->name);
    }
}

void JewelView::endShow()
{
    isShowing = false;
    row->setTouchable(true);
    row->startOver();
    reload();
}

void JewelView::askStores()
{
    ItemLogic::ins().reqItemInfo();
}
