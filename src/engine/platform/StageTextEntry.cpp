/*
 * Shows the text that MemoryTextEntry edits in a box on the stage, and ties it to SDL's text input
 * and clipboard. open() builds the box, the finger handling and the blinking caret, and close()
 * takes them down. In between, showText() brings the box, the caret and the typing area up to
 * date. It needs the box, so open() calls it only once that exists.
 */
#include "engine/platform/StageTextEntry.h"

#include "engine/display/Stage.h"
#include "engine/platform/Application.h"
#include "engine/platform/EntryBox.h"

#include <SDL_clipboard.h>
#include <SDL_keyboard.h>

#include <memory>
#include <utility>

namespace engine
{

namespace
{
constexpr int blinkMilliseconds = 530;
constexpr float pointsPerTurn = 60;
} // namespace

StageTextEntry::StageTextEntry() : blinking(blinkMilliseconds, [this] { blink(); })
{
}

StageTextEntry::~StageTextEntry() = default;

void StageTextEntry::open(const Tracked& owner, const TextEntrySettings& settings,
                          std::function<void()> changed)
{
    MemoryTextEntry::open(owner, settings, std::move(changed));
    keepsLines = settings.severalLines;
    box = make<EntryBox>(settings);
    box->addEventListener(UiEvent::touch, this, &StageTextEntry::onTouch);
    finger.emplace(*this, *box);
    Application::ins().stage().addChild(box);
    showText();
    SDL_StartTextInput();
}

std::string StageTextEntry::close()
{
    // Emptying box first makes a second close() skip all this.
    if (const auto closed = std::exchange(box, nullptr))
    {
        finger.reset();
        // blink() uses the box unchecked, so the timer must not outlast it.
        blinking.stop();
        closed->dispose();
        SDL_StopTextInput();
    }
    return MemoryTextEntry::close();
}

void StageTextEntry::setVisible(bool isShown)
{
    if (box)
    {
        box->setVisible(isShown);
    }
}

void StageTextEntry::press(EditKey key)
{
    MemoryTextEntry::press(key);
    // Only the keyboard goes; the box stays, and a touch starts text input again.
    if (key == EditKey::enter && !keepsLines && SDL_HasScreenKeyboardSupport())
    {
        SDL_StopTextInput();
    }
}

void StageTextEntry::scroll(float turns)
{
    if (box)
    {
        box->scroll(turns * pointsPerTurn);
    }
}

std::optional<std::size_t> StageTextEntry::placeInLines(CaretMove move)
{
    const std::size_t caret = typedText().caret();
    switch (move)
    {
    case CaretMove::up:
        return stepTo(&LetterPlaces::above);
    case CaretMove::down:
        return stepTo(&LetterPlaces::below);
    case CaretMove::lineStart:
        return box->letters().lineStart(caret);
    case CaretMove::lineEnd:
        return box->letters().lineEnd(caret);
    case CaretMove::left:
    case CaretMove::right:
    case CaretMove::wordLeft:
    case CaretMove::wordRight:
    case CaretMove::textStart:
    case CaretMove::textEnd:
        // TypedText::placeAfter() finds these without a layout.
        break;
    }
    return std::nullopt;
}

/// Several steps through short lines come back to the column that they began in.
std::size_t StageTextEntry::stepTo(std::size_t (LetterPlaces::*step)(std::size_t, float) const)
{
    const std::size_t caret = typedText().caret();
    // A caret that isn't where the last step led has been moved otherwise, so its own x becomes
    // the column. Going down from x 80 through a line that ends at 30, the second step still aims
    // at 80.
    if (caret != lastStep)
    {
        column = box->letters().gap(caret).x;
    }
    lastStep = (box->letters().*step)(caret, column);
    return lastStep;
}

void StageTextEntry::showText()
{
    box->show(typedText());
    isCaretVisible = true;
    // start() ignores a running timer, so without the reset the old beat would go on and could
    // hide the caret at once.
    blinking.reset(); // It stays in sight while it moves.
    blinking.start();
    Application::ins().setTypingArea(box->caretOnStage());
}

void StageTextEntry::blink()
{
    isCaretVisible = !isCaretVisible;
    box->setCaretVisible(isCaretVisible);
}

std::string StageTextEntry::clipboard() const
{
    // SDL allocates this text, and it must go back through SDL_free; the returned string is a
    // copy.
    const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}

void StageTextEntry::setClipboard(const std::string& text)
{
    SDL_SetClipboardText(text.c_str());
}

void StageTextEntry::onTouch(const TouchEvent& event)
{
    // Touches with several fingers are ignored.
    if (event.touches.size() == 1)
    {
        SDL_StartTextInput(); // Brings back the soft keyboard.
        if (typedText().isComposing())
        {
            placeCaret(typedText().caret()); // What was composed stays,
            SDL_ClearComposition();          // and the input method begins anew.
        }
        finger->onTouch(event.touches.front());
    }
}

} // namespace engine
