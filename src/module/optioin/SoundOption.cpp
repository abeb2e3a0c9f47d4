/*
 * Shows a pair of radio buttons for the music and another for the effects. The page keeps no
 * setting of its own: initData() reads both from SoundManageLogic, and a new choice goes out as an
 * event to mute or unmute.
 */
#include "module/optioin/SoundOption.h"

#include "conf/SoundEventType.h"
#include "core/view/TouchBlocker.h"
#include "module/comp/Panels.h"
#include "module/comp/SelectButton.h"
#include "module/comp/SelectGroup.h"
#include "module/sound/SoundManageLogic.h"

namespace
{

constexpr int off = 1; ///< The second choice of each pair.

} // namespace

void SoundOption::initUI()
{
    OptionBase::initUI();
    backBtn = &buildReturn();
    constexpr float height = 660;
    const float top = buildFrame(L("0156004"), height).y();
    // The frame's height is named above because the sketch is placed from its lower edge: 85 + 660
    // - 24 = 721.
    addSketch(*this, top + height - 24, Sketch::bridge);
    music = &buildSwitch("0156009", "music", top + 80);
    music->addEventListener(UiEvent::change, this, &SoundOption::onMusicChosen);
    effects = &buildSwitch("0156010", "effects", top + 160);
    effects->addEventListener(UiEvent::change, this, &SoundOption::onEffectsChosen);
}

SelectGroup& SoundOption::buildSwitch(std::string_view labelId, const std::string& name, float y)
{
    buildText({.text = L(labelId), .area = {50, y, 190, 50}, .size = 22, .align = TextAlign::left});
    buildText({.text = L("0156011"), .area = {250, y, 60, 50}});
    buildText({.text = L("0156012"), .area = {390, y, 60, 50}});
    buildImage("sub_list_item_hr", 38, y + 62);

    // The name joins the pair and the choice, as in "music_on" and "effects_off".
    const auto buildRadio = [&](float x, std::string_view choice) -> SelectButton&
    {
        constexpr float wordWidth = 65;
        SelectButton& radio = buildSelectButton({.up = "comp_button_radio_up",
                                                 .down = "comp_button_radio_green_down",
                                                 .x = x,
                                                 .y = y + 7,
                                                 .name = name + std::string(choice)});
        // Reaches from 65 left of the button to 50 right of its left edge. For the button at 315
        // that is 250 to 365, which covers the word at 250; for the one at 455 it is 390 to 505.
        radio.addChild<TouchBlocker>(wordWidth + 50, 62.F).setPosition(-wordWidth, -13); // Its word, too.
        return radio;
    };
    SelectButton& onRadio = buildRadio(315, "_on");
    SelectButton& offRadio = buildRadio(455, "_off");
    // The order gives the choices their numbers: 0 is on, 1 is off. The constant off and both
    // handlers rely on it.
    return addChild<SelectGroup>(SelectGroup::Tabs{onRadio, offRadio});
}

void SoundOption::initData()
{
    const SoundManageLogic& sounds = SoundManageLogic::ins();
    // Set without announcing it, so that showing the stored setting doesn't send it out again as a
    // change.
    music->setIndex(sounds.muteLoop() ? off : 0, Announce::no);
    effects->setIndex(sounds.muteAcyclic() ? off : 0, Announce::no);
}

void SoundOption::onMusicChosen(int choice)
{
    sendEvent(choice == off ? SoundEventType::MUTE_LOOP : SoundEventType::UNMUTE_LOOP);
}

void SoundOption::onEffectsChosen(int choice)
{
    sendEvent(choice == off ? SoundEventType::MUTE_ACYCLIC : SoundEventType::UNMUTE_ACYCLIC);
}

void SoundOption::onTriggered(Event& event)
{
    // The radio buttons answer through the change events of their groups, so other taps are left
    // to travel on.
    if (event.target == backBtn)
    {
        event.stop();
        open(OptionPage::menu);
    }
}
