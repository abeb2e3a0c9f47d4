/*
 * Shows the guide's parting words in a speech panel with one button, and closes when that is
 * tapped.
 */
#include "module/guide/NewGuideTips.h"

#include "module/guide/GuideSpeech.h"

NewGuideTips::NewGuideTips()
{
    constexpr Point toTheScroll{290, -294};
    opening = noMovement;
    closing = {.away = toTheScroll, .scale = 0.2F, .alpha = 0.2F, .seconds = 0.3};
}

void NewGuideTips::initUI()
{
    PopupView::initUI();
    auto& speech = addChild<GuideSpeech>();
    speech.setY(500);
    speech.say(L("0132011") + "\n" + L("0132012") + "\n" + L("0132013"));
    // Its place counts from the panel, its parent: y 212 there is 712 in the popup.
    buildButton({.picture = "comp_button_blue_167_69",
                 .caption = L("0132010"),
                 .x = 370,
                 .y = 212,
                 .size = 26,
                 .name = "button_thanks",
                 .parent = &speech});
    moved = &speech;
}

void NewGuideTips::onTriggered(Event&)
{
    playTapSound();
    close();
}
