#include "module/roulette/RouletteView.h"

#include "Assets.h"
#include "conf/LogicEventType.h"
#include "config/ItemDefine.h"
#include "module/activity/award/AwardLogic.h"
#include "module/comp/Scale9Image.h"
#include "module/item/ItemLogic.h"
#include "module/props/BuyItemBox.h"
#include "module/roulette/RouletteItemIcon.h"
#include "module/roulette/RouletteLogic.h"
#include "net/protocol/Message.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace
{

constexpr std::size_t slotCount = 20;
constexpr int columns = 5;
constexpr int rows = 7;

// Inside the ring.
constexpr float innerLeft = 106;
constexpr float innerWidth = 270;
constexpr float hitTop = 236;
constexpr float hitSize = 102;

} // namespace

RouletteView::RouletteView()
{
    bgH = 760;
    opening = {.seconds = 0.5, .easing = Easing::easeOutBack};
    closing = {.seconds = 0.5, .easing = Easing::easeInBack};
}

void RouletteView::initUI()
{
    RibbonPopup::initUI();
    buildRibbon(L("0154000"), -30, 25);

    const TexturePtr ground = Assets::getTexture("rouletee_bg");
    ring = &addChild<Container>();
    ring->setPosition(bg->x() + (bg->width() - 482) / 2, bg->y() + 62);
    buildImage({.picture = ground, .parent = ring});
    tileLayer = &ring->addChild<Container>();
    runner = &buildImage({.picture = "BUFF0009", .width = 114, .height = 114, .parent = ring});
    moveRunner(0);
    buildDraw();
}

void RouletteView::buildDraw()
{
    hitText = &buildText(
        {.area = {innerLeft, 112, innerWidth, 110}, .size = 26, .color = parchment::warning, .parent = ring});
    hitPlace = &ring->addChild<Container>();
    hitPlace->setPosition(innerLeft + innerWidth / 2, hitTop + hitSize / 2);
    showPlaceholder();
    startBtn = &buildButton({.picture = "comp_button_blue_167_69",
                             .caption = L("0154001"),
                             .x = innerLeft + (innerWidth - 167) / 2,
                             .y = 386,
                             .name = "button_start",
                             .parent = ring});
    cardText = &buildText({.area = {innerLeft, 464, innerWidth, 36}, .parent = ring});
    sparkle = &ring->addChild<MovieClip>(asset ? asset->textures("BUFF0") : std::vector<TexturePtr>());
    sparkle->setTouchable(false);
    sparkle->setLooping(false);
    sparkle->setVisible(false);
    sparkle->setPosition(innerLeft + (innerWidth - sparkle->width()) / 2,
                         hitTop + (hitSize - sparkle->height()) / 2);
    sparkle->addEventListener(UiEvent::complete, this, &RouletteView::pulse);
}

void RouletteView::showPlaceholder()
{
    hitPlace->disposeChildren();
    hitPlace->setScale(1);
    buildImage({.picture = "item203", .x = -45, .y = -45, .parent = hitPlace}).setAlpha(0.3F);
    buildImage({.picture = "comp_item_bg", .x = -hitSize / 2, .y = -hitSize / 2, .parent = hitPlace});
}

void RouletteView::addListeners()
{
    RibbonPopup::addListeners();
    addListener(LogicEventType::ROULETTE_INFO, this, &RouletteView::onPrizes);
    addListener(LogicEventType::ROULETTE_RESULT, this, &RouletteView::onDrawn);
    addListener(LogicEventType::ITEM_DATA, this, &RouletteView::showCards);
}

void RouletteView::removeListeners()
{
    RibbonPopup::removeListeners();
    spin.stop();
}

void RouletteView::initData()
{
    showCards();
}

void RouletteView::askServer()
{
    RouletteLogic::ins().reqRouletteInfo();
}

void RouletteView::showCards()
{
    cardText->setText(L("0154002") +
                      std::to_string(ItemLogic::ins().getUserItemCount(ItemDefine::LuckyCard)));
}

/// Clockwise from the corner at the upper left.
Point RouletteView::placeOf(int slot)
{
    constexpr int right = columns - 1;
    constexpr int bottom = rows - 1;
    const int column = slot <= right                ? slot
                       : slot <= right + bottom     ? right
                       : slot <= 2 * right + bottom ? 2 * right + bottom - slot
                                                    : 0;
    const int row = slot <= right                ? 0
                    : slot <= right + bottom     ? slot - right
                    : slot <= 2 * right + bottom ? bottom
                                                 : 2 * (right + bottom) - slot;
    constexpr Point pitch{100, 97};
    return {1 + pitch.x * static_cast<float>(column), 1 + pitch.y * static_cast<float>(row)};
}

void RouletteView::moveRunner(int slot)
{
    constexpr float margin = 17;
    const Point place = placeOf(slot);
    runner->setPosition(place.x - margin, place.y - margin);
}

void RouletteView::onPrizes(const Message& reply)
{
    prizes = reply.getList("items");
    prizes.resize(std::min(prizes.size(), slotCount)); // The ring has no room for more.
    tileLayer->disposeChildren();
    for (int slot = 0; const Record& prize : prizes)
    {
        const Point place = placeOf(slot++);
        tileLayer->addChild<RouletteItemIcon>(AwardLogic::describe(prize)).setPosition(place.x, place.y);
    }
    tileLayer->flatten();
    spin.setCount(static_cast<int>(prizes.size()));
}

void RouletteView::onTriggered(Event& event)
{
    if (event.target != startBtn)
    {
        RibbonPopup::onTriggered(event);
        return;
    }
    playTapSound();
    if (prizes.empty())
    {
        askServer(); // Nobody would see what a card has won.
        return;
    }
    if (ItemLogic::ins().getUserItemCount(ItemDefine::LuckyCard) < 1)
    {
        BuyItemBox::ins().showBuyItem(ItemDefine::LuckyCard);
        return;
    }
    RouletteLogic::ins().reqRouletteResult();
}

/// The ids alone tell which prize it is.
void RouletteView::onDrawn(const Message& reply)
{
    const int id = reply.getInt("id");
    const auto prize =
        std::ranges::find_if(prizes, [id](const Record& each) { return each.getInt("id") == id; });
    if (prize == prizes.end())
    {
        return;
    }
    setUsable(*startBtn, false);
    hit = AwardLogic::describe(*prize);
    hit.description = reply.getText("info");
    engine::FrameClock::ins().removeTweens(*sparkle);
    hitText->setAlpha(0);
    showPlaceholder();
    sparkle->setVisible(false);
    runner->setAlpha(1);
    spin.startByResultIndex(static_cast<int>(prize - prizes.begin()));
}

void RouletteView::showHit()
{
    constexpr double seconds = 1;
    constexpr float rise = 50;
    constexpr float textTop = 112;
    hitPlace->disposeChildren();
    auto& tile = hitPlace->addChild<RouletteItemIcon>(hit);
    tile.setPosition(-RouletteItemIcon::iconW / 2, -RouletteItemIcon::iconW / 2);
    hitPlace->setScale(0.001F);
    auto& clock = engine::FrameClock::ins();
    clock.tween(*hitPlace, seconds, Easing::easeOutElastic).scaleTo(hitSize / RouletteItemIcon::iconW);

    hitText->setText(hit.description);
    hitText->setY(textTop + rise);
    clock.tween(*hitText, seconds, Easing::easeOutElastic)
        .moveToY(textTop)
        .fadeTo(1)
        .then(*this, [this] { celebrate(); });
}

void RouletteView::celebrate()
{
    setUsable(*startBtn, true);
    sparkle->setVisible(true);
    sparkle->setAlpha(1);
    sparkle->stop();
    sparkle->play();
}

/// The last sparkle stays, and both it and the runner breathe.
void RouletteView::pulse()
{
    constexpr int brightFrame = 8;
    constexpr double breathSeconds = 0.63;
    sparkle->pause();
    sparkle->setCurrentFrame(brightFrame);
    engine::FrameClock::ins()
        .tween(*sparkle, breathSeconds)
        .change(0, 2 * std::numbers::pi_v<float>,
                [this](float angle)
                {
                    const float alpha = std::min(1 + std::cos(angle) / 2, 1.0F);
                    sparkle->setAlpha(alpha);
                    runner->setAlpha(alpha);
                })
        .repeat(0);
}
