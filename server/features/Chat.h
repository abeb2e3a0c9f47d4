#pragma once

#include "server/Feature.h"

namespace practice
{

/// What somebody says in the chat.
struct Speech
{
    /// To whom. The game knows these numbers.
    enum Audience
    {
        everybody = 1,
        proclamation = 2, ///< To everybody, by a herald.
        oneLord = 6,
        alliance = 7 ///< The speaker's.
    };

    int audience = everybody;
    std::string text;
    int speaker = 0;       ///< A lord's id; heralds have none.
    int listener = 0;      ///< The one lord's.
    std::int64_t time = 0; ///< When it is said, for those who still think about it.

    SAVED_FIELDS(Speech, audience, text, speaker, listener, time)
};

/// Reaches all whom it concerns in a zone, but for those who have blocked the speaker.
void say(World& world, int zone, const Speech& speech);

/// Whether a lord must be silent: somebody has complained, or the operator wants it.
bool isMuzzled(World& world, const Lord& lord);

/// Players talk to each other. It costs them Speakers.
Feature chat();

} // namespace practice
