#include "module/map/field/mission/General.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/Placing.h"
#include "module/actionClip/HorseView.h"
#include "module/comp/InputBg.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/SelectButton.h"
#include "module/comp/TextInput.h"
#include "module/comp/TouchImage.h"
#include "module/hero/HeroField.h"
#include "module/hero/HeroLogic.h"
#include "module/item/ItemLogic.h"
#include "module/map/field/CellPicture.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/msgBox/MsgBox.h"
#include "module/props/PropsView.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"
#include "utils/TextUtil.h"

#include <array>
#include <utility>

namespace mission
{

namespace
{

constexpr float left = 24;
constexpr float rowHeight = 148;
constexpr float lastRowsHeight = 120;
constexpr float pictureWidth = CellPicture::width;
constexpr float fieldX = left + pictureWidth + 18;
constexpr float fieldWidth = HeroField::width;
constexpr float fieldHeight = 44;

// In a row with a picture the field stands below its label.
constexpr float labelY = 26;
constexpr float fieldY = 60;

/// Whose leader may be a hero.
constexpr bool canTakeHero(MissionLogic::Kind kind)
{
    return kind == MissionLogic::MISSION_MAP_FIELD_INVADE ||
           kind == MissionLogic::MISSION_MAP_FIELD_STATION ||
           kind == MissionLogic::MISSION_MAP_FIELD_ATTACK || kind == MissionLogic::MISSION_MAP_FIELD_CONQUER;
}

} // namespace

General::General(FolderPictures atlas) : pictures(std::move(atlas))
{
}

void General::initUI()
{
    BaseView::initUI();
    buildStep(L("0150068"), true);
    const float top = bg->y() + headHeight;
    const float speedY = top + 3 * rowHeight;
    buildTarget(top);
    buildEstimate(top + 2 * rowHeight);
    buildSpeed(speedY);
    if (MissionLogic::ins().currentType == MissionLogic::MISSION_MAP_FIELD_EXPAND)
    {
        buildCityName(speedY + lastRowsHeight);
    }
    marchBtn = &buildOnward("0150068", "button_march");
    buildHeroes(top + rowHeight); // Last, for its drum covers what lies around it.
}

TextField& General::buildLine(const std::string& text, float x, float y, float width)
{
    return buildText({.text = text,
                      .area = {bg->x() + x, y, width, fieldHeight},
                      .size = 22,
                      .color = parchment::value,
                      .align = TextAlign::left,
                      .isOneLine = true});
}

void General::buildLabel(std::string_view textId, float y)
{
    buildText({.text = L(textId),
               .area = {bg->x() + fieldX, y + labelY, fieldWidth, 30},
               .color = parchment::label,
               .align = TextAlign::left});
}

void General::buildRule(float y)
{
    buildImage("mission_hr", bg->x() + 10, y - 4, bg->width() - 20);
}

void General::buildTarget(float y)
{
    constexpr float boxWidth = 154;
    constexpr float boxesApart = fieldWidth - boxWidth;
    constexpr const char* blanks = "   ";
    const GridInfo& target = MissionLogic::ins().currentData;
    addChild<CellPicture>(pictures, target)
        .setPosition(bg->x() + left, y + (rowHeight - CellPicture::height) / 2);
    buildLabel("0150069", y);
    const std::array words{"X" + (blanks + std::to_string(target.id / 1000)),
                           "Y" + (blanks + std::to_string(target.id % 1000))};
    for (std::size_t index = 0; index < words.size(); ++index)
    {
        const float x = bg->x() + fieldX + static_cast<float>(index) * boxesApart;
        addChild<InputBg>(boxWidth, fieldHeight).setPosition(x, y + fieldY);
        buildText({.text = words[index], .area = {x, y + fieldY, boxWidth, fieldHeight}, .size = 22});
    }
    buildRule(y + rowHeight);
}

void General::buildHeroes(float y)
{
    portrait = &buildImage(nullptr);
    portraitFrame = &addChild<TouchImage>(Picture("comp_item_bg2"));
    portraitFrame->setPosition(bg->x() + left + (pictureWidth - portraitFrame->width()) / 2, y + 23);
    buildLabel("0150070", y);
    buildRule(y + rowHeight);
    const bool hasHero = canTakeHero(MissionLogic::ins().currentType);
    heroes = &addChild<HeroField>(L("0150074"),
                                  hasHero ? HeroLogic::ins().getCurrentCityHeros() : std::vector<HeroPtr>());
    heroes->setPosition(bg->x() + fieldX, y + fieldY);
    heroes->addEventListener(UiEvent::change, this, &General::onHeroChosen);
}

void General::buildEstimate(float y)
{
    constexpr float lineHeight = 46;
    constexpr float buttonWidth = 60;
    constexpr float textWidth = fieldWidth - buttonWidth - 8;
    const float firstLine = y + 32; // Below the drum of heroes.
    Image& army = buildImage(pictures->texture("field_run_01"));
    army.setScale(1.5F);
    army.setPosition(bg->x() + left + (pictureWidth - army.width()) / 2, y + (rowHeight - army.height()) / 2);
    foodText = &buildLine(L("0150075") + "0", fieldX, firstLine, textWidth);
    timeText = &buildLine(L("0150076") + "00:00", fieldX, firstLine + lineHeight, textWidth);
    timeBtn = &buildButton({.up = pictures->texture("field_button_time_up"),
                            .down = pictures->texture("field_button_time_down"),
                            .x = bg->x() + fieldX + fieldWidth - buttonWidth,
                            .y = firstLine + lineHeight - 3,
                            .name = "button_time"});
    buildRule(y + rowHeight);
}

void General::buildSpeed(float y)
{
    constexpr float buttonWidth = 153;
    constexpr float buttonHeight = 69;
    constexpr float ensignScale = 0.85F;
    speed = &buildSelectButton({.up = "comp_button_radio_up",
                                .down = "comp_button_radio_green_down",
                                .x = bg->x() + left,
                                .name = "check_speed"});
    speed->setY(y + (lastRowsHeight - speed->height()) / 2);
    ensign = &addChild<TouchImage>(Picture("item120"));
    Image& frame = buildImage("comp_item_bg");
    frame.setScale(ensignScale);
    frame.setPosition(bg->x() + left + pictureWidth - frame.width(),
                      y + (lastRowsHeight - frame.height()) / 2);
    ensign->setScale(ensignScale);
    centerOn(*ensign, frame);

    const float boostX = bg->x() + fieldX + fieldWidth - buttonWidth;
    buildText({.text = L("0150071"),
               .area = {bg->x() + fieldX, y, boostX - bg->x() - fieldX - 8, lastRowsHeight},
               .size = 18,
               .color = parchment::warning,
               .align = TextAlign::left});
    boostBtn = &buildButton({.picture = "comp_button_blue_153_69",
                             .caption = L("0150072"),
                             .x = boostX,
                             .y = y + (lastRowsHeight - buttonHeight) / 2,
                             .size = 16,
                             .name = "button_boost"});
    buildRule(y + lastRowsHeight);
}

void General::buildCityName(float y)
{
    const float x = bg->x() + fieldX;
    const float middle = y + (lastRowsHeight - fieldHeight) / 2;
    buildLine(L("0150073"), left, middle, pictureWidth);
    addChild<InputBg>(fieldWidth, fieldHeight).setPosition(x, middle);
    cityName = &buildInput({.size = 22, .color = parchment::text, .maxChars = 20},
                           {.area = {x + 8, middle, fieldWidth - 16, fieldHeight}, .name = "input_city"});
}

void General::addListeners()
{
    BaseView::addListeners();
    addListener(LogicEventType::FIELD_MARCH, this, &General::onMarch);
    addListener(LogicEventType::FIELD_CALCULATE, this, &General::onCalculate);
    if (cityName)
    {
        cityName->addEventListener(UiEvent::change, this, &General::onNameTyped);
    }
}

void General::onNameTyped(Event& event)
{
    event.stop();
    cityName->setText(capitalized(cityName->text()));
}

void General::onHeroChosen()
{
    const HeroPtr hero = HeroLogic::ins().find(heroes->heroId());
    portrait->setTexture(hero ? Picture("hero_" + std::to_string(hero->photoid)) : nullptr);
    portraitFrame->setTexture(Picture(hero ? "comp_item_bg" : "comp_item_bg2"));
    centerOn(*portrait, *portraitFrame);
}

void General::onTriggered(Event& event)
{
    if (event.target == timeBtn)
    {
        playTapSound();
        MissionLogic::ins().reqCalculate();
    }
    else if (event.target == portraitFrame)
    {
        playTapSound();
        heroes->open();
    }
    else if (event.target == ensign)
    {
        playTapSound();
        speed->setSelected(!speed->isSelected());
    }
    else if (event.target == boostBtn)
    {
        playTapSound();
        PropsView::ins().setListByType(PropsLogic::Type_AddMyAttack);
        PropsView::ins().show();
    }
    else if (event.target == marchBtn)
    {
        playTapSound();
        march();
    }
    else
    {
        BaseView::onTriggered(event);
    }
}

void General::march()
{
    if (cityName && cityName->text().empty())
    {
        MsgBox::ins().showMsg(L("0150077"));
        return;
    }
    MissionLogic::ins().reqMarch();
}

void General::onMarch()
{
    sendEvent(PlugEventType::MAP_FIELD_MISSION_CANCEL);
    HorseView::ins().show();
}

void General::onCalculate(const Message& reply)
{
    const Record& estimate = reply.getRecord("army");
    foodText->setText(L("0150075") + NumUtil::withCommas(estimate.getInt("fooduse")));
    timeText->setText(L("0150076") + NumUtil::second2Hours(estimate.getInt("arrivetime")));
}

void General::getResult(MissionData& data) const
{
    if (heroes->heroId() != 0)
    {
        data.hero = {heroes->heroId()};
    }
    data.speedId = speedItem();
    data.newName = cityName ? cityName->text() : "";
}

/// The War Ensign that the player has; 0 without one.
int General::speedItem() const
{
    if (speed->isSelected())
    {
        for (const int item : {120, 20})
        {
            if (ItemLogic::ins().getUserItemCount(item) > 0)
            {
                return item;
            }
        }
    }
    return 0;
}

} // namespace mission
