#pragma once

#include "core/view/Display.h"

/// Takes every touch in its area and is never seen.
class TouchBlocker : public Quad
{
public:
    TouchBlocker(float width, float height) : Quad(width, height, engine::black) { setAlpha(0); }
};
