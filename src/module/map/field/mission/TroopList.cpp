/*
 * Lists the city's soldiers by kind, lets an amount be chosen in each row, and shows the sum below
 * the list. countSoldiers() brings the rows in line with the city, first in initUI() and again on
 * each update(). `rows` mirrors the rows of the list in the same order, sorted by kind, and the
 * total and the counts for a request are read from its items. update() needs what initUI() builds.
 */
#include "module/map/field/mission/TroopList.h"

#include "display/RowList.h"
#include "module/comp/Panels.h"
#include "module/map/field/mission/AmountItem.h"
#include "module/map/town/TownLogic.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float ruleHeight = 4;
constexpr float emblemHeight = 60;

} // namespace

TroopList::TroopList(const TroopKinds& mayGo, Picture picture, float height)
    : kinds(mayGo), emblem(std::move(picture)), listHeight(height)
{
}

void TroopList::initUI()
{
    View::initUI();
    sketch = &addSketch(*this, listHeight - ruleHeight, Sketch::bridge);
    sketch->setX((AmountItem::width - sketch->width()) / 2);
    list = &addChild<RowList>(Point{AmountItem::width, listHeight - 2 * ruleHeight}, AmountItem::H);
    list->setY(ruleHeight);
    list->setName("list_troops");
    list->addEventListener(UiEvent::change, this, &TroopList::onChange);
    // Needs `sketch` and `list`, which it uses at once; the total starts as "0" because no row has
    // a choice yet.
    countSoldiers();
    buildImage("mission_hr", 10, 0, AmountItem::width - 20);
    buildImage("mission_hr", 10, listHeight - ruleHeight, AmountItem::width - 20);

    const float middle = listHeight + footHeight / 2 - 10;
    Image& picture = buildImage(emblem, 38);
    // Brings the picture to a height of 60: one of 120 is scaled by 0.5. The lower bound of 1
    // prevents a division by zero.
    picture.setScale(emblemHeight / std::max(picture.height(), 1.0F));
    picture.setY(middle - emblemHeight / 2);
    totalText = &buildText({.text = "0",
                            .area = {picture.x() + picture.width() + 14, middle - 22, 200, 44},
                            .size = 22,
                            .color = parchment::value,
                            .align = TextAlign::left,
                            .isOneLine = true,
                            .name = "text_total"});
}

void TroopList::countSoldiers()
{
    const CityInfo* const city = TownLogic::ins().cityInfo();
    // Without a city this is 0, so the loop never reads through the null pointer.
    const std::size_t known = city ? std::min(city->armys.size(), kinds.size()) : 0;
    std::size_t place = 0;
    for (int kind = 0; kind < static_cast<int>(known); ++kind)
    {
        // One pass suffices because `rows` is sorted by kind. With rows for kinds 0 and 4 and new
        // soldiers of kind 1, kind 0 moves `place` to 1, kind 1 is inserted there, and kind 4 is
        // then met at 2. A row whose soldiers are gone stays, with a maximum of 0.
        if (place < rows.size() && rows[place].kind == kind)
        {
            rows[place++].item->setMax(city->armys[kind]);
        }
        else if (kinds[kind] && city->armys[kind] > 0)
        {
            addRow(place++, kind, city->armys[kind]);
        }
    }
    constexpr std::size_t shortList = 2;
    sketch->setVisible(rows.size() <= shortList);
}

void TroopList::addRow(std::size_t place, int kind, int soldiers)
{
    const std::string id = std::to_string(MissionLogic::armyId(kind));
    const auto row = engine::make<AmountItem>(AmountItem::Settings{
        .picture = "soild_" + id, .name = MissionLogic::ins().armyName(kind), .max = soldiers});
    row->setName("troop_" + id);
    list->insertRow(place, row);
    // The same place as in the list, or the two orders would drift apart. The pointer kept here
    // does not own the item.
    rows.insert(rows.begin() + static_cast<std::ptrdiff_t>(place), {kind, row.get()});
}

void TroopList::update()
{
    countSoldiers();
    // Comes second, since new limits may change the values that are summed.
    showTotal();
}

std::int64_t TroopList::total() const
{
    // Wider than the int of a row, so that several large armies cannot overflow the sum.
    std::int64_t sum = 0;
    for (const Row& row : rows)
    {
        sum += row.item->value();
    }
    return sum;
}

std::vector<int> TroopList::soldiers() const
{
    // Starts with zeros, so kinds without a row count as none.
    std::vector<int> counts(kinds.size());
    for (const Row& row : rows)
    {
        counts[row.kind] = row.item->value();
    }
    return counts;
}

void TroopList::onChange(Event& event)
{
    event.stop();
    showTotal();
}

void TroopList::showTotal()
{
    totalText->setText(L("0150063") + NumUtil::withCommas(total()));
}
