/*
 * Lays an animated light over a button and, if there are frames, starts it at a random one
 * whenever the button comes onto the stage. The light is made in onMade, which must run before
 * setLight or onStageChanged.
 */
#include "module/activity/icon/ActivityIcon.h"

#include "core/view/View.h"

#include <random>

namespace
{

constexpr float framesPerSecond = 8;

/// Neighbours don't flicker in step.
int chooseFrame(int count)
{
    static std::minstd_rand random;
    // Both ends are included: 12 frames give 0 to 11. The count must be at least 1, which the
    // caller checks.
    return std::uniform_int_distribution(0, count - 1)(random);
}

} // namespace

ActivityIcon::ActivityIcon(std::string_view picture) : Button(Picture(picture))
{
}

void ActivityIcon::onMade()
{
    Button::onMade();
    // Measured before the light is added, which could make the button larger.
    const float width = this->width();
    const float height = this->height();
    const auto frames =
        View::asset ? View::asset->textures("mc_activity_icon_light") : std::vector<TexturePtr>();
    light = &addChild<MovieClip>(frames, framesPerSecond);
    light->setPosition((width - light->width()) / 2, (height - light->height()) / 2);
    light->setTouchable(false);
    setLight(false);
}

void ActivityIcon::setLight(bool isShown)
{
    light->setVisible(isShown);
    isShown ? light->play() : light->pause();
}

void ActivityIcon::onStageChanged(bool isOnStage)
{
    Button::onStageChanged(isOnStage);
    if (isOnStage && light->frameCount() > 0)
    {
        light->setCurrentFrame(chooseFrame(light->frameCount()));
    }
}
