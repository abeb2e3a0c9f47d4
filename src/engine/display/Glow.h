#pragma once

#include "engine/display/Color.h"

namespace engine
{

/// A blurred, tinted copy of an object's outline, drawn behind it or, as a highlight, above it.
struct Glow
{
    bool operator==(const Glow&) const = default;

    Color color = black;
    float alpha = 1;
    float blur = 1; ///< Points.
    float strength = 1;
    float offsetX = 0;
    float offsetY = 0;
    bool above = false;
};

} // namespace engine
