/*
 * Builds the parts shared by the screens that derive from it. The frame goes into the flattened
 * container with the castle, while the button is added separately and returned so that the caller
 * can recognise its events.
 */
#include "module/sign/register/NewLordScreen.h"

#include "core/view/Clips.h"

#include <numbers>

void NewLordScreen::buildGround(const std::string& frame)
{
    buildCastle();
    Image& border =
        buildImage({.picture = frame, .y = static_cast<float>(stageH), .parent = flattenCtn.get()});
    // A quarter turn anticlockwise makes the picture rise from its origin, hence the y at the
    // bottom of the stage.
    border.setRotation(-std::numbers::pi_v<float> / 2);
}

Button& NewLordScreen::buildCreateButton(const std::string& caption, float clipY)
{
    Button& button = buildButton({.picture = "comp_button_red_247_69",
                                  .caption = caption,
                                  .y = 840,
                                  .size = 35,
                                  .isOrder = true, // Or a double tap would take the proposed name.
                                  .name = "button_create"});
    button.setX((static_cast<float>(stageW) - button.width()) / 2);
    MovieClip& swords = addClip(button, "ButtonFight", 8, {-40, clipY}, 2);
    button.setChildIndex(swords, 0); // They cross behind the caption.
    return button;
}
