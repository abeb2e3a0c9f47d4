#pragma once

#include "engine/display/Image.h"
#include "engine/platform/Application.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <iomanip>
#include <sstream>
#include <string>

/// A stage of 100 x 100 points in a window of as many pixels, without a display.
class DrawingTest : public testing::Test
{
protected:
    /// Draws the stage anew: look() first, then ask for colours.
    void look() { picture = application.screenshot(); }

    /// The colour at a point as it was last looked at, like "ff8000"; a difference of 2 in any part doesn't
    /// count.
    testing::AssertionResult shows(int x, int y, engine::Color expected) const
    {
        const engine::Color seen = picture.pixel(x, y) & 0xFFFFFF;
        const auto differs = [seen, expected](int shift)
        {
            const auto part = [shift](engine::Color color)
            { return static_cast<int>(color >> shift & 0xFF); };
            return std::abs(part(seen) - part(expected)) > 2;
        };
        if (differs(0) || differs(8) || differs(16))
        {
            std::ostringstream words;
            words << std::hex << std::setfill('0') << "at " << std::dec << x << ", " << y << std::hex
                  << " is " << std::setw(6) << seen << ", not " << std::setw(6) << expected;
            return testing::AssertionFailure() << words.str();
        }
        return testing::AssertionSuccess();
    }

    engine::Application application{{.stageWidth = 100, .stageHeight = 100, .verticalSync = false}};
    engine::Stage& stage = application.stage();
    engine::Bitmap picture{1, 1};
};
