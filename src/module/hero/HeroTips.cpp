#include "module/hero/HeroTips.h"

#include "core/view/TouchBlocker.h"

namespace
{

constexpr float top = 320;
constexpr float linesY = 110;
constexpr float lineHeight = 96;

} // namespace

void HeroTips::initUI()
{
    View::initUI();
    setName("hero_tips");
    setY(top);
    const auto width = static_cast<float>(stageW);
    const float height = static_cast<float>(stageH) - top;
    addChild<TouchBlocker>(width, height);
    buildImage("msgTips_bg", 0, 0, width, height);
    float y = linesY;
    for (const std::string_view textId : {"0110026", "0110027", "0110028", "0110029"})
    {
        buildText(
            {.text = L(textId), .area = {96, y, width - 192, lineHeight}, .size = 22, .color = wood::text});
        y += lineHeight;
    }
}

void HeroTips::addListeners()
{
    View::addListeners();
    addEventListener(UiEvent::touch, this, &HeroTips::onTouch);
}

void HeroTips::onTouch(const TouchEvent& event)
{
    if (event.on(*this, TouchPhase::ended))
    {
        dispose();
    }
}
