/*
 * Lays out the three texts of a row in fixed columns, so that rows below one another line up.
 */
#include "module/act/ListBox.h"

void ListBox::initUI()
{
    struct Column
    {
        float x;
        float width;
    };
    // The columns end at 214, 364 and 479, within the 480 of PointRankPage's bands.
    constexpr std::array columns{Column{14, 200}, Column{214, 150}, Column{379, 100}};
    constexpr float lineHeight = 30;
    View::initUI();
    for (std::size_t index = 0; index < columns.size(); ++index)
    {
        buildText({.text = texts.at(index),
                   .area = {columns.at(index).x, 0, columns.at(index).width, lineHeight},
                   .color = color,
                   .align = TextAlign::left,
                   .isOneLine = true});
    }
}
