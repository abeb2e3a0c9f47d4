#include "module/furnace/FurnaceDetailsView.h"

#include "conf/LogicEventType.h"
#include "engine/texture/Bitmap.h"
#include "module/comp/Panels.h"
#include "module/comp/PopupConfirmView.h"
#include "module/comp/ProcessBar.h"
#include "module/furnace/FurnaceLogic.h"
#include "module/furnace/FurnacePage.h"
#include "module/furnace/FurnaceRules.h"
#include "module/furnace/FurnaceTroopView.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <limits>

namespace
{

constexpr float left = 48;
constexpr float textWidth = 480;
constexpr float storyY = FurnacePage::top + 20;
constexpr float barY = 546;
constexpr float barWidth = 410;
constexpr float attemptsY = 614;
constexpr float coolDownY = 696;
constexpr float attackY = 812;
constexpr float valueRight = 456; ///< Before the button that ends the cool-down.

/// Points down, at the end of the bar's filled part.
TexturePtr makeMarker()
{
    constexpr int width = 16;
    constexpr int height = 14;
    constexpr engine::AlphaColor halfWhite = 0x80FFFFFF;
    engine::Bitmap bitmap(width, height);
    for (int y = 0; y < height; ++y)
    {
        const int edge = y * width / (2 * height);
        for (int x = edge; x < width - edge; ++x)
        {
            bitmap.setPixel(x, y, halfWhite);
        }
    }
    return Texture::fromBitmap(std::move(bitmap));
}

} // namespace

void FurnaceDetailsView::initUI()
{
    View::initUI();
    addPagePanel(*this, FurnacePage::top, FurnacePage::bottom);
    buildStory();
    buildBar();
    buildAttempts();
    buildCoolDown();
    buildImage("comp_hr_item", 24, attackY - 26);
    attackBtn = &buildButton({.picture = "comp_button_blue_247_69",
                              .caption = L("0153023"),
                              .y = attackY,
                              .isUsable = false,
                              .name = "button_attack"});
    attackBtn->setX((static_cast<float>(stageW) - attackBtn->width()) / 2);
}

void FurnaceDetailsView::buildStory()
{
    buildText(
        {.text = L("0153018"), .area = {left, storyY, textWidth, 36}, .size = 24, .color = parchment::title});
    Image& picture = buildImage("Furnace", 0, storyY + 44);
    picture.setX((static_cast<float>(stageW) - picture.width()) / 2);
    buildText({.text = L("0153019") + "\n" + L("0153020"),
               .area = {left, storyY + 218, textWidth, 84},
               .align = TextAlign::topLeft});
    buildImage("comp_hr_item", 24, storyY + 308);
}

void FurnaceDetailsView::buildBar()
{
    bar = &addChild<ProcessBar>(barWidth);
    bar->setPosition((static_cast<float>(stageW) - barWidth) / 2, barY);
    marker = &buildImage(makeMarker(), 0, barY - 16);
    marker->setColor(parchment::title); // White would be lost on the parchment.
    layerText = &buildText(
        {.area = {0, barY - 48, 120, 30}, .size = 22, .color = parchment::value, .name = "text_layer"});
    showLayer(0);
    layerText->setText("0 / 0");
}

TextField& FurnaceDetailsView::buildLine(std::string_view labelId, float y, const std::string& name)
{
    buildText({.text = L(labelId),
               .area = {left, y, 200, 40},
               .size = 22,
               .color = parchment::label,
               .align = TextAlign::left});
    return buildText({.area = {left + 200, y, valueRight - left - 200, 40},
                      .size = 22,
                      .color = parchment::value,
                      .align = TextAlign::right,
                      .name = name});
}

void FurnaceDetailsView::buildAttempts()
{
    freeText = &buildLine("0153021", attemptsY, "text_free");
    freeText->setColor(parchment::gain);
    paidText = &buildText({.area = {left + 200, attemptsY + 36, valueRight - left - 200, 40},
                           .size = 22,
                           .color = parchment::warning,
                           .align = TextAlign::right,
                           .name = "text_paid"});
}

void FurnaceDetailsView::buildCoolDown()
{
    timeText = &buildLine("0153022", coolDownY, "text_time");
    coolBtn = &buildButton(
        {.picture = "comp_button_refresh", .x = valueRight + 10, .y = coolDownY - 10, .name = "button_cool"});
    coolBtn->setVisible(false);
}

void FurnaceDetailsView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::TIME_SECOND, this, &FurnaceDetailsView::onSecond);
    addListener(LogicEventType::FURNACE_INFO, this, &FurnaceDetailsView::onInfo);
    addListener(LogicEventType::FURNACE_RESET_CD, this, &FurnaceDetailsView::askServer);
    addListener(LogicEventType::FURNACE_ATTACK, this, &FurnaceDetailsView::askServer);
}

void FurnaceDetailsView::askServer()
{
    FurnaceLogic::ins().reqFurnaceInfo();
}

void FurnaceDetailsView::onInfo(const Message& reply)
{
    const int layer = reply.getInt("layer");
    showLayer(layer);
    showAttempts(layer, std::max(reply.getInt("leftTimes"), 0));
    heat = Heat{.since = reply.getInt("lastTime"), .seconds = FurnaceRules::coolDown(layer)};
}

void FurnaceDetailsView::showLayer(int layer)
{
    constexpr float roundEnd = 33;
    bar->setRatio(static_cast<double>(layer) / FurnaceRules::topLayer);
    layerText->setText(NumUtil::outOf(layer, FurnaceRules::topLayer));
    const float x = bar->x() + roundEnd + (barWidth - ProcessBar::BASE_L) * static_cast<float>(bar->ratio());
    layerText->setX(x - layerText->width() / 2);
    marker->setX(x - marker->width() / 2);
}

void FurnaceDetailsView::showAttempts(int layer, int left)
{
    const FurnaceRules::Attempts most = FurnaceRules::attempts(layer);
    const int freeLeft = std::max(left - most.paid, 0);
    freeText->setText(NumUtil::outOf(freeLeft, most.free) + L("0153024"));
    paidText->setText(NumUtil::outOf(left - freeLeft, most.paid) + L("0153025"));
}

/// Right after an attack the server's moment can lie ahead of the game's clock.
void FurnaceDetailsView::onSecond(std::uint32_t now)
{
    if (!heat)
    {
        return;
    }
    secondsLeft = std::clamp<std::int64_t>(heat->seconds - (std::int64_t(now) - heat->since), 0,
                                           std::numeric_limits<int>::max());
    timeText->setText(NumUtil::clockTime(static_cast<int>(secondsLeft)));
    coolBtn->setVisible(secondsLeft > 0);
    setUsable(*attackBtn, secondsLeft == 0);
}

void FurnaceDetailsView::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == coolBtn)
    {
        askToCoolDown();
    }
    else if (event.target == attackBtn)
    {
        engine::make<FurnaceTroopView>()->show();
    }
}

void FurnaceDetailsView::askToCoolDown()
{
    const auto question = engine::make<PopupConfirmView>(L("0153026", FurnaceRules::price(secondsLeft)));
    question->addEventListener(CommonEventType::OK, this, &FurnaceDetailsView::onCoolDownWanted);
    question->show();
}

void FurnaceDetailsView::onCoolDownWanted()
{
    FurnaceLogic::ins().reqResetCD();
}
