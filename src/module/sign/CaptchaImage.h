#pragma once

#include "module/comp/TouchImage.h"

/// The digits that only a person can read. Blank until they have come; a tap on it asks for others.
class CaptchaImage : public TouchImage
{
public:
    static constexpr Point blankSize{100, 44};

    /// Digits are as high as the blank, if there is room for their width.
    explicit CaptchaImage(float widest = blankSize.x);

    void showDigits(const TexturePtr& picture);
    void wipe();

private:
    float room;
};
