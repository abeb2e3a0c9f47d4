#include "core/view/TextLook.h"

namespace
{

constexpr const char* titleFont = "Cinzel";
constexpr engine::Glow rim{.color = 0x1A0F08, .alpha = 0.95F, .blur = 1.2F, .strength = 2};

bool isLight(engine::Color color)
{
    const unsigned red = color >> 16U & 0xFFU;
    const unsigned green = color >> 8U & 0xFFU;
    const unsigned blue = color & 0xFFU;
    return 3 * red + 6 * green + blue > 5 * 0xFFU; // As bright as the eye finds them.
}

} // namespace

void addRim(TextField& text)
{
    if (isLight(text.style().color))
    {
        text.setGlow(rim);
    }
}

engine::TextStyle captionStyle(const std::string& fontName, float size, engine::Color color)
{
    return {.font = fontName.empty() && isLight(color) ? titleFont : fontName, .size = size, .color = color};
}
