#include "engine/platform/EntryField.h"

#include "engine/render/Renderer.h"

#include <algorithm>
#include <utility>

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
    if (Letters letters = typed.shown(); letters != shown || text().empty())
    {
        // Without a text there would be no line for the caret.
        setText(letters.empty() ? " " : joinLetters(letters, 0, letters.size()));
        places = LetterPlaces(layout(), letters);
        shown = std::move(letters);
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
