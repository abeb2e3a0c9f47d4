#pragma once

#include "art/paint/Canvas.h"

namespace art
{

/// How text looks that is part of a picture.
struct Lettering
{
    /// "title" (capitals with serifs) or "text".
    std::string font = "title";
    double size = 24;
    Ramp fill = {{0, Colour(0xFFF0BA)}, {1, Colour(0xDEA03E)}};
    double outline = 2;
    Colour outlineColour = colours::ink;
};

/// The text on its own, cut tightly around the line (its height is that of the font).
Canvas lettering(const std::string& text, double scale, const Lettering& style = {});

/// As `lettering`, made smaller where it would be wider than `width`.
Canvas letteringWithin(const std::string& text, double width, double scale, Lettering style = {});

} // namespace art
