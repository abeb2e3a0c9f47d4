#pragma once

#include <cstdint>
#include <string>
#include <vector>

/// Something that was said.
struct ChatLine
{
    /// The game's own numbers; the server has others.
    enum Channel
    {
        WORLD = 0,
        ALLIANCE = 1,
        PRIVATE = 2,
        GM = 3,
        HERALD = 4 ///< To the world, and mostly without a name.
    };

    int type = PRIVATE;
    int sender = 0;         ///< The id of who wrote it.
    std::string sendername; ///< Who wrote it, and in what the player writes to somebody, to whom.
    std::string septName;   ///< The writer's alliance.
    std::string msg;
    std::uint32_t sendTime = 0; ///< By the server's clock.
    std::string sendFrom;       ///< The player's name, in what they write to somebody.

    const std::string& writer() const { return sendFrom.empty() ? sendername : sendFrom; }
};

/// What the player and somebody else have said to each other.
struct Conversation
{
    std::string sendername; ///< The other one.
    std::string septName;
    std::vector<ChatLine> arr; ///< The newest last.
};
