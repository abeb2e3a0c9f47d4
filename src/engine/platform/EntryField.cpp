#include "engine/platform/EntryField.h"

#include "engine/render/Renderer.h"

#include <algorithm>

namespace engine
{

namespace
{
constexpr float caretWidth = 2;
constexpr float composedLine = 1.5F;
} // namespace

EntryField::EntryField(float width, float height, const TextEntrySettings& settings)
    : TextField(width, height, "", settings.style), wraps(settings.wordWrap),
      selectionColor(settings.selectionColor)
{
    setAlign(HorizontalAlign::left,
             wraps || settings.severalLines ? VerticalAlign::top : VerticalAlign::center);
    setWordWrap(wraps);
}

void EntryField::show(const TypedText& typed)
{
    const Letters letters = typed.shown();
    const std::string shown = letters.empty() ? " " : joinLetters(letters, 0, letters.size());
    if (text() != shown)
    {
        setText(shown);
        places = LetterPlaces(layout(), letters);
    }
    caretArea = places.gap(typed.caret());
    caretArea.width = caretWidth;
    if (wraps) // Blanks may run on beyond the edge.
    {
        caretArea.x = std::min(caretArea.x, ownBounds().width - caretWidth);
    }
    selected = places.area(typed.selectionStart(), typed.selectionEnd());
    composed = places.area(typed.composedStart(), typed.caret());
    setCaretVisible(!typed.hasSelection());
}

void EntryField::setCaretVisible(bool isShown)
{
    isCaretVisible = isShown;
    invalidate();
}

void EntryField::render(Renderer& renderer)
{
    for (const Rect& area : selected)
    {
        renderer.colorQuad(area, selectionColor);
    }
    TextField::render(renderer);
    for (const Rect& area : composed)
    {
        renderer.colorQuad({area.x, area.bottom() - composedLine, area.width, composedLine}, style().color);
    }
    if (isCaretVisible)
    {
        renderer.colorQuad(caretArea, style().color);
    }
}

} // namespace engine
