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
    HorizontalAlign align = HorizontalAlign::left;
    int maxCharacters = 0; ///< Counted as 16-bit units; 0: no limit.
    std::string allowed;   ///< Characters and ranges like "a-zA-Z0-9"; "^" in front forbids them; empty: all.
    bool masked = false;   ///< For passwords.
    bool severalLines = false; ///< Keeps line breaks.
};

enum class EditKey
{
    eraseBefore,
    eraseAfter,
    left,
    right,
    toStart,
    toEnd,
    enter ///< Begins another line, or puts the soft keyboard away where there is only one.
};

/// The field over the stage that a player types into, with the soft keyboard. There is one at a time, and it
/// stays until close(): neither Enter nor a tap beside it ends it.
class TextEntry
{
public:
    virtual ~TextEntry() = default;

    using TextCallback = std::function<void(const std::string& text)>;

    /// The caret starts at the end of the text. `onChange` hears every edit, `onDone` the final text once.
    virtual void open(const Tracked& owner, const TextEntrySettings& settings, TextCallback onChange,
                      TextCallback onDone) = 0;
    virtual void close() = 0;
    virtual bool isOpen() const = 0;

    /// What stands in the field; empty when it is closed.
    virtual const std::string& text() const = 0;

    /// Puts the field out of sight for a while, so that it can't cover a message.
    virtual void setVisible(bool isShown) = 0;

    // What happens on the keyboard; the application hands it over, tests and the tour play it.

    /// What the settings don't allow is left out.
    virtual void type(std::string_view characters) = 0;
    virtual void press(EditKey key) = 0;

    /// Drawn over the stage, or in memory only where there is no window.
    static TextEntry& ins();
    static void use(std::unique_ptr<TextEntry> entry);
};

} // namespace engine
