/*
 * Edits text as a list of whole letters, with a selection between anchor and caretPlace. Edits go
 * through replaceSelection(), which renews content and letters together, and insert() lets
 * TypingRules filter the characters first. Composed letters stay apart until they are inserted.
 * Moves end in select(), which keeps both ends within the text.
 */
#include "engine/platform/TypedText.h"

#include <iterator>
#include <numeric>

namespace engine
{

TypedText::TypedText(const TextEntrySettings& settings)
    : rules(settings), isMasked(settings.masked), letters(splitLetters(settings.text)),
      anchor(letters.size()), caretPlace(letters.size()), content(settings.text)
{
}

void TypedText::insert(std::string_view typed)
{
    composed.clear();
    // Selected letters make room: with a limit of 5 and "ell" selected in "hello", three more
    // units fit.
    const std::string remaining =
        joinLetters(letters, 0, selectionStart()) + joinLetters(letters, selectionEnd(), letters.size());
    // When nothing fits, the selection stays as it was.
    if (const std::string added = rules.fittingPart(typed, remaining); !added.empty())
    {
        replaceSelection(added);
    }
}

void TypedText::replaceSelection(const std::string& added)
{
    const std::string before = joinLetters(letters, 0, selectionStart()) + added;
    content = before + joinLetters(letters, selectionEnd(), letters.size());
    letters = splitLetters(content); // An accent joins the letter before it.
    // Counted after splitting anew: an accent typed behind "e" leaves the caret at 1, not 2.
    moveTo(splitLetters(before).size());
}

void TypedText::compose(std::string_view unfinished)
{
    // An empty composition only ends the last one and must not erase the selection.
    if (!unfinished.empty() && hasSelection())
    {
        replaceSelection("");
    }
    composed = splitLetters(unfinished);
}

void TypedText::finishComposing()
{
    // Only here do the rules apply to what was composed.
    insert(joinLetters(composed, 0, composed.size()));
}

void TypedText::press(EditKey key)
{
    switch (key)
    {
    case EditKey::eraseBefore:
        // Without a selection, the letter before the caret is selected and then removed. At the
        // start of the text that selection is empty and nothing changes.
        anchor = hasSelection() ? anchor : previousPlace();
        replaceSelection("");
        break;
    case EditKey::eraseAfter:
        anchor = hasSelection() ? anchor : nextPlace();
        replaceSelection("");
        break;
    case EditKey::enter:
        insert("\n");
        break;
    case EditKey::selectAll:
        select(0, letters.size());
        break;
    case EditKey::cut:
        replaceSelection("");
        break;
    case EditKey::copy:
    case EditKey::paste:
        break; // The entry has the clipboard.
    }
}

void TypedText::moveCaret(CaretMove move, bool selects)
{
    const bool isStep = move == CaretMove::left || move == CaretMove::right;
    if (isStep && hasSelection() && !selects)
    {
        // With 2 to 5 selected, an arrow key only drops the selection and lands on 2 or 5.
        moveTo(leadsOn(move) ? selectionEnd() : selectionStart());
    }
    else
    {
        moveTo(placeAfter(move), selects);
    }
}

std::size_t TypedText::placeAfter(CaretMove move) const
{
    switch (move)
    {
    case CaretMove::left:
    case CaretMove::right:
        return leadsOn(move) ? nextPlace() : previousPlace();
    case CaretMove::wordLeft:
    case CaretMove::wordRight:
        // First over what lies between words, then over the word: in "one, two" wordRight goes
        // from 3 past the comma and space to 5, then to 8.
        return passLetters(passLetters(caretPlace, leadsOn(move), false), leadsOn(move), true);
    case CaretMove::up: // Who lays the text out knows its lines.
    case CaretMove::lineStart:
    case CaretMove::textStart:
        return 0;
    case CaretMove::down:
    case CaretMove::lineEnd:
    case CaretMove::textEnd:
        return letters.size();
    }
    return caretPlace;
}

/// Whether the move follows the reader, who begins some scripts on the right.
bool TypedText::leadsOn(CaretMove move) const
{
    const auto caret = letters.begin() + static_cast<std::ptrdiff_t>(caretPlace);
    // base() of a line break found backwards is the letter after it, so the break stays out of the
    // line.
    const auto lineStart = std::find(std::make_reverse_iterator(caret), letters.rend(), "\n").base();
    const auto lineEnd = std::find(caret, letters.end(), "\n");
    const bool goesRight = move == CaretMove::right || move == CaretMove::wordRight;
    // In a line read from the right, moving right leads back towards the start of the text.
    return goesRight != isReadFromTheRight(std::accumulate(lineStart, lineEnd, std::string()));
}

/// The first place from here on, or back, where words end or begin.
std::size_t TypedText::passLetters(std::size_t place, bool onwards, bool ofWords) const
{
    // Masked letters all count as one word, so that moving by words doesn't betray where a
    // password has gaps.
    const auto isPassed = [this, ofWords](std::size_t index)
    { return (isMasked || isPartOfWord(letters[index])) == ofWords; };
    while (onwards && place < letters.size() && isPassed(place))
    {
        ++place;
    }
    // Places are gaps, so going back looks at the letter before the place.
    while (!onwards && place > 0 && isPassed(place - 1))
    {
        --place;
    }
    return place;
}

void TypedText::select(std::size_t from, std::size_t to)
{
    anchor = std::min(from, letters.size());
    caretPlace = std::min(to, letters.size());
}

void TypedText::selectWord(std::size_t place)
{
    // Between two spaces both ends stay at `place`, and the selection is empty.
    select(passLetters(place, false, true), passLetters(place, true, true));
}

std::string TypedText::selectedText() const
{
    return isMasked ? "" : joinLetters(letters, selectionStart(), selectionEnd());
}

Letters TypedText::shown() const
{
    Letters result = letters;
    result.insert(result.begin() + static_cast<std::ptrdiff_t>(caretPlace), composed.begin(), composed.end());
    if (isMasked)
    {
        // Masking comes after the composed letters are in, and keeps one dot per letter so that
        // places still match.
        std::ranges::fill(result, "•");
    }
    return result;
}

} // namespace engine
