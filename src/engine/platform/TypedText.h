#pragma once

#include "engine/platform/TextEntry.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine
{

/// The text of an entry while it is edited: it keeps the settings' limits and knows where the caret stands.
class TypedText
{
public:
    TypedText() = default;
    explicit TypedText(const TextEntrySettings& settings);

    /// Puts characters in at the caret, as far as they are allowed and there is room.
    void insert(std::string_view typed);
    void press(EditKey key);

    const std::string& text() const { return content; }

    // What the player sees to the left and to the right of the caret.
    std::string shownBefore() const { return shown(0, caret); }
    std::string shownAfter() const { return shown(caret, characters.size()); }

private:
    using Characters = std::vector<std::string>;

    static Characters split(std::string_view text);
    bool isAllowed(const std::string& character) const;
    bool isListed(const std::string& character) const;
    std::string shown(std::size_t from, std::size_t to) const;
    void update();

    Characters characters; ///< One each, in UTF-8.
    std::size_t caret = 0;
    std::string content;

    Characters listed; ///< The characters and ranges of the settings.
    bool forbidsListed = false;
    int limit = 0;
    bool isMasked = false;
    bool keepsLines = false;
};

} // namespace engine
