#pragma once

#include "module/sign/CastleScreen.h"

/// What the screens of a new lord have in common: the dark castle, a frame, and one large button.
class NewLordScreen : public CastleScreen
{
protected:
    /// `frame`: a picture that lies on its side.
    void buildGround(const std::string& frame);
    Button& buildCreateButton(const std::string& caption, float clipY);
};
