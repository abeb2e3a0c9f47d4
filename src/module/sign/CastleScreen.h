#pragma once

#include "core/view/View.h"

/// What the screens before the game have in common: a castle in the dark.
class CastleScreen : public View
{
protected:
    CastleScreen();

    /// `darkness`: 0 to 1.
    void buildCastle(float darkness = 143 / 255.0F);
};
