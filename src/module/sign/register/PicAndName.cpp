/*
 * Runs two stages on one screen: first sex and portrait, then the name. isNaming tells which stage
 * is on, and the create button either moves on to the name or sends it for checking. The sex row
 * and the name row slide in and out in opposite directions, while the preview of the chosen
 * portrait stays above them. Once PicAndNameLogic reports the name as accepted, the screen leaves
 * the stage and hands sex, portrait and name on to the choice of a nation.
 */
#include "module/sign/register/PicAndName.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "config/NameLib.h"
#include "core/view/Clips.h"
#include "module/comp/TextInput.h"
#include "module/sign/register/NewLordChoice.h"
#include "module/sign/register/PicAndNameLogic.h"
#include "utils/TextUtil.h"

#include <cctype>
#include <cmath>
#include <numbers>

namespace
{

constexpr double slideSeconds = 0.3;
constexpr float rowY = 500;
constexpr float belowStage = 970;
constexpr int portraitCount = 5;
constexpr float portraitScale = 0.46F;
constexpr float previewY = 130;

// Pictures are numbered from 1, the index from 0: sex 0 with index 2 gives "reg_pic_m3".
std::string pictureOf(int sex, int index)
{
    return (sex == 0 ? "reg_pic_m" : "reg_pic_f") + std::to_string(index + 1);
}

} // namespace

void PicAndName::initUI()
{
    View::initUI();
    buildGround("reg_bg1");
    preview = &addChild<Container>();
    preview->setVisible(false);
    MovieClip& glow = addClip(*preview, "RegMC", 5, {90, 0}, 2);
    previewPicture = &buildImage({.x = 168, .parent = preview});
    glow.setY(previewPicture->y() - 20);

    portraits = &addChild<Container>();
    buildSexChoice();
    buildNameRow();
    buildPortraits();
    createBtn = &buildCreateButton(L("0119019"), -52);
    backBtn = &buildButton({.picture = "comp_button_back", .x = 10, .y = 10, .name = "button_back"});
    backBtn->setVisible(false);
}

void PicAndName::buildSexChoice()
{
    sexChoice = &addChild<Container>();
    sexChoice->setY(rowY);
    for (int sex = 0; sex < 2; ++sex)
    {
        const float x = sex == 0 ? 130 : 330;
        radioMarks[static_cast<std::size_t>(sex)] =
            &buildImage({.picture = "comp_button_radio_up", .x = x, .parent = sexChoice});
        TextField& caption = buildText({.text = L(sex == 0 ? "0119020" : "0119021"),
                                        .area = {x + 44, 0, 90, 36},
                                        .color = engine::white,
                                        .align = TextAlign::left,
                                        .name = sex == 0 ? "male" : "female",
                                        .parent = sexChoice});
        // onTouch goes by the touch target, so caption and mark must both accept touches to count
        // as part of the row.
        caption.setTouchable(true);
        radioMarks[static_cast<std::size_t>(sex)]->setTouchable(true);
    }
    // _sexIndex is already 0, so this only sets the marks. The portraits are built later by
    // initUI.
    chooseSex(0);
}

void PicAndName::buildNameRow()
{
    nameRow = &addChild<Container>();
    nameRow->setY(belowStage);
    Image& frame = buildImage({.picture = "reg_input_name", .x = 80, .y = 56, .parent = nameRow});
    frame.setRotation(-std::numbers::pi_v<float> / 2);
    TextInput& entry = buildInput(
        {.size = 25, .color = parchment::text, .maxChars = 14, .hAlign = engine::HorizontalAlign::left},
        {.area = {100, 6, 290, 44}, .name = "input_name", .parent = nameRow});
    nameEntry = &entry;
    entry.setText(NameLib::getName());
    dice = &buildButton(
        {.up = "Dice_off", .down = "Dice_on", .x = 424, .y = -4, .name = "dice", .parent = nameRow});
}

/// They fly up from below into a shallow arc.
void PicAndName::buildPortraits()
{
    // Runs again when the sex changes, so the portraits of the other sex must go first. This also
    // keeps child positions equal to portrait indices, which onTriggered relies on.
    portraits->disposeChildren();
    for (int index = 0; index < portraitCount; ++index)
    {
        Button& button = buildButton({.up = pictureOf(_sexIndex, index),
                                      .y = belowStage,
                                      .name = "portrait_" + std::to_string(index),
                                      .parent = portraits});
        button.setScale(portraitScale);
        // Runs from -2 to 2. The middles lie 100 apart, and the heights are 608, 632, 640, 632 and
        // 608, so the middle portrait sits lowest.
        const float fromMiddle = static_cast<float>(index) - 2;
        button.setX(static_cast<float>(stageW) / 2 + fromMiddle * 100 - button.width() / 2);
        engine::FrameClock::ins()
            .tween(button, 0.5, Easing::easeOut)
            .moveToY(640 - 8 * fromMiddle * fromMiddle);
    }
}

void PicAndName::addListeners()
{
    NewLordScreen::addListeners();
    addListener(LogicEventType::PLAYER_CHECK_NAME, this, &PicAndName::onNameChecked);
    addEventListener(UiEvent::touch, this, &PicAndName::onTouch);
}

void PicAndName::onTouch(const TouchEvent& event)
{
    const Touch& touch = event.touches.front();
    if (touch.phase != TouchPhase::ended)
    {
        return;
    }
    if (touch.target && touch.target->isInside(*sexChoice))
    {
        // The position is taken within the row, where the first caption ends at 264 and the second
        // mark begins at 330; 300 lies between them.
        chooseSex(touch.positionIn(*sexChoice).x < 300 ? 0 : 1);
    }
    if (closesOnTouch)
    {
        hidePreview();
    }
}

void PicAndName::chooseSex(int sex)
{
    // Compared before _sexIndex is overwritten. Tapping the sex already chosen thus leaves the
    // portraits alone instead of making them fly in again.
    const bool isChange = sex != _sexIndex;
    _sexIndex = sex;
    for (int each = 0; each < 2; ++each)
    {
        radioMarks[static_cast<std::size_t>(each)]->setTexture(
            Picture(each == sex ? "comp_button_radio_green_down" : "comp_button_radio_up"));
    }
    if (isChange)
    {
        buildPortraits();
    }
}

void PicAndName::choosePortrait(int index)
{
    _index = index;
    showPreview();
    portraits->setAlpha(0.5F);
    portraits->setTouchable(false);
    // Waits a moment so that the tap that chose the portrait does not also close its preview in
    // onTouch.
    delayCall(0.1, [this] { closesOnTouch = true; });
}

void PicAndName::showPreview()
{
    previewPicture->setTexture(Picture(pictureOf(_sexIndex, _index)));
    preview->setVisible(true);
    preview->setY(-350);
    auto& clock = engine::FrameClock::ins();
    // A tween left from an earlier preview would compete with the new one for the same position.
    clock.removeTweens(*preview);
    clock.tween(*preview, 0.2).moveToY(previewY);
}

void PicAndName::hidePreview()
{
    closesOnTouch = false;
    preview->setVisible(false);
    portraits->setAlpha(1);
    portraits->setTouchable(true);
}

// Without a tap on a portrait, _index keeps its last value, at first 0, so the preview shows what
// will be sent. Closing by touch is switched off, or a tap on the name field would hide the
// preview.
void PicAndName::toNameStage()
{
    isNaming = true;
    closesOnTouch = false;
    backBtn->setVisible(true);
    createBtn->setCaption(L("0119022"));
    auto& clock = engine::FrameClock::ins();
    clock.tween(*sexChoice, slideSeconds).moveToX(-static_cast<float>(stageW));
    clock.tween(*nameRow, slideSeconds).moveToY(rowY);
    showPreview();
}

// Undoes toNameStage. The portrait index and the text of the name entry are kept, so going forward
// again shows the same ones.
void PicAndName::toPortraitStage()
{
    isNaming = false;
    backBtn->setVisible(false);
    createBtn->setCaption(L("0119019"));
    auto& clock = engine::FrameClock::ins();
    clock.tween(*sexChoice, slideSeconds).moveToX(0);
    clock.tween(*nameRow, slideSeconds).moveToY(belowStage);
    hidePreview();
}

void PicAndName::checkName()
{
    // Kept in a member because the event that reports success carries no name. After a refusal no
    // such event comes, and the lord can try another name.
    strName = capitalized(nameEntry->text());
    PicAndNameLogic::ins().reqCheckName(strName);
}

void PicAndName::onNameChecked()
{
    // Filled by position, so the order must match the fields of NewLordChoice: sex, pid, name.
    const NewLordChoice choice{_sexIndex, _index, strName};
    GameDefine::PlayerName = strName;
    removeFromParent();
    sendEvent(PlugEventType::REG_SELECT_COUNTRY, choice);
}

void PicAndName::onTriggered(Event& event)
{
    if (event.target == createBtn)
    {
        isNaming ? checkName() : toNameStage();
    }
    else if (event.target == backBtn)
    {
        toPortraitStage();
    }
    else if (event.target == dice)
    {
        nameEntry->setText(NameLib::getName());
    }
    else if (event.target->isInside(*portraits))
    {
        // The position among the children serves as the portrait index. A target that is not a
        // direct child counts as the first portrait.
        choosePortrait(static_cast<int>(portraits->indexOf(*event.target).value_or(0)));
    }
}
