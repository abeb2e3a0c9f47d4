#include "module/map/field/mission/General.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/actionClip/HorseView.h"
#include "module/comp/InputBg.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/SelectButton.h"
#include "module/comp/TextInput.h"
#include "module/hero/HeroField.h"
#include "module/hero/HeroLogic.h"
#include "module/item/ItemLogic.h"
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
constexpr float fieldX = 164;
constexpr float fieldHeight = 44;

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
    buildTarget(top + 20);
    buildImage("mission_hr", bg->x() + 10, top + 148);
    buildEstimate(top + 164);
    buildImage("mission_hr", bg->x() + 10, top + 270);
    buildSpeed(top + 288);
    if (MissionLogic::ins().currentType == MissionLogic::MISSION_MAP_FIELD_EXPAND)
    {
        buildImage("mission_hr", bg->x() + 10, top + 372);
        buildCityName(top + 392);
    }
    marchBtn = &buildOnward("0150068", "button_march");
    buildHeroes(top + 84); // Last, for its drum covers what lies around it.
}

TextField& General::buildLine(const std::string& text, float y, float width)
{
    return buildText({.text = text,
                      .area = {bg->x() + left, y, width, fieldHeight},
                      .color = parchment::value,
                      .align = TextAlign::left,
                      .isOneLine = true});
}

void General::buildTarget(float y)
{
    constexpr float boxWidth = 154;
    constexpr float boxesApart = 166;
    constexpr const char* blanks = "   ";
    const int target = MissionLogic::ins().currentData.id;
    buildLine(L("0150069"), y, fieldX - left);
    const std::array words{"X" + (blanks + std::to_string(target / 1000)),
                           "Y" + (blanks + std::to_string(target % 1000))};
    for (std::size_t index = 0; index < words.size(); ++index)
    {
        const float x = bg->x() + fieldX + static_cast<float>(index) * boxesApart;
        addChild<InputBg>(boxWidth, fieldHeight).setPosition(x, y);
        buildText({.text = words[index], .area = {x, y, boxWidth, fieldHeight}});
    }
}

void General::buildHeroes(float y)
{
    buildLine(L("0150070"), y, fieldX - left);
    const bool hasHero = canTakeHero(MissionLogic::ins().currentType);
    heroes = &addChild<HeroField>(L("0150074"),
                                  hasHero ? HeroLogic::ins().getCurrentCityHeros() : std::vector<HeroPtr>());
    heroes->setPosition(bg->x() + fieldX, y);
}

void General::buildEstimate(float y)
{
    constexpr float lineHeight = 46;
    foodText = &buildLine(L("0150075") + "0", y, 380);
    timeText = &buildLine(L("0150076") + "00:00", y + lineHeight, 380);
    timeBtn = &buildButton({.up = pictures->texture("field_button_time_up"),
                            .down = pictures->texture("field_button_time_down"),
                            .x = bg->x() + bg->width() - left - 60,
                            .y = y + lineHeight - 3,
                            .name = "button_time"});
}

void General::buildSpeed(float y)
{
    constexpr float boostWidth = 153;
    constexpr float boxSize = 50;
    speed = &buildSelectButton({.up = "comp_button_radio_up",
                                .down = "comp_button_radio_green_down",
                                .x = bg->x() + left,
                                .y = y + 8,
                                .name = "check_speed"});
    const float textX = bg->x() + left + boxSize;
    const float boostX = bg->x() + bg->width() - left - boostWidth;
    buildText({.text = L("0150071"),
               .area = {textX, y, boostX - textX - 12, 69},
               .size = 18,
               .color = parchment::warning,
               .align = TextAlign::left});
    boostBtn = &buildButton({.picture = "comp_button_blue_153_69",
                             .caption = L("0150072"),
                             .x = boostX,
                             .y = y,
                             .size = 16,
                             .name = "button_boost"});
}

void General::buildCityName(float y)
{
    constexpr float width = 320;
    const float x = bg->x() + fieldX;
    buildLine(L("0150073"), y, fieldX - left);
    addChild<InputBg>(width, fieldHeight).setPosition(x, y);
    cityName = &buildInput({.size = 22, .color = parchment::text, .maxChars = 20},
                           {.area = {x + 8, y, width - 16, fieldHeight}, .name = "input_city"});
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

void General::onTriggered(Event& event)
{
    if (event.target == timeBtn)
    {
        playTapSound();
        MissionLogic::ins().reqCalculate();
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
