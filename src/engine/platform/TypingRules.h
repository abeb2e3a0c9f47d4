#pragma once

#include "engine/platform/TextEntry.h"
#include "engine/text/Letters.h"

#include <string>
#include <string_view>

namespace engine
{

/// What may be typed into an entry, and how much.
class TypingRules
{
public:
    TypingRules() = default;
    explicit TypingRules(const TextEntrySettings& settings);

    /// What may be added of a typed or pasted text where `present` is there already.
    std::string fittingPart(std::string_view typed, std::string_view present) const;

private:
    bool isAllowed(const std::string& character) const;
    bool isListed(const std::string& character) const;

    std::vector<std::string> listed; ///< The characters and ranges of the settings.
    bool forbidsListed = false;
    int limit = 0;
    bool keepsLines = false;
};

} // namespace engine
