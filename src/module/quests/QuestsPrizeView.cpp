/*
 * Shows the prizes of one quest at a time and queues the rest. showMsg() adds to the queue,
 * showNext() builds a fresh panel from its front and opens the view, onOpened() lets the tiles and
 * the button appear, and onClosed() goes on with the next. Leaving the stage empties both the
 * panel and the queue.
 */
#include "module/quests/QuestsPrizeView.h"

#include "conf/PlugEventType.h"
#include "module/activity/award/Celebration.h"
#include "module/comp/Panels.h"
#include "module/quests/PrizeBox.h"
#include "module/quests/QuestAwards.h"

#include <utility>

namespace
{

constexpr std::size_t longestRow = 4; // More tiles stand in two rows.
constexpr float tileScale = 0.9F;
constexpr float headY = 220;

void centerAcross(DisplayObject& object)
{
    object.setX((static_cast<float>(View::stageW) - object.width()) / 2);
}

} // namespace

QuestsPrizeView::QuestsPrizeView()
{
    const Point below{0, static_cast<float>(stageH)};
    opening = {.away = below, .scale = 1, .alpha = 0.3F, .seconds = 0.5};
    closing = {.away = below, .scale = 1, .alpha = 1, .seconds = 0.3};
}

void QuestsPrizeView::initUI()
{
    constexpr float lightSize = 600;
    PopupView::initUI();
    addVeil(*this).setAlpha(0.7F);
    light = &buildImage("rotate_light", static_cast<float>(stageW) / 2, 300);
    // The pivot is half the picture's own size, so it is read before setSize() changes width and
    // height.
    light->setPivot(light->width() / 2, light->height() / 2);
    light->setSize(lightSize, lightSize);
    panel = &addChild<Container>();
}

void QuestsPrizeView::initData()
{
    light->setRotation(0);
    turnForEver(*light);
}

// The light turns without end, so its tween has to be removed explicitly; initData() starts it
// anew.
void QuestsPrizeView::removeListeners()
{
    PopupView::removeListeners();
    engine::FrameClock::ins().removeTweens(*light);
}

void QuestsPrizeView::showMsg(const std::vector<int>& prize)
{
    waiting.push_back(prize);
    if (!isOnStage())
    {
        showNext();
    }
}

// The queue must not be empty here; both callers see to that.
void QuestsPrizeView::showNext()
{
    buildPanel();
    const std::vector<int> prize = std::move(waiting.front());
    waiting.pop_front();
    for (const QuestAward& award : awardsToShow(prize))
    {
        auto& tile = panel->addChild<PrizeBox>(PrizeData{pictureOf(award), award.count});
        tile.setScale(tileScale);
        tile.setVisible(false);
        prizeArr.push_back(&tile);
    }
    show();
}

void QuestsPrizeView::buildPanel()
{
    constexpr float width = 528;
    constexpr float height = 450;
    constexpr engine::Color titleColor = 0xFCF975;

    const auto frame = makeDialogPanel(width, height);
    frame->setPosition(0, headY + 70);
    frame->setTouchable(false);
    centerAcross(*frame);
    panel->addChild(frame);

    centerAcross(buildImage({.picture = "sub_buy_bg", .y = headY, .parent = panel}));
    centerAcross(buildTitle({.text = L("0112020"),
                             .area = {0, headY + 10, 336, 60},
                             .size = 28,
                             .color = titleColor,
                             .parent = panel}));
    caption = &buildText(
        {.text = L("0112021"), .area = {0, headY + 102, 1, 1}, .color = parchment::text, .parent = panel});
    centerAcross(*caption);

    okBtn = &buildButton({.picture = "comp_button_blue_167_69",
                          .caption = L("0112019"),
                          .name = "button_award_ok",
                          .parent = panel});
    centerAcross(*okBtn);
    okBtn->setVisible(false);
}

void QuestsPrizeView::onOpened()
{
    constexpr std::size_t few = 3;
    for (DisplayObject* const tile : prizeArr)
    {
        tile->setVisible(true);
    }
    flyToPlaces(prizeArr, caption->y(), longestRow);
    // Three tiles leave the button at 590, a fourth moves it to 620.
    okBtn->setY(prizeArr.size() > few ? 620 : 590);
    okBtn->setVisible(true);
}

void QuestsPrizeView::onTriggered(Event&)
{
    playTapSound();
    close();
}

/// Also when the player leaves the game and nobody closes it. Then nobody sees the others, either.
void QuestsPrizeView::onRemoveFromStage()
{
    SingleView::onRemoveFromStage();
    panel->disposeChildren();
    // These are plain pointers to the panel's children, so they have to go along with them.
    prizeArr.clear();
    waiting.clear();
}

void QuestsPrizeView::onClosed()
{
    // If the base class takes the view off the stage, onRemoveFromStage() clears the queue, so the
    // waiting prizes are set aside and put back afterwards.
    auto others = std::move(waiting);
    SingleView::onClosed();
    waiting = std::move(others);
    sendEvent(PlugEventType::CLOSE_PRIZEVIEW);
    // A listener of the event may have called showMsg(), which has then already opened the view;
    // the rest waits for its closing.
    if (!waiting.empty() && !isOnStage())
    {
        showNext();
    }
}
