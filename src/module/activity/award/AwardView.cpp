#include "module/activity/award/AwardView.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "engine/platform/MainLoop.h"
#include "module/activity/award/AwardItemIcon.h"
#include "module/activity/award/Celebration.h"
#include "module/comp/Panels.h"
#include "module/comp/SoleTouch.h"

#include <cmath>
#include <utility>

namespace
{

constexpr double slideSeconds = 0.5;
constexpr std::size_t longestRow = 3; // More tiles stand in two rows.

constexpr engine::Color titleColor = 0xFCF975;
constexpr engine::Color textColor = 0x856336;

/// A light that pulses: how fast, how far ahead of the others, and how bright at least.
struct Sparkle
{
    const char* picture;
    Point center;
    double speed; ///< Radians a millisecond.
    int aheadMilliseconds;
    float alpha;
};

constexpr std::array sparkleTable{
    Sparkle{"award_lightPoint_white", {128, 93}, 0.007, 0, 0.5F},
    Sparkle{"award_lightPoint_yellow", {483, 69}, 0.005, 250, 0.6F},
    Sparkle{"award_lightPoint_yellow", {113, 872}, 0.005, 500, 0.6F},
    Sparkle{"award_lightPoint_white", {130, 833}, 0.006, 750, 0.5F},
};

} // namespace

AwardView::AwardView(AwardDataPtr award) : payload(std::move(award))
{
    const Point below{0, static_cast<float>(stageH)};
    opening = {.away = below, .scale = 1, .seconds = slideSeconds, .easing = Easing::easeOut};
    closing = {.away = below, .scale = 1, .seconds = slideSeconds, .easing = Easing::easeIn};
}

void AwardView::initUI()
{
    View::initUI();
    buildLights();
    buildPanel();
    buildTexts();
}

void AwardView::buildLights()
{
    buildImage(Assets::getTexture("award_bg"), 0, 0, static_cast<float>(stageW), static_cast<float>(stageH))
        .setTouchable(true);

    ray = &buildCentered("award_rotate_light", {static_cast<float>(stageW) / 2, 300});
    for (std::size_t index = 0; index < sparkleTable.size(); ++index)
    {
        sparkles[index] = &buildCentered(sparkleTable[index].picture, sparkleTable[index].center);
    }

    turnForEver(*ray).onUpdate(*this, [this] { twinkle(); });
}

Image& AwardView::buildCentered(std::string_view picture, Point center)
{
    Image& image = buildImage(Assets::getTexture(picture), center.x, center.y);
    image.setPivot(image.width() / 2, image.height() / 2);
    return image;
}

void AwardView::buildPanel()
{
    constexpr float width = 528;
    constexpr float height = 500;
    panel = {(static_cast<float>(stageW) - width) / 2, (static_cast<float>(stageH) - height) / 2 + 20, width,
             height};

    const auto frame = makeDialogPanel(panel.width, panel.height);
    frame->setPosition(panel.x, panel.y);
    frame->setTouchable(false);
    addChild(frame);

    Button& button = buildButton({.picture = "comp_button_blue_167_69",
                                  .caption = payload->btnStr.empty() ? L("0114101") : payload->btnStr,
                                  .y = panel.bottom() - 150,
                                  .name = "button_award_ok"});
    button.setX((static_cast<float>(stageW) - button.width()) / 2);
}

void AwardView::buildTexts()
{
    const auto width = static_cast<float>(stageW);
    Image& plate = buildImage("sub_buy_bg", 0, panel.y - 50);
    plate.setX((width - plate.width()) / 2);

    const TextField& title = buildTitle({.text = payload->title.empty() ? L("0114112") : payload->title,
                                         .area = {(width - 336) / 2, plate.y() + 10, 336, 60},
                                         .size = 28,
                                         .color = titleColor});
    caption = &buildText({.text = L("0114113"), .area = {0, title.y() + 92, 1, 1}, .color = textColor});
    caption->setX((width - caption->width()) / 2);
    tipLine = &buildText({.text = payload->tip,
                          .area = {panel.x + 50, panel.bottom() - 80, panel.width - 100, 50},
                          .size = 16,
                          .color = textColor,
                          .align = TextAlign::topLeft});
}

void AwardView::onOpened()
{
    for (const ItemVO& item : payload->items)
    {
        auto& tile = addChild<AwardItemIcon>(item);
        tile.setPivot(std::floor(tile.width() / 2), std::floor(tile.height() / 2));
        tiles.push_back(&tile);
    }
    flyToPlaces({tiles.begin(), tiles.end()}, caption->y(), longestRow);
    addEventListener(UiEvent::touch, this, &AwardView::onTouch);
}

void AwardView::twinkle()
{
    const auto now = engine::MainLoop::ins().milliseconds();
    for (std::size_t index = 0; index < sparkles.size(); ++index)
    {
        const Sparkle& sparkle = sparkleTable[index];
        const auto pulse = static_cast<float>(
            std::cos(sparkle.speed * static_cast<double>(now + sparkle.aheadMilliseconds)));
        sparkles[index]->setScale(1.1F + 0.1F * pulse);
        sparkles[index]->setAlpha(sparkle.alpha + 0.2F * pulse);
    }
}

void AwardView::onTouch(const TouchEvent& event)
{
    if (!soleTouch(event, TouchPhase::began))
    {
        return;
    }
    std::string tip = payload->tip;
    for (const AwardItemIcon* tile : tiles)
    {
        if (event.on(*tile))
        {
            tip = tile->data.description;
        }
    }
    tipLine->setText(std::move(tip));
}

void AwardView::onTriggered(Event&)
{
    sendEvent(PlugEventType::CLOSE_POPUP, payload);
    close();
}
