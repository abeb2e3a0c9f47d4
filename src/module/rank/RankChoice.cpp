/*
 * Places one radio button per line from left to right and writes its caption over it; radios() may
 * be called only after initUI has set the group.
 */
#include "module/rank/RankChoice.h"

#include "module/comp/RadioLines.h"

void RankChoice::initUI()
{
    View::initUI();
    constexpr float captionLeft = 42;
    constexpr float gap = 4;
    std::vector<RadioLine> places;
    for (const Line& line : lines)
    {
        // The places so far give the index: at a width of 104 the second starts at 104.
        places.push_back({line.name, {lineWidth * static_cast<float>(places.size()), 0, lineWidth, height}});
    }
    group = &addRadios(*this, places);
    for (std::size_t index = 0; index < lines.size(); ++index)
    {
        buildText({.text = L(lines[index].textId),
                   .area = {places[index].area.x + captionLeft, 0, lineWidth - captionLeft - gap, height},
                   .size = 18,
                   .color = wood::text,
                   .align = TextAlign::left,
                   .isOneLine = true});
    }
}
