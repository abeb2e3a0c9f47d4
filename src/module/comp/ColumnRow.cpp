/*
 * Fills one table row. Texts and pictures go into the cell that cellOf derives from a column's
 * number, while taps and small buttons are DragButtons whose data dataOf reads back. The columns
 * are held by reference, so the owner's list must outlive the row.
 */
#include "module/comp/ColumnRow.h"

#include <utility>

namespace
{

constexpr engine::AlphaColor pressed = 0x30A06A2C;
constexpr float ruleHeight = 4;

} // namespace

void ColumnRow::initUI()
{
    addChild<Quad>(width, height).setAlpha(0); // A finger drags the list wherever it touches the row.
    buildImage("sub_list_item_hr", 0, height - ruleHeight, width);
}

// The rule at the foot is left out: in a row 66 high a cell is 62 high. A column number out of
// range throws, because of at.
Rect ColumnRow::cellOf(std::size_t column) const
{
    return {columns.at(column).x, 0, columns.at(column).width, height - ruleHeight};
}

void ColumnRow::addText(std::size_t column, const std::string& text, float size, engine::Color color)
{
    buildText({.text = text,
               .area = cellOf(column),
               .size = size,
               .color = color,
               .align = columns.at(column).align,
               .isOneLine = true});
}

void ColumnRow::addPicture(std::size_t column, const Picture& picture)
{
    Image& image = buildImage(picture);
    const Rect cell = cellOf(column);
    // Centred by the picture's own size: one 40 wide, in a cell 80 wide at 210, stands at 230.
    image.setPosition(cell.x + (cell.width - image.width()) / 2, (cell.height - image.height()) / 2);
}

void ColumnRow::addPlace(std::size_t column, int place)
{
    constexpr int medals = 3;
    // Any other number, 0 and below included, is written as text.
    if (place >= 1 && place <= medals)
    {
        addPicture(column, "rank_" + std::to_string(place));
        return;
    }
    addText(column, std::to_string(place), 22);
}

void ColumnRow::addPair(std::size_t column, const std::string& upper, const std::string& lower,
                        Line important)
{
    constexpr float largeHeight = 30;
    constexpr float smallHeight = 24;
    const Rect cell = cellOf(column);
    // One large and one small line make 30 + 24 = 54, so starting 27 above the middle centres the
    // pair whichever line is the important one. In a cell 62 high they reach from 4 to 58.
    float y = cell.height / 2 - 27;
    for (const auto& [text, line] : {std::pair(&upper, Line::upper), {&lower, Line::lower}})
    {
        const bool isLarge = line == important;
        const float lineHeight = isLarge ? largeHeight : smallHeight;
        buildText({.text = *text,
                   .area = {cell.x, y, cell.width, lineHeight},
                   .size = isLarge ? 22.F : 18.F,
                   .color = isLarge ? parchment::value : parchment::label,
                   .align = TextAlign::left,
                   .isOneLine = true});
        y += lineHeight;
    }
}

void ColumnRow::addSentence(std::size_t column, const std::string& text)
{
    // Without isOneLine, unlike addText, so that a long text can wrap within the cell.
    buildText({.text = text, .area = cellOf(column), .size = 18, .align = columns.at(column).align});
}

void ColumnRow::addTap(std::string name, std::any data)
{
    buildDragButton({.up = Texture::fromColor(width, height, 0),
                     .down = Texture::fromColor(width, height, pressed),
                     .name = std::move(name)},
                    std::move(data));
}

void ColumnRow::addButton(int place, ButtonSettings look, std::any data)
{
    constexpr Point size{70, 50};
    constexpr float gap = 6;
    constexpr float margin = 10; // As wide as the texts keep at the other end.
    // Place 0 begins at 500 - 10 - 70 = 420 and place 1 at 344. Any position the caller has set in
    // look is overwritten.
    look.x = width - margin - size.x - static_cast<float>(place) * (size.x + gap);
    look.y = (height - ruleHeight - size.y) / 2;
    buildDragButton(std::move(look), std::move(data));
}
