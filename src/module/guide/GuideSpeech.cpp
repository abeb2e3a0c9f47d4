/*
 * Builds the panel, the lady and the text field; say() writes through a pointer that initUI()
 * sets, so it must not be called before.
 */
#include "module/guide/GuideSpeech.h"

#include "module/comp/Panels.h"

void GuideSpeech::initUI()
{
    constexpr float frameHeight = 13;
    View::initUI();
    addFlatten(makeDialogPanel(static_cast<float>(stageW), height));
    Image& lady = buildImage("newbie_guide_mm");
    lady.setY(height - frameHeight - lady.height());
    words = &buildText({.area = {218, 40, 325, 150},
                        .size = 22,
                        .color = parchment::value,
                        .align = TextAlign::topLeft,
                        .name = "guide_words"});
}
