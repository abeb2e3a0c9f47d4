#include "engine/display/TextField.h"

#include "engine/render/Renderer.h"
#include "engine/text/GlyphAtlas.h"
#include "engine/text/TextLayout.h"

#include <algorithm>

namespace engine
{

namespace
{
constexpr float margin = 2; // Around a text whose field takes its size.
constexpr float smallestSize = 6;
} // namespace

struct TextField::Layout
{
    TextLayout text;
    Point origin; ///< Of the text's upper left corner in the field.
    Rect fieldArea;
    std::vector<float> lineStarts;
};

TextField::TextField(float width, float height, std::string text, TextStyle style)
    : box{width, height}, content(std::move(text)), textStyle(std::move(style))
{
}

TextField::~TextField() = default;

void TextField::changed()
{
    cachedLayout.reset();
    invalidate();
}

void TextField::setText(std::string text)
{
    if (content != text || !runs.empty())
    {
        content = std::move(text);
        runs.clear();
        changed();
    }
}

void TextField::setRuns(std::vector<TextRun> newRuns)
{
    runs = std::move(newRuns);
    content.clear();
    for (const TextRun& run : runs)
    {
        content += run.text;
    }
    changed();
}

void TextField::setStyle(TextStyle style)
{
    textStyle = std::move(style);
    changed();
}

void TextField::setColor(Color color)
{
    textStyle.color = color;
    invalidate();
}

void TextField::setFontSize(float size)
{
    textStyle.size = size;
    changed();
}

void TextField::setAlign(HorizontalAlign newHorizontal, VerticalAlign newVertical)
{
    horizontal = newHorizontal;
    vertical = newVertical;
    changed();
}

void TextField::setAutoSize(AutoSize newAutoSize)
{
    autoSize = newAutoSize;
    changed();
}

void TextField::setShrinkToFit(bool shrink)
{
    shrinkToFit = shrink;
    changed();
}

void TextField::setWordWrap(bool wrap)
{
    wordWrap = wrap;
    changed();
}

void TextField::setLineSpacing(float points)
{
    lineSpacing = points;
    changed();
}

void TextField::setWidth(float width)
{
    box.x = scaleX() == 0 ? width : width / std::abs(scaleX());
    changed();
}

void TextField::setHeight(float height)
{
    box.y = scaleY() == 0 ? height : height / std::abs(scaleY());
    changed();
}

const TextField::Layout& TextField::layout() const
{
    if (cachedLayout)
    {
        return *cachedLayout;
    }
    const std::vector<TextRun> single{{content, textStyle.color, textStyle.underline, ""}};
    const bool fitsWidth = autoSize == AutoSize::horizontal || autoSize == AutoSize::both;
    const bool fitsHeight = autoSize == AutoSize::vertical || autoSize == AutoSize::both;
    const float wrapWidth = wordWrap && !fitsWidth ? std::max(1.0F, box.x) : 0;

    TextStyle style = textStyle;
    TextLayout text = layOutText(runs.empty() ? single : runs, style, wrapWidth, lineSpacing);
    while (shrinkToFit && style.size > smallestSize && (text.width > box.x || text.height > box.y))
    {
        style.size -= 1;
        text = layOutText(runs.empty() ? single : runs, style, wrapWidth, lineSpacing);
    }

    const Rect area{0, 0, fitsWidth ? text.width + 2 * margin : box.x,
                    fitsHeight ? text.height + 2 * margin : box.y};
    const auto along = [](int align, float free) { return free * static_cast<float>(align) / 2; };
    const Point origin{0, fitsHeight ? margin : along(static_cast<int>(vertical), area.height - text.height)};
    std::vector<float> lineStarts;
    for (const TextLayout::Line& line : text.lines)
    {
        lineStarts.push_back(fitsWidth ? margin + along(static_cast<int>(horizontal), text.width - line.width)
                                       : along(static_cast<int>(horizontal), area.width - line.width));
    }
    cachedLayout = std::make_unique<Layout>(Layout{std::move(text), origin, area, std::move(lineStarts)});
    return *cachedLayout;
}

Rect TextField::ownBounds() const
{
    return autoSize == AutoSize::none ? Rect{0, 0, box.x, box.y} : layout().fieldArea;
}

Rect TextField::textBounds() const
{
    const Layout& current = layout();
    const auto left = std::ranges::min_element(current.lineStarts);
    return {left == current.lineStarts.end() ? 0 : *left, current.origin.y, current.text.width,
            current.text.height};
}

std::string TextField::linkAt(Point local) const
{
    const Layout& current = layout();
    for (std::size_t index = 0; index < current.text.lines.size(); ++index)
    {
        const TextLayout::Line& line = current.text.lines[index];
        const float y = local.y - current.origin.y - line.top;
        if (y < 0 || y >= current.text.lineHeight)
        {
            continue;
        }
        for (std::size_t glyph = line.firstGlyph; glyph < line.firstGlyph + line.glyphCount; ++glyph)
        {
            const TextLayout::Glyph& letter = current.text.glyphs[glyph];
            const float x = local.x - current.lineStarts[index] - letter.pen.x;
            if (x >= 0 && x < letter.advance && letter.run < runs.size())
            {
                return runs[letter.run].link;
            }
        }
    }
    return {};
}

void TextField::render(Renderer& renderer)
{
    const Layout& current = layout();
    const TextLayout& text = current.text;
    const float sharpness = renderer.sharpness();
    if (sharpness <= 0)
    {
        return;
    }
    const float pixelSize = text.size * sharpness;
    for (std::size_t index = 0; index < text.lines.size(); ++index)
    {
        const TextLayout::Line& line = text.lines[index];
        const Point start = renderer.snap({current.lineStarts[index], current.origin.y + line.baseLine});
        for (std::size_t glyph = line.firstGlyph; glyph < line.firstGlyph + line.glyphCount; ++glyph)
        {
            const TextLayout::Glyph& letter = text.glyphs[glyph];
            const bool hasRuns = letter.run < runs.size();
            const Color color = hasRuns ? runs[letter.run].color : textStyle.color;
            const Point pen{start.x + letter.pen.x, start.y + letter.pen.y - line.baseLine};
            if (hasRuns ? runs[letter.run].underline : textStyle.underline)
            {
                renderer.colorQuad({pen.x, pen.y + text.size * 0.12F, letter.advance, text.size * 0.06F},
                                   color);
            }
            const GlyphAtlas::Entry& picture =
                GlyphAtlas::ins().glyph(*letter.font, letter.index, pixelSize, textStyle.bold);
            if (picture.page)
            {
                renderer.quad(picture.page,
                              {pen.x + picture.area.x / sharpness, pen.y + picture.area.y / sharpness,
                               picture.area.width / sharpness, picture.area.height / sharpness},
                              picture.uv, color);
            }
        }
    }
}

} // namespace engine
