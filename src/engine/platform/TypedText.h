#pragma once

#include "engine/platform/TypingRules.h"

#include <algorithm>
#include <string>
#include <string_view>

namespace engine
{

/// The text of an entry while it is edited, with its caret and selection. Their places are counted in whole
/// letters.
class TypedText
{
public:
    TypedText() = default;
    explicit TypedText(const TextEntrySettings& settings);

    /// Puts characters in place of the selection, as far as they are allowed and there is room.
    void insert(std::string_view typed);

    /// What an input method is about to insert; it takes the place of what it composed before.
    void compose(std::string_view unfinished);
    void finishComposing();
    bool isComposing() const { return !composed.empty(); }

    void press(EditKey key);
    void moveCaret(CaretMove move, bool selects = false);

    /// Up to the caret, which may stand on either side.
    void select(std::size_t from, std::size_t to);
    void moveTo(std::size_t place, bool selects = false) { select(selects ? anchor : place, place); }
    void selectWord(std::size_t place);

    const std::string& text() const { return content; }

    /// Nothing where letters are masked.
    std::string selectedText() const;

    // What the player sees.

    /// The letters, with the composed ones.
    Letters shown() const;
    std::size_t caret() const { return caretPlace + composed.size(); }
    std::size_t composedStart() const { return caretPlace; }
    std::size_t selectionStart() const { return std::min(anchor, caretPlace); }
    std::size_t selectionEnd() const { return std::max(anchor, caretPlace); }
    bool hasSelection() const { return anchor != caretPlace; }

private:
    void replaceSelection(const std::string& added);
    std::size_t placeAfter(CaretMove move) const;
    std::size_t previousPlace() const { return caretPlace - (caretPlace > 0 ? 1 : 0); }
    std::size_t nextPlace() const { return std::min(caretPlace + 1, letters.size()); }
    std::size_t passLetters(std::size_t place, bool onwards, bool ofWords) const;
    bool leadsOn(CaretMove move) const;

    TypingRules rules;
    bool isMasked = false;
    Letters letters;
    std::size_t anchor = 0; ///< The end of the selection that stays when the caret moves.
    std::size_t caretPlace = 0;
    Letters composed; ///< At the caret, not yet part of the text.
    std::string content;
};

} // namespace engine
