#pragma once

#include "server/features/Chat.h"
#include "server/features/SmallTalkWordings.h"
#include "server/world/Fate.h"

#include <optional>
#include <span>

namespace practice
{

/// Something that can be said in several ways.
struct Idea
{
    std::span<const wordings::Wording> wordings;
    std::string subject; ///< What it is about.
    int speaker = 0;
    int audience = Speech::everybody;
};

/// In one of its wordings, of which none comes back within ten lines. Nothing when everybody has heard all of
/// them lately.
std::optional<Speech> putIntoWords(World& world, int zone, const Idea& idea, Fate& fate);

/// How often it was talked about lately.
int timesHeard(World& world, int zone, const Idea& idea);

} // namespace practice
