#include "module/building/barracks/SubBarracksRecruit.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "config/BuildingDefine.h"
#include "core/view/TextLook.h"
#include "model/ConstructInfo.h"
#include "module/comp/TextInput.h"
#include "module/comp/ValueBar.h"
#include "module/map/town/TownLogic.h"
#include "module/msgBox/MsgTips.h"
#include "module/sub/OrderTime.h"
#include "module/sub/RequirementList.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>

namespace
{

constexpr float amountY = 424;
constexpr float orderY = 480;
constexpr float needsY = 556;
constexpr int maxDigits = 4;
constexpr int mostAtOnce = 9999;

struct Stat
{
    std::string_view textId;
    BuildingDefine::Stat value;
};

/// Down the left column, then down the right one.
constexpr std::array stats{
    Stat{"0102009", BuildingDefine::Other_Attack}, Stat{"0102010", BuildingDefine::Other_Defense},
    Stat{"0102011", BuildingDefine::Other_Speed},  Stat{"0102012", BuildingDefine::Other_Load},
    Stat{"0102013", BuildingDefine::Other_MinJie}, Stat{"0102014", BuildingDefine::Other_FoodConsume},
    Stat{"0102015", BuildingDefine::Other_Life},   Stat{"0102016", BuildingDefine::Other_Range},
};

} // namespace

SubBarracksRecruit::SubBarracksRecruit(const ConstructInfo& shown)
    : DetailView({.pictured = shown.id, .title = shown.name, .text = shown.desc}), unit(shown),
      one(*shown.findLevel(0))
{
}

void SubBarracksRecruit::initUI()
{
    DetailView::initUI();
    buildStats();
    buildAmount();
    buildOrder();
    needs = &addChild<RequirementList>();
    needs->setPosition(24, needsY);
    refresh();
}

void SubBarracksRecruit::buildStats()
{
    constexpr std::size_t lines = stats.size() / 2;
    constexpr float lineHeight = 27;
    for (std::size_t index = 0; index < stats.size(); ++index)
    {
        const float x = index < lines ? left : 300;
        const float y = headBottom + static_cast<float>(index % lines) * lineHeight;
        TextField& line =
            buildText({.area = {x, y, 230, lineHeight}, .color = parchment::value, .align = TextAlign::left});
        showFact(line, L(stats[index].textId) + " ", std::to_string(one.other[stats[index].value]));
    }
}

void SubBarracksRecruit::buildAmount()
{
    buildImage("comp_input_bg_123_44", left, amountY);
    amountEntry =
        &buildInput({.size = 22, .color = parchment::text, .maxChars = maxDigits, .restrict = "0-9"},
                    {.area = {left + 6, amountY, 111, 44}, .name = "input_amount"});
    amountEntry->setText("0");
    slider = &addChild<ValueBar>();
    slider->setPosition(left + 140, amountY - 6);
    slider->setWidth(right - left - 140);
}

void SubBarracksRecruit::buildOrder()
{
    ownedText = &buildText(
        {.area = {left, orderY, 123, 60}, .size = 18, .color = parchment::value, .name = "text_owned"});
    time = &addChild<OrderTime>();
    time->setPosition(270, orderY + 18);
    const bool isBuilt = unit.type == GameDefine::Type_CityDefense; // Not every language recruits traps.
    recruitBtn = &buildButton({.picture = "comp_button_blue_153_69",
                               .caption = L(isBuilt ? "0103002" : "0102002"),
                               .x = right - 153,
                               .y = orderY - 4,
                               .isOrder = true,
                               .name = "button_recruit"});
}

void SubBarracksRecruit::addListeners()
{
    DetailView::addListeners();
    slider->addEventListener(UiEvent::change, this, &SubBarracksRecruit::onSlid);
    amountEntry->addEventListener(UiEvent::change, this, &SubBarracksRecruit::onTyped);
    addListener(LogicEventType::BUILDING_UPGRADE, this, &SubBarracksRecruit::onOrdered);
    addListener(lossOf(ProtocolCode::RequestBuilding), this, &SubBarracksRecruit::startOver);
    addListener(LogicEventType::CITY_INFO, this, &SubBarracksRecruit::refresh);
    addListener(LogicEventType::Q_CASH_INFO, this, &SubBarracksRecruit::refresh);
}

Requirements SubBarracksRecruit::needsOf(int amount) const
{
    const CityInfo* const city = TownLogic::ins().cityInfo();
    return requirementsOf(one, city ? *city : CityInfo(), amount);
}

int SubBarracksRecruit::mostPossible() const
{
    std::int64_t most = mostAtOnce;
    for (const Requirement& each : needsOf(1))
    {
        if (each.kind != Requirement::other)
        {
            most = std::min(most, each.owned / each.required);
        }
    }
    return static_cast<int>(std::max<std::int64_t>(0, most)); // More people than beds: nobody is free.
}

/// City or balance are new.
void SubBarracksRecruit::refresh()
{
    const int amount = amountEntry->number(); // Typed, it hasn't moved the slider, which now writes its own.
    slider->setMax(mostPossible());
    choose(amount);
    showFact(*ownedText, L("0102008") + "\n", NumUtil::withCommas(unit.rank));
}

void SubBarracksRecruit::onSlid(Event& event)
{
    event.stop();
    const int amount = static_cast<int>(slider->value());
    if (amount != amountEntry->number()) // A finger moves further than from one to the next.
    {
        choose(amount);
    }
}

void SubBarracksRecruit::onTyped(Event& event)
{
    event.stop();
    choose(amountEntry->number());
}

void SubBarracksRecruit::choose(int amount)
{
    const int most = static_cast<int>(slider->max());
    if (amount > most)
    {
        amount = most;
        slider->setValue(most);
    }
    amountEntry->setText(std::to_string(amount));
    time->setSeconds(one.cdTime * amount);

    const Requirements requirements = needsOf(std::max(1, amount));
    needs->fill(requirements);
    const bool canRecruit = areMet(requirements);
    setUsable(*recruitBtn, canRecruit);
    slider->setTouchable(canRecruit);
    amountEntry->setTouchable(canRecruit);
}

void SubBarracksRecruit::onTriggered(Event& event)
{
    if (event.target != recruitBtn)
    {
        DetailView::onTriggered(event);
        return;
    }
    event.stop();
    playTapSound();
    MessageSender::ins().GetBuild(unit.id, 0, unit.type, amountEntry->number());
}

void SubBarracksRecruit::onOrdered(const Message& reply)
{
    if (reply.getRecord("queueitem").getInt("buildingid") >= BuildingDefine::MinID_ChengFang)
    {
        startOver();
        MsgTips::ins().showMsgTips(L("0102005"));
    }
}

/// Also when the answer was lost: the order may have been carried out, and nobody wants to pay it twice.
void SubBarracksRecruit::startOver()
{
    slider->setValue(0);
    choose(0);
}
