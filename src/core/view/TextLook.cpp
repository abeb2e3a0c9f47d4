#include "core/view/TextLook.h"

#include "core/view/Palette.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr const char* titleFont = "Cinzel";
constexpr engine::Color rimColor = 0x1A0F08;

/// Points; a seventeenth of the letters' size.
float rimWidth(float textSize)
{
    return std::clamp(textSize / 17, 1.1F, 2.0F);
}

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
        text.setGlow(engine::Glow{
            .color = rimColor, .alpha = 0.95F, .blur = rimWidth(text.style().size), .strength = 2});
    }
}

void addShade(TextField& text)
{
    const engine::Color color = text.style().color;
    const auto darker = [color](unsigned shift) { return (color >> shift & 0xFFU) * 2 / 5 << shift; };
    text.setGlow(engine::Glow{.color = darker(16) | darker(8) | darker(0),
                              .alpha = 1,
                              .blur = rimWidth(text.style().size),
                              .strength = 1.5F});
}

void keepInOneLine(TextField& text)
{
    text.setAlign(engine::HorizontalAlign::left, engine::VerticalAlign::center);
    text.setWordWrap(false);
    text.setShrinkToFit(true);
}

void showFact(TextField& line, std::string label, std::string value)
{
    const engine::Color color = line.style().color;
    line.setRuns({{.text = std::move(label), .color = isLight(color) ? wood::label : parchment::label},
                  {.text = std::move(value), .color = color}});
}

std::string orDash(const std::string& value)
{
    return value.empty() ? "-" : value;
}

engine::TextStyle captionStyle(const std::string& fontName, float size, engine::Color color)
{
    constexpr float smallestTitle = 16; // Its thin strokes get lost in smaller letters.
    const bool isTitle = fontName.empty() && isLight(color) && size >= smallestTitle;
    return {.font = isTitle ? titleFont : fontName, .size = size, .color = color};
}

engine::TextStyle titleStyle(const std::string& fontName, float size, engine::Color color)
{
    return {.font = fontName.empty() ? titleFont : fontName, .size = size, .color = color};
}
