#include "module/map/field/mission/General.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/TextLook.h"
#include "module/actionClip/HorseView.h"
#include "module/comp/InputBg.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/TextInput.h"
#include "module/map/field/mission/MarchHero.h"
#include "module/map/field/mission/MarchItems.h"
#include "module/map/field/mission/MarchRow.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/msgBox/MsgBox.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"
#include "utils/TextUtil.h"

#include <array>
#include <utility>

namespace mission
{

namespace
{

constexpr float timeButtonWidth = 60;

} // namespace

General::General(FolderPictures atlas) : pictures(std::move(atlas))
{
}

void General::initUI()
{
    BaseView::initUI();
    buildStep(L("0150068"), true);
    const float top = bg->y() + headHeight;
    const float itemsY = top + 3 * marchRow::height;
    for (const float y :
         {top + marchRow::height, top + 2 * marchRow::height, itemsY, itemsY + marchRow::flatHeight})
    {
        buildImage("mission_hr", bg->x() + 10, y - 4, bg->width() - 20);
    }
    buildTarget(top);
    buildEstimate(top + 2 * marchRow::height);
    items = &addChild<MarchItems>();
    items->setPosition(bg->x(), itemsY);
    if (MissionLogic::ins().currentType == MissionLogic::MISSION_MAP_FIELD_EXPAND)
    {
        buildCityName(itemsY + marchRow::flatHeight);
    }
    marchBtn = &buildOnward("0150068", "button_march");
    marchBtn->setOrder(true);
    hero = &addChild<MarchHero>();
    hero->setPosition(bg->x(), top + marchRow::height);
}

void General::buildTarget(float y)
{
    constexpr float boxWidth = 154;
    constexpr float boxesApart = marchRow::fieldWidth - boxWidth;
    constexpr const char* blanks = "   ";
    const GridInfo& target = MissionLogic::ins().currentData;
    const float fieldX = bg->x() + marchRow::fieldX;
    addChild<CellPicture>(pictures, target)
        .setPosition(bg->x() + marchRow::left, y + (marchRow::height - CellPicture::height) / 2);
    buildText({.text = L("0150069"),
               .area = {fieldX, y + marchRow::labelY, marchRow::fieldWidth, 30},
               .color = parchment::label,
               .align = TextAlign::left});
    const std::array words{"X" + (blanks + std::to_string(target.id / 1000)),
                           "Y" + (blanks + std::to_string(target.id % 1000))};
    for (std::size_t index = 0; index < words.size(); ++index)
    {
        const Rect box{fieldX + static_cast<float>(index) * boxesApart, y + marchRow::fieldY, boxWidth,
                       marchRow::fieldHeight};
        addChild<InputBg>(box.width, box.height).setPosition(box.x, box.y);
        buildText({.text = words[index], .area = box, .size = 22});
    }
}

void General::buildEstimate(float y)
{
    constexpr float lineHeight = 46;
    const float firstLine = y + 32; // Below the drum of heroes.
    Image& army = buildImage(pictures->texture("field_run_01"));
    army.setScale(1.5F);
    army.setPosition(bg->x() + marchRow::left + (marchRow::pictureWidth - army.width()) / 2,
                     y + (marchRow::height - army.height()) / 2);
    foodText = &buildEstimateLine("0150075", "0", firstLine);
    timeText = &buildEstimateLine("0150076", "00:00", firstLine + lineHeight);
    timeBtn = &buildButton({.up = pictures->texture("field_button_time_up"),
                            .down = pictures->texture("field_button_time_down"),
                            .x = bg->x() + marchRow::fieldX + marchRow::fieldWidth - timeButtonWidth,
                            .y = firstLine + lineHeight - 3,
                            .name = "button_time"});
}

TextField& General::buildEstimateLine(std::string_view labelId, const std::string& value, float y)
{
    TextField& line = buildText({.area = {bg->x() + marchRow::fieldX, y,
                                          marchRow::fieldWidth - timeButtonWidth - 8, marchRow::fieldHeight},
                                 .size = 22,
                                 .color = parchment::value,
                                 .align = TextAlign::left,
                                 .isOneLine = true});
    showFact(line, L(labelId), value);
    return line;
}

void General::buildCityName(float y)
{
    const float x = bg->x() + marchRow::fieldX;
    const float middle = y + (marchRow::flatHeight - marchRow::fieldHeight) / 2;
    buildText({.text = L("0150073"),
               .area = {bg->x() + marchRow::left, middle, marchRow::pictureWidth, marchRow::fieldHeight},
               .color = parchment::label,
               .align = TextAlign::left,
               .isOneLine = true});
    addChild<InputBg>(marchRow::fieldWidth, marchRow::fieldHeight).setPosition(x, middle);
    cityName = &buildInput(
        {.size = 22, .color = parchment::text, .maxChars = 20},
        {.area = {x + 8, middle, marchRow::fieldWidth - 16, marchRow::fieldHeight}, .name = "input_city"});
}

void General::addListeners()
{
    BaseView::addListeners();
    for (const int order : {ProtocolCode::CreatArmy, ProtocolCode::AttackStrongHold})
    {
        addListener(lossOf(order), this, &General::cancel);
    }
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
    cancel();
    HorseView::ins().show();
}

/// Also when the answer was lost: the army may be under way, and a second tap would send another.
void General::cancel()
{
    sendEvent(PlugEventType::MAP_FIELD_MISSION_CANCEL);
}

void General::onCalculate(const Message& reply)
{
    const Record& estimate = reply.getRecord("army");
    showFact(*foodText, L("0150075"), NumUtil::withCommas(estimate.getInt("fooduse")));
    showFact(*timeText, L("0150076"), NumUtil::second2Hours(estimate.getInt("arrivetime")));
}

void General::getResult(MissionData& data) const
{
    if (hero->heroId() != 0)
    {
        data.hero = {hero->heroId()};
    }
    data.speedId = items->speedItem();
    data.newName = cityName ? cityName->text() : "";
}

} // namespace mission
