#pragma once

#include "engine/Geometry.h"
#include "engine/Lifetime.h"
#include "engine/display/TextField.h"

#include <functional>
#include <memory>
#include <string>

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

/// The platform's own text field over the stage, with the soft keyboard. There is one at a time.
class TextEntry
{
public:
    virtual ~TextEntry() = default;

    using TextCallback = std::function<void(const std::string& text)>;

    /// `onChange` hears every edit, `onDone` the final text once: on Enter, on a tap beside the field, on
    /// close().
    virtual void open(const Tracked& owner, const TextEntrySettings& settings, TextCallback onChange,
                      TextCallback onDone) = 0;
    virtual void close() = 0;
    virtual bool isOpen() const = 0;

    static TextEntry& ins();
    static void use(std::unique_ptr<TextEntry> entry);
};

} // namespace engine
