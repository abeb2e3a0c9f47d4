/*
 * Shows a page of entries as rows in three columns and asks the server for a lord when a row is
 * tapped; the CardOpener added here shows the answer. The kind found at construction says which
 * fields of a record become names, place and value. The owner may call update and reveal only
 * after initUI, since both need the list built there.
 */
#include "module/rank/RankList.h"

#include "module/comp/ColumnList.h"
#include "module/rank/CardOpener.h"
#include "module/rank/RankKind.h"
#include "net/requests/MessageSender.h"
#include "utils/Names.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <tuple>
#include <utility>

// `page` is declared before `kind` and so is ready when its type is looked up. The type must be
// the code of a known ranking, as the result of find is used without a check.
RankList::RankList(RankPage shown, const Look& wanted)
    : page(std::move(shown)), look(wanted), kind(*RankKind::find(page.type))
{
}

void RankList::initUI()
{
    View::initUI();
    // The rows read `page` when they are built, so update need only replace it and fill again.
    list = &addChild<ColumnList>(ColumnList::Settings{
        .top = look.top,
        .height = look.height,
        .rowHeight = 85,
        .columns = {{L(look.headingIds[0]), 0, 70, TextAlign::center},
                    {L(look.headingIds[1]), 90, 260},
                    {L(look.headingIds[2]), 360, 124, TextAlign::right}},
        .buildRow = [this](std::size_t index, ColumnRow& row) { buildRow(page.currArrByArr[index], row); },
        .hasPager = false});
    list->fill(page.currArrByArr.size());
    addChild<CardOpener>();
}

bool RankList::update(const RankPage& next)
{
    const auto placeOf = [](const RankPage& each)
    { return std::tuple(each.type, each.rankType, each.currPage); };
    // Another ranking, order or page needs another list, as `kind` and the headings are fixed at
    // construction.
    if (placeOf(next) != placeOf(page))
    {
        return false;
    }
    page = next;
    list->fill(page.currArrByArr.size());
    return true;
}

void RankList::reveal(const std::string& sought)
{
    const std::string_view name = kind.isAboutLords ? kind.lowerField : kind.upperField;
    const std::vector<Record>& entries = page.currArrByArr;
    const Record* const named =
        findNamed(entries, sought, [name](const Record& entry) { return entry.getText(name); });
    // A place must be written as the server's number prints: "12" finds place 12, "012" doesn't.
    const auto found = named ? entries.begin() + (named - entries.data())
                             : std::ranges::find(entries, sought,
                                                 [this](const Record& entry)
                                                 { return std::to_string(entry.getInt(kind.placeField)); });
    if (found != entries.end())
    {
        list->scrollTo(static_cast<std::size_t>(found - entries.begin()));
    }
}

void RankList::buildRow(const Record& entry, ColumnRow& row) const
{
    const std::string& upper = entry.getText(kind.upperField);
    const std::string& lower = entry.getText(kind.lowerField);
    row.addTap("lord_" + lower, entry);
    row.addPlace(0, entry.getInt(kind.placeField));
    if (upper.empty()) // Not every lord has an alliance.
    {
        row.addText(1, lower, 22);
    }
    else
    {
        row.addPair(1, upper, lower, kind.isAboutLords ? ColumnRow::Line::lower : ColumnRow::Line::upper);
    }
    // An order unknown to the kind leaves the third column without a value.
    if (const RankOrder* const order = kind.findOrder(page.rankType))
    {
        row.addText(2, NumUtil::withCommas(entry.getNumber(order->field)));
    }
}

void RankList::onTriggered(Event& event)
{
    if (const auto* const entry = ColumnRow::dataOf<Record>(event.target))
    {
        playTapSound();
        MessageSender::ins().GetPlayerInfo(entry->getInt(kind.lordField), entry->getText(kind.lowerField));
    }
}
