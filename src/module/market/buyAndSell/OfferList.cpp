/*
 * Draws a table of offers with a head, a refresh button and one row per offer, for the lists that
 * derive from it. A derived class sets the protected fields before initUI runs, requests its data
 * in askServer and hands the result to showOffers. A row's button brings the offer's id to
 * onChosen, and the answer to that order returns through orderDone. A successful order and a
 * refresh both call startOver, which a derived list can extend.
 */
#include "module/market/buyAndSell/OfferList.h"

#include "display/RowList.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/market/buyAndSell/MarketResource.h"
#include "module/market/buyAndSell/TradePage.h"
#include "net/RequestEvents.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <cstdio>

namespace
{

constexpr float left = 24;
constexpr float rowWidth = 528;
constexpr float headTop = tradePageTop + 10;
constexpr float listTop = headTop + 50;
// The ruled line stands at 76; the text areas end there and the button is centred above it.
constexpr float rowHeight = 80;

/// Where the columns stand. Numbers end at the right edge of theirs.
struct Column
{
    float x;
    float width;
};
// Measured from the left edge of a row; buildHead adds left, since the headings are not inside a
// row. Amounts end at 52 + 82 = 134, 4 short of the next column.
constexpr Column amountColumn{52, 82};
constexpr Column unitColumn{138, 59};
constexpr Column totalColumn{202, 64};
constexpr float remarkX = 278;
constexpr float widestButton = 122;
constexpr float inset = 16;

} // namespace

void OfferList::initUI()
{
    View::initUI();
    addPagePanel(*this, tradePageTop, bottom);
    buildHead();
    list = &addChild<RowList>(Point{rowWidth, listHeight()}, rowHeight);
    list->setPosition(left, listTop);
}

void OfferList::addListeners()
{
    View::addListeners();
    addListener(orderDone, this, &OfferList::onOrder);
    // A refusal fetches the list again without startOver, so the player keeps the scroll position.
    addListener(refusalOf(order), this, &OfferList::askServer);
}

void OfferList::onOrder(const Message& reply)
{
    // Nothing is requested here: BuyAndSellLogic itself asks for the new list once a purchase or
    // withdrawal has succeeded.
    if (reply.isSuccess())
    {
        startOver();
    }
}

void OfferList::startOver()
{
    list->setContentPosition({});
}

float OfferList::listHeight() const
{
    // Follows from bottom, which must therefore be set before initUI; 10 stay free below the list.
    return bottom - listTop - 10;
}

void OfferList::buildHead()
{
    buildImage("comp_table_head_bg", left, headTop);
    const auto heading = [this](std::string_view id, const Column& column, TextAlign align)
    {
        buildText({.text = L(id),
                   .area = {left + column.x, headTop, column.width, 44},
                   .size = 18,
                   .color = wood::label,
                   .align = align,
                   .isOneLine = true});
    };
    heading("0105008", amountColumn, TextAlign::right);
    heading("0105009", unitColumn, TextAlign::right);
    heading("0105010", totalColumn, TextAlign::right);
    heading(lastColumnId, {remarkX, 150}, TextAlign::left);
    refreshBtn = &buildButton({.picture = "comp_button_refresh",
                               .x = left + rowWidth - 70,
                               .y = headTop - 8,
                               .name = "button_refresh"});
}

void OfferList::showOffers(const std::vector<OfferEntry>& offers)
{
    list->clearRows();
    for (const OfferEntry& offer : offers)
    {
        addRow(offer);
    }
    // Rounded down, so that the empty lines do not outgrow the view: a height of 330 holds 4
    // lines, and 3 offers get one empty line below them.
    const auto linesInView = static_cast<std::size_t>(listHeight() / rowHeight);
    for (std::size_t line = offers.size(); line < linesInView; ++line)
    {
        addLine();
    }
}

Container& OfferList::addLine()
{
    auto& line = list->addRow<Container>();
    line.addChild<Quad>(rowWidth, rowHeight).setAlpha(0); // The whole row can be dragged.
    buildImage({.picture = "comp_hr_item", .y = rowHeight - 4, .parent = &line});
    return line;
}

/// With three decimals. Nobody knows the price of one in nothing.
std::string OfferList::unitPrice(const OfferEntry& offer)
{
    if (offer.amount == 0)
    {
        return "-";
    }
    char text[32];
    // The price is for the whole amount, so 500 for 2000 gives "0.250"; without the casts the
    // integer division would give 0.
    std::snprintf(text, sizeof text, "%.3f",
                  static_cast<double>(offer.price) / static_cast<double>(offer.amount));
    return text;
}

void OfferList::addRow(const OfferEntry& offer)
{
    Container& row = addLine();
    // A code that marketPicture does not know leaves the row without an icon, but with its numbers
    // and button.
    if (const std::string_view picture = marketPicture(offer.resource); !picture.empty())
    {
        buildImage({.picture = picture, .x = inset, .y = 18, .parent = &row});
    }
    buildNumber(NumUtil::withCommas(offer.amount), amountColumn.x, amountColumn.width, row);
    buildNumber(unitPrice(offer), unitColumn.x, unitColumn.width, row);
    buildNumber(NumUtil::withCommas(offer.price), totalColumn.x, totalColumn.width, row);
    // The id goes along with the button, and onTriggered reads it back as an int; with another
    // type any_cast would find nothing.
    DragButton& button = buildDragButton(action, offer.id);
    // Shrinks wide buttons but never enlarges one: a width of 244 gives a scale of 0.5, a width of
    // 100 stays at 1.
    button.setScale(std::min(1.0F, widestButton / button.width()));
    button.setPosition(rowWidth - button.width() - inset, (rowHeight - 4 - button.height()) / 2);
    button.setName(action.name + "_" + std::to_string(offer.id));
    row.addChild(button.shared_from_this());
    // Comes after the button is placed, because the remark may reach to 6 before its left edge.
    buildText({.text = offer.remark,
               .area = {remarkX, 0, button.x() - remarkX - 6, rowHeight - 4},
               .size = 18,
               .align = TextAlign::left,
               .isOneLine = true,
               .parent = &row});
}

void OfferList::buildNumber(const std::string& number, float x, float columnWidth, Container& row)
{
    buildText({.text = number,
               .area = {x, 0, columnWidth, rowHeight - 4},
               .size = 18,
               .color = parchment::value,
               .align = TextAlign::right,
               .isOneLine = true,
               .parent = &row});
}

void OfferList::onTriggered(Event& event)
{
    // Null if the target is of another type. The any_cast below also gives null when the data is
    // no int, and in both cases nothing is ordered.
    const auto* const button = dynamic_cast<DragButton*>(event.target);
    if (event.target == refreshBtn)
    {
        playTapSound();
        // The list goes back to its top at once, while the old offers stay until the reply leads
        // to showOffers.
        startOver();
        askServer();
    }
    else if (const int* const offer = button ? std::any_cast<int>(&button->data) : nullptr)
    {
        playTapSound();
        onChosen(*offer);
    }
}
