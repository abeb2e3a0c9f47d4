#pragma once

#include "engine/Geometry.h"
#include "engine/Lifetime.h"
#include "engine/display/TextField.h"

#include <functional>
#include <memory>
#include <string>
#include <string_view>

namespace engine
{

struct TextEntrySettings
{
    Rect area; ///< On the stage.
    std::string text;
    TextStyle style;
    Color selectionColor = 0xF0C060; ///< Behind selected letters.
    int maxCharacters = 0;           ///< Counted as 16-bit units; 0: no limit.
    std::string allowed;   ///< Characters and ranges like "a-zA-Z0-9"; "^" in front forbids them; empty: all.
    bool masked = false;   ///< For passwords, which can't be copied either.
    bool wordWrap = false; ///< Breaks long lines; otherwise they run on beyond the edge.
    bool severalLines = false; ///< Keeps line breaks.
};

enum class EditKey
{
    eraseBefore,
    eraseAfter,
    enter, ///< Begins another line, or puts the soft keyboard away where there is only one.
    selectAll,
    cut,
    copy,
    paste
};

enum class CaretMove
{
    left,
    right,
    wordLeft,
    wordRight,
    up,
    down,
    lineStart,
    lineEnd,
    textStart,
    textEnd
};

/// The field over the stage that a player types into, with the soft keyboard. There is one at a time, and it
/// stays until close(): neither Enter nor a tap beside it ends it.
class TextEntry
{
public:
    virtual ~TextEntry() = default;

    /// The caret starts at the end of the text. `onChange` hears every edit and every step of the caret.
    virtual void open(const Tracked& owner, const TextEntrySettings& settings,
                      std::function<void()> onChange) = 0;

    /// Returns the final text; nothing when it was closed already.
    virtual std::string close() = 0;
    virtual bool isOpen() const = 0;

    /// What stands in the field; empty when it is closed.
    virtual const std::string& text() const = 0;

    /// What could be copied.
    virtual std::string selectedText() const = 0;

    /// Puts the field out of sight for a while, so that it can't cover a message.
    virtual void setVisible(bool isShown) = 0;

    // What happens on the keyboard; the application hands it over, tests and the tour play it.

    /// Takes the place of the selection. What the settings don't allow is left out.
    virtual void type(std::string_view characters) = 0;

    /// What an input method shows before it types; it replaces what was composed before.
    virtual void compose(std::string_view unfinished) = 0;
    virtual void press(EditKey key) = 0;

    /// With `selects` the selection grows or shrinks.
    virtual void moveCaret(CaretMove move, bool selects = false) = 0;

    /// A turn of the mouse wheel moves a long text down, or up where it is negative.
    virtual void scroll(float turns) = 0;

    /// Drawn over the stage, or in memory only where there is no window.
    static TextEntry& ins();
    static void use(std::unique_ptr<TextEntry> entry);
};

} // namespace engine
