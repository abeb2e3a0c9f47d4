#pragma once

#include "engine/display/DisplayObject.h"

#include <string>
#include <vector>

namespace engine
{

class TextPicture;
struct TextLayout;

enum class HorizontalAlign
{
    left,
    center,
    right
};

enum class VerticalAlign
{
    top,
    center,
    bottom
};

/// In which directions a field takes the size of its text.
enum class AutoSize
{
    none,
    horizontal,
    vertical,
    both
};

struct TextStyle
{
    std::string font; ///< A family name or the face of a registered bitmap font; empty: the interface font.
    float size = 12;
    Color color = black;
    bool bold = false;
    bool underline = false;

    bool operator==(const TextStyle&) const = default;
};

/// A piece of a text with a colour of its own.
struct TextRun
{
    std::string text;
    Color color = black;
    bool underline = false;
    std::string link; ///< What a tap on it means to the owner; empty: nothing.
};

/// A text in a box.
class TextField : public DisplayObject
{
public:
    TextField(float width, float height, std::string text = "", TextStyle style = {});
    ~TextField() override;

    const std::string& text() const { return content; }
    void setText(std::string text);

    /// Several colours in one text.
    void setRuns(std::vector<TextRun> newRuns);

    const TextStyle& style() const { return textStyle; }
    void setStyle(TextStyle style);
    void setColor(Color color);
    void setFontSize(float size);

    void setAlign(HorizontalAlign newHorizontal, VerticalAlign newVertical);
    void setAutoSize(AutoSize newAutoSize);

    /// Makes the text smaller until it fits the box.
    void setShrinkToFit(bool shrink);

    /// Breaks lines at the box's width; on at the start.
    void setWordWrap(bool wrap);

    /// Leaves out the lines that don't fit the box any more.
    void setCutOff(bool cut);

    /// Where the text itself stands inside the field.
    Rect textBounds() const;

    /// Where each letter stands.
    const TextLayout& layout() const;

    /// The link under a point of the field, or an empty text.
    std::string linkAt(Point local) const;

    /// The box changes, the letters keep their size.
    void setWidth(float width) override;
    void setHeight(float height) override;

    void setGlow(std::optional<Glow> glow) override;
    bool drawsOwnGlow() const override { return true; }

    Rect ownBounds() const override;
    void render(Renderer& renderer) override;

private:
    TextLayout fittingLayout() const;
    void align(TextLayout& text) const;
    Point chooseSharpness(const Renderer& renderer);
    bool fitsWidth() const { return autoSize == AutoSize::horizontal || autoSize == AutoSize::both; }
    bool fitsHeight() const { return autoSize == AutoSize::vertical || autoSize == AutoSize::both; }
    void changed();

    Point box;
    std::string content;
    std::vector<TextRun> runs; ///< A plain text is a single one.
    bool isPlain = true;
    TextStyle textStyle;
    HorizontalAlign horizontal = HorizontalAlign::center;
    VerticalAlign vertical = VerticalAlign::center;
    AutoSize autoSize = AutoSize::none;
    bool shrinkToFit = false;
    bool wordWrap = true;
    bool cutOff = false;

    // Made when they are asked for.
    mutable std::unique_ptr<TextLayout> cachedLayout;
    std::unique_ptr<TextPicture> picture;
    Point lastSharpness;
};

} // namespace engine
