/*
 * Builds the common part of the dialogs that send troops and passes their events on. initUI
 * creates the title, the troop list and the hero field that the other methods read or change, so
 * these need it to have run. A tap on the start button leads to onStart of the derived class,
 * which can ask heroId, soldiers and hasSoldiers for the player's choice; a lost order leads to
 * onOrderLost.
 */
#include "module/fight/SendTroopsView.h"

#include "module/comp/Scale9Image.h"
#include "module/hero/HeroField.h"
#include "module/hero/HeroLogic.h"
#include "module/map/field/mission/TroopList.h"
#include "module/msgBox/MsgBox.h"
#include "net/RequestEvents.h"

#include <utility>

namespace
{

constexpr float margin = 24;
constexpr float heroY = 90;
constexpr float listY = 142;

} // namespace

SendTroopsView::SendTroopsView(Texts words, std::vector<int> orders)
    : texts(std::move(words)), orderCodes(std::move(orders))
{
    constexpr double seconds = 0.5;
    // Must be set before initUI, which derives the height of the list and the place of the button
    // from it.
    bgH = static_cast<float>(stageH) - 60;
    opening = {.seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.seconds = seconds, .easing = Easing::easeInBack};
}

void SendTroopsView::initUI()
{
    PopupFrameView::initUI();
    titleText = &buildHead(texts.title);
    buildText({.text = texts.hero,
               .area = {bg->x() + margin, bg->y() + heroY, 130, 44},
               .size = 22,
               .color = parchment::label,
               .align = TextAlign::left});

    troops =
        &addChild<TroopList>(fightingKinds, "home_button_recruit_up", bgH - listY - TroopList::footHeight);
    troops->setPosition(bg->x(), bg->y() + listY);
    startBtn = &buildButton({.picture = "comp_button_blue_153_69",
                             .caption = texts.start,
                             .y = bg->y() + bgH - 108,
                             .name = "button_start"});
    // The button's width is known only once it is built, so it is aligned to the right afterwards.
    startBtn->setX(bg->x() + bg->width() - margin - startBtn->width());

    hero = &addChild<HeroField>(texts.nobody, HeroLogic::ins().getCurrentCityHeros());
    hero->setPosition(bg->x() + bg->width() - margin - HeroField::width, bg->y() + heroY);
}

void SendTroopsView::addListeners()
{
    PopupFrameView::addListeners();
    for (const int order : orderCodes)
    {
        addListener(lossOf(order), this, &SendTroopsView::onOrderLost);
    }
}

void SendTroopsView::onTriggered(Event& event)
{
    // The start button is handled here alone; other taps go on to the frame.
    if (event.target == startBtn)
    {
        playTapSound();
        onStart();
        return;
    }
    PopupFrameView::onTriggered(event);
}

void SendTroopsView::setTitle(const std::string& text)
{
    titleText->setText(text);
}

void SendTroopsView::countTroops()
{
    troops->update();
}

int SendTroopsView::heroId() const
{
    return hero->heroId();
}

std::vector<int> SendTroopsView::soldiers() const
{
    return troops->soldiers();
}

bool SendTroopsView::hasSoldiers(int most) const
{
    const std::int64_t total = troops->total();
    if (total < 1)
    {
        MsgBox::ins().showMsg(L("0152015"));
        return false;
    }
    // The limit itself is still allowed: with 500, a total of 500 passes and 501 is refused. With
    // 0 the check is skipped.
    if (most > 0 && total > most)
    {
        MsgBox::ins().showMsg(L("0153001", most));
        return false;
    }
    return true;
}
