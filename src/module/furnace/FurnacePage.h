#pragma once

#include "module/sub/TabScreen.h"

/// Where the parchment of both pages lies.
struct FurnacePage
{
    static constexpr float top = TabScreen::pageTop;
    static constexpr float bottom = top + 770;
};
