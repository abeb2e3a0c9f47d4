/*
 * Shows up to ten found camps as a table of numbers and places, and asks for the field of the one
 * that is tapped. The constructor takes over the cells, initUI() builds the headings and ten rows,
 * and `rows` ties each button to its cell. onTriggered() looks the tapped button up there and
 * leaves other targets to the base.
 */
#include "module/map/field/search/SearchFieldResult.h"

#include "module/comp/Scale9Image.h"
#include "module/map/field/FieldLogic.h"
#include "utils/Tool.h"

#include <algorithm>
#include <utility>

namespace
{

// Camps beyond the tenth are not shown. Headings and rows take 40 + 10 * 55 = 590 of the height of
// 690 set in the constructor, so more rows would need a taller popup.
constexpr std::size_t mostRows = 10;
constexpr float rowHeight = 55;
constexpr float rowWidth = 508;
constexpr float columnsHeight = 40;
constexpr float numberX = 34;
constexpr float placeX = 160;
constexpr engine::AlphaColor pressed = 0x30A06A2C;
constexpr double seconds = 0.5;

} // namespace

SearchFieldResult::SearchFieldResult(std::vector<int> found) : cells(std::move(found))
{
    bgH = 690;
    opening = {.seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.seconds = seconds, .easing = Easing::easeInBack};
}

void SearchFieldResult::initUI()
{
    PopupFrameView::initUI();
    buildHead(L("0150000"));
    const float top = bg->y() + headHeight;
    buildColumns(top);
    // Runs over the places in the table and not over `cells`, so the height is filled even when
    // nothing was found.
    for (std::size_t index = 0; index < mostRows; ++index)
    {
        buildRow(index, top + columnsHeight + static_cast<float>(index) * rowHeight);
    }
}

void SearchFieldResult::buildColumns(float y)
{
    buildImage("comp_table_head_bg", bg->x() + 6, y, bg->width() - 12, columnsHeight);
    const auto buildHeading = [&](std::string_view textId, float x)
    {
        buildText({.text = L(textId),
                   .area = {bg->x() + x, y, 200, columnsHeight},
                   .size = 18,
                   .color = wood::label,
                   .align = TextAlign::left});
    };
    buildHeading("0150001", numberX);
    buildHeading("0150002", placeX);
}

/// Empty ones show where camps would be.
void SearchFieldResult::buildRow(std::size_t index, float y)
{
    // Centres the row in the popup. The words below are placed from the edge of `bg` instead, with
    // the offsets that the headings use, so that the columns line up.
    const float x = bg->x() + (bg->width() - rowWidth) / 2;
    // Drawn before the check, so an empty row gets its rule too.
    buildImage("mission_hr", x, y + rowHeight - 4);
    if (index >= cells.size())
    {
        return;
    }
    // The button covers the whole row and is invisible until pressed. It is built before the
    // words, which therefore lie above its colour.
    Button& button = buildButton({.up = Texture::fromColor(rowWidth, rowHeight, 0),
                                  .down = Texture::fromColor(rowWidth, rowHeight, pressed),
                                  .x = x,
                                  .y = y,
                                  .name = "camp_" + std::to_string(index + 1)});
    // Remembers the cell itself, so a tap needs no index worked out from the button's name or
    // position.
    rows.push_back({&button, cells[index]});
    const auto buildWord = [&](const std::string& text, float place)
    {
        buildText({.text = text,
                   .area = {bg->x() + place, y, 200, rowHeight - 4},
                   .color = parchment::value,
                   .align = TextAlign::left});
    };
    buildWord(std::to_string(index + 1), numberX);
    buildWord(Tool::ins().gridId2String(cells[index]), placeX);
    Image& go = buildImage("returnBBS", x + rowWidth - 60);
    // Centred in the 51 above the rule, not in the full 55.
    go.setY(y + (rowHeight - 4 - go.height()) / 2);
}

void SearchFieldResult::onTriggered(Event& event)
{
    // Compares addresses: the target must be the very button that buildRow() stored.
    const auto row = std::ranges::find(rows, event.target, &Row::button);
    if (row == rows.end())
    {
        PopupFrameView::onTriggered(event);
        return;
    }
    playTapSound();
    FieldLogic::ins().reqFieldInfo(row->gridId, true, true);
    close();
}
