#pragma once

#include "net/protocol/Message.h"

#include <map>
#include <optional>
#include <random>

/// What a server in a bad mood says: now and then it repeats something, but with values at and beyond their
/// limits, and with lists emptied or doubled.
///
///     BadMood mood(seed);
///     server.game.trouble.afterthought = [&](const Message& message) { return mood.answer(message); };
class BadMood
{
public:
    explicit BadMood(unsigned seed) : random(seed) {}

    /// Perhaps one of the messages that it has heard so far, spoiled.
    std::optional<Message> answer(const Message& message);

private:
    std::mt19937 random;
    std::map<int, Message> heard; ///< The last of each code, so that rare ones come as often as others.
};
