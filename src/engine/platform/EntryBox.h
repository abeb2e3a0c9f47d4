#pragma once

#include "engine/display/Container.h"
#include "engine/platform/EntryField.h"

namespace engine
{

/// The window through which an entry's text is seen. A text that is too large for it can be scrolled.
class EntryBox : public Container
{
public:
    explicit EntryBox(const TextEntrySettings& settings);

    /// Also scrolls to the caret.
    void show(const TypedText& typed);
    void setCaretVisible(bool isShown) { field->setCaretVisible(isShown); }

    const LetterPlaces& letters() const { return field->letters(); }
    Rect caretOnStage() const;

    /// The gap between two letters that is nearest to a finger; one beyond the edge reaches the next line.
    std::size_t gapAt(Point finger) const;

    // Up and down, as far as there is text.
    bool canScroll() const { return lowest().y < padding.y; }
    void scroll(float way);
    void glide(float pointsPerSecond);
    void stop();

protected:
    void onMade() override;

private:
    Point lowest() const;
    void place(float x, float y);

    TextEntrySettings settings;
    Point padding;
    EntryField* field = nullptr;
};

} // namespace engine
