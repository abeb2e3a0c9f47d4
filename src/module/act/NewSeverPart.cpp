/*
 * Draws one part of the event from the top down, with `y` moving past each block: title band,
 * period, description, then either the prize texts or a link to them. The part's index picks its
 * texts from a table of two entries, so an index above 1 makes texts.at() throw.
 */
#include "module/act/NewSeverPart.h"

#include "Assets.h"
#include "module/act/ActLink.h"

#include <array>

namespace
{

/// The numbers of a part's texts, and how they are joined.
struct Texts
{
    std::string_view title;
    std::string_view description;
    bool namesEnd; ///< The description ends with the last day.
    float prizesHeight;
};

// The order must match that of the parts, since prizes() tests the same index.
constexpr std::array texts{
    Texts{"0123002", "0123003", false, 150},
    Texts{"0123006", "0123007", true, 510},
};

} // namespace

void NewSeverPart::initUI()
{
    constexpr float gap = 10;
    constexpr float periodHeight = 28;
    constexpr float descriptionHeight = 120;
    const Texts& part = texts.at(index);
    View::initUI();
    const Image& band = buildImage(Assets::getTexture("red_line"), 0, 0, width);
    buildText({.text = L(part.title),
               .area = {14, 0, width - 28, band.height()},
               .size = 22,
               .color = wood::title,
               .align = TextAlign::left});
    float y = band.height() + gap;
    const std::string end = NumUtil::second5Date(data.endTime);
    buildText({.text = NumUtil::second5Date(data.startTime) + "-" + end,
               .area = {0, y, width, periodHeight},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::right});
    y += periodHeight + gap;
    buildText({.text = L(part.description) + (part.namesEnd ? end : ""),
               .area = {0, y, width, descriptionHeight},
               .align = TextAlign::topLeft});
    y += descriptionHeight + gap;
    if (showsPrizes)
    {
        buildText({.text = prizes(), .area = {0, y, width, part.prizesHeight}, .align = TextAlign::topLeft});
        return;
    }
    // The link carries the part's index, which NewSeverView hands to buildPrizes.
    auto& link = addChild<ActLink>(L("0123014"), index);
    link.setPosition(width - link.width(), y);
}

std::string NewSeverPart::prizes() const
{
    // Part 0 has two paragraphs. The other has two lines, then four paragraphs, each set off by an
    // empty line.
    if (index == 0)
    {
        return L("0123004") + "\n\n" + L("0123005");
    }
    std::string text = L("0123008") + "\n" + L("0123009");
    for (const char* const place : {"0123010", "0123011", "0123012", "0123013"})
    {
        text += "\n\n" + L(place);
    }
    return text;
}
