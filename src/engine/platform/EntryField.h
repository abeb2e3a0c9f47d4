#pragma once

#include "engine/display/TextField.h"
#include "engine/platform/TypedText.h"
#include "engine/text/LetterPlaces.h"

namespace engine
{

/// The text of an open entry as the player sees it: with its caret, with what is selected and with what an
/// input method composes.
class EntryField : public TextField
{
public:
    EntryField(float width, float height, const TextEntrySettings& settings);

    void show(const TypedText& typed);

    /// Carets blink.
    void setCaretVisible(bool isShown);

    const Rect& caret() const { return caretArea; }
    const LetterPlaces& letters() const { return places; }

    void render(Renderer& renderer) override;
    DisplayObject* hitTest(Point) override { return this; } // Whoever scrolls it limits it.

private:
    bool wraps;
    Color selectionColor;
    Letters shown;
    LetterPlaces places;
    Rect caretArea;
    bool isCaretVisible = true;
    std::vector<Rect> selected;
    std::vector<Rect> composed;
};

} // namespace engine
