#include "engine/display/TextField.h"

#include "engine/render/Renderer.h"
#include "engine/text/TextPicture.h"

#include <algorithm>

namespace engine
{

namespace
{
constexpr float margin = 2; // Around a text whose field takes its size.
constexpr float smallestSize = 6;
constexpr float smallestBeforeCut = 12;      // A text that may end early does so before nobody can read it.
constexpr std::size_t longestCaption = 1000; ///< Bytes.
} // namespace

TextField::TextField(float width, float height, std::string text, TextStyle style)
    : box{width, height}, textStyle(std::move(style))
{
    setText(std::move(text));
}

TextField::~TextField() = default;

void TextField::changed()
{
    cachedLayout.reset();
    picture.reset();
    invalidate();
}

void TextField::setText(std::string text)
{
    if (content == text && isPlain && !runs.empty())
    {
        return;
    }
    content = std::move(text);
    runs.assign(1, {content, textStyle.color, textStyle.underline, ""});
    isPlain = true;
    changed();
}

void TextField::setRuns(std::vector<TextRun> newRuns)
{
    runs = std::move(newRuns);
    isPlain = false;
    content.clear();
    for (const TextRun& run : runs)
    {
        content += run.text;
    }
    changed();
}

void TextField::setStyle(TextStyle style)
{
    setColor(style.color);
    if (textStyle == style)
    {
        return;
    }
    textStyle = std::move(style);
    if (isPlain)
    {
        runs.front().underline = textStyle.underline;
    }
    changed();
}

void TextField::setColor(Color color)
{
    if (textStyle.color == color)
    {
        return;
    }
    textStyle.color = color;
    if (isPlain)
    {
        runs.front().color = color;
    }
    invalidate(); // The letters stay where they are.
}

void TextField::setGlow(std::optional<Glow> glow)
{
    picture.reset();
    DisplayObject::setGlow(glow);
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

void TextField::setCutOff(bool cut)
{
    cutOff = cut;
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

const TextLayout& TextField::layout() const
{
    if (!cachedLayout)
    {
        cachedLayout = std::make_unique<TextLayout>(fittingLayout());
        align(*cachedLayout);
    }
    return *cachedLayout;
}

/// Looks for the largest letters that fit, if they may shrink; words that would be cut don't fit.
TextLayout TextField::fittingLayout() const
{
    const float wrapWidth = wordWrap && !fitsWidth() ? std::max(1.0F, box.x) : 0;
    const auto isTooLarge = [this](const TextLayout& text)
    { return text.width > box.x || text.height > box.y; };

    TextStyle style = textStyle;
    TextLayout text = layOutText(runs, style, wrapWidth);
    std::optional<TextLayout> withCutWords; // Better than letters that nobody can read.
    const float smallest = cutOff ? smallestBeforeCut : smallestSize;
    // An endless text would take too long to try in every size.
    const float step = content.size() > longestCaption ? style.size - smallest : 1;
    while (shrinkToFit && style.size > smallest && (isTooLarge(text) || text.cutsWords))
    {
        if (!isTooLarge(text) && !withCutWords)
        {
            withCutWords = std::move(text);
        }
        style.size -= step;
        text = layOutText(runs, style, wrapWidth);
    }
    return text.cutsWords && withCutWords ? std::move(*withCutWords) : text;
}

void TextField::align(TextLayout& text) const
{
    const auto fittingLines =
        static_cast<std::size_t>(std::max(1.0F, box.y / std::max(1.0F, text.lineHeight)));
    if (cutOff && text.lines.size() > fittingLines)
    {
        text.lines.resize(fittingLines);
        text.height = static_cast<float>(fittingLines) * text.lineHeight;
    }
    const auto startOf = [](auto align, float free) { return free * static_cast<float>(align) / 2; };
    const float left = fitsWidth() ? margin : 0;
    const float width = fitsWidth() ? text.width : box.x;
    const float top = fitsHeight() ? margin : startOf(vertical, box.y - text.height);
    for (TextLayout::Line& line : text.lines)
    {
        line.left = left + startOf(horizontal, width - line.width);
        line.top += top;
    }
}

Rect TextField::ownBounds() const
{
    if (autoSize == AutoSize::none)
    {
        return {0, 0, box.x, box.y}; // Known without its letters.
    }
    return {0, 0, fitsWidth() ? layout().width + 2 * margin : box.x,
            fitsHeight() ? layout().height + 2 * margin : box.y};
}

Rect TextField::textBounds() const
{
    const TextLayout& text = layout();
    if (text.lines.empty())
    {
        return {};
    }
    const float left = std::ranges::min(text.lines, {}, &TextLayout::Line::left).left;
    return {left, text.lines.front().top, text.width, text.height};
}

std::string TextField::linkAt(Point local) const
{
    const TextLayout& text = layout();
    for (const TextLayout::Line& line : text.lines)
    {
        if (local.y < line.top || local.y >= line.top + text.lineHeight)
        {
            continue;
        }
        for (std::size_t index = line.firstGlyph; index < line.firstGlyph + line.glyphCount; ++index)
        {
            const TextLayout::Glyph& glyph = text.glyphs[index];
            const float x = local.x - line.left - glyph.pen.x;
            if (x >= 0 && x < glyph.advance)
            {
                return runs[glyph.run].link;
            }
        }
    }
    return {};
}

/// While a text grows or turns, letters of nearly the right size will do; where it rests it gets its own.
Point TextField::chooseSharpness(const Renderer& renderer)
{
    const Point exact = renderer.sharpness();
    const Point rough = renderer.roughSharpness();
    const bool isResting = exact == rough || lastSharpness == exact;
    lastSharpness = exact;
    if (!isResting)
    {
        invalidate(); // The next frame tells whether it rests.
    }
    return isResting ? exact : rough;
}

void TextField::render(Renderer& renderer)
{
    const TextLayout& text = layout();
    if (text.lines.empty() || !renderer.canSee(textBounds()))
    {
        return;
    }
    const Point sharpness = chooseSharpness(renderer);
    if (!picture || !picture->isUsable(sharpness))
    {
        picture = std::make_unique<TextPicture>(text, runs, textStyle.bold, sharpness, glow());
    }
    picture->draw(renderer, runs);
}

} // namespace engine
