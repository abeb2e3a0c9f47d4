/*
 * Shows a picture scaled to a given width and a fixed height, or a plain grey sheet.
 */
#include "module/sign/CaptchaImage.h"

#include <algorithm>

namespace
{

TexturePtr blankPaper()
{
    return engine::Texture::fromColor(CaptchaImage::blankSize.x, CaptchaImage::blankSize.y, 0xFFE1E1E1);
}

} // namespace

CaptchaImage::CaptchaImage(float widest) : TouchImage(blankPaper()), room(widest)
{
}

void CaptchaImage::showDigits(const TexturePtr& picture)
{
    setTexture(picture);
    // The smaller ratio wins: with room 100, a 200 by 44 picture gets min(0.5, 1) = 0.5.
    setScale(std::min(room / picture->width(), blankSize.y / picture->height()));
}

void CaptchaImage::wipe()
{
    showDigits(blankPaper());
}
