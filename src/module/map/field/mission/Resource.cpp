/*
 * Lets the player load resources, with one row for each kind and the city's stock as its maximum.
 * A change in a row comes up to this step, which adds up the rows and rewrites the total. The way
 * onward is open only with a total above zero. The rows hold the amounts, and getResult() reads
 * them from there.
 */
#include "module/map/field/mission/Resource.h"

#include "conf/PlugEventType.h"
#include "display/RowList.h"
#include "module/comp/Scale9Image.h"
#include "module/map/field/mission/AmountItem.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/msgBox/MsgBox.h"
#include "utils/NumUtil.h"

namespace mission
{

namespace
{

struct Kind
{
    std::string_view picture;
    std::string_view name;
    // A pointer to the member of CityInfo that holds the stock, so that one loop can build every
    // row.
    int CityInfo::*stock;
};

// The order must match MissionData::res, because a row's index is also the index of its result:
// wood is 1 in both.
constexpr std::array kinds{
    Kind{"comp_res_icon_food_107_119", "0101027", &CityInfo::food},
    Kind{"comp_res_icon_wood_107_119", "0101031", &CityInfo::wood},
    Kind{"comp_res_icon_iron_107_119", "0101029", &CityInfo::iron},
    Kind{"comp_res_icon_stone_107_119", "0101030", &CityInfo::stone},
};

} // namespace

void Resource::initUI()
{
    BaseView::initUI();
    buildStep(L("0150078"), true);
    const float listHeight = bgH - headHeight - footHeight;
    const CityInfo* const city = TownLogic::ins().cityInfo();
    auto& list = addChild<RowList>(Point{AmountItem::width, listHeight}, AmountItem::H);
    list.setPosition(bg->x(), bg->y() + headHeight);
    for (std::size_t kind = 0; kind < kinds.size(); ++kind)
    {
        // Without city data each maximum is 0.
        rows[kind] =
            &list.addRow<AmountItem>(AmountItem::Settings{.picture = kinds[kind].picture,
                                                          .name = L(kinds[kind].name),
                                                          .max = city ? city->*kinds[kind].stock : 0});
        rows[kind]->setName("resource_" + std::to_string(kind));
    }
    const float foot = bg->y() + bgH - footHeight;
    buildImage("mission_hr", bg->x() + 10, foot);
    // Shows the label alone until the first change adds a number.
    totalText = &buildText({.text = L("0150080"),
                            .area = {bg->x() + 38, foot + footHeight / 2 - 32, 270, 44},
                            .size = 22,
                            .color = parchment::value,
                            .align = TextAlign::left,
                            .isOneLine = true,
                            .name = "text_total"});
    nextBtn = &buildOnward("0150079", "button_next");
}

void Resource::addListeners()
{
    BaseView::addListeners();
    addEventListener(UiEvent::change, this, &Resource::onChange);
}

std::int64_t Resource::total() const
{
    // Summed in 64 bits: two rows of 1,500,000,000 make 3,000,000,000, which a 32-bit int can't
    // hold.
    std::int64_t sum = 0;
    for (const AmountItem* const row : rows)
    {
        sum += row->value();
    }
    return sum;
}

void Resource::onChange(Event& event)
{
    event.stop();
    // setText() replaces the whole text, so the label is put in front again each time.
    totalText->setText(L("0150080") + NumUtil::withCommas(total()));
}

void Resource::getResult(MissionData& data) const
{
    for (std::size_t kind = 0; kind < rows.size(); ++kind)
    {
        data.res[kind] = rows[kind]->value();
    }
}

void Resource::onTriggered(Event& event)
{
    if (event.target != nextBtn)
    {
        BaseView::onTriggered(event);
        return;
    }
    playTapSound();
    // An empty load gets a message, and the player stays on this step.
    if (total() <= 0)
    {
        MsgBox::ins().showMsg(L("0150081"));
        return;
    }
    sendEvent(PlugEventType::MAP_FIELD_MISSION_NEXT);
}

} // namespace mission
