#pragma once

#include "engine/text/Font.h"

namespace engine
{

/// A soft edge around a letter, which keeps it readable on any picture.
struct GlyphRim
{
    float blur = 0; ///< Pixels.
    float strength = 1;
    float alpha = 1;

    auto operator<=>(const GlyphRim&) const = default;
};

/// The rim alone; the letter is drawn upon it.
GlyphPicture drawRim(const GlyphPicture& letter, const GlyphRim& rim);

} // namespace engine
