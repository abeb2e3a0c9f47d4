#pragma once

#include "server/game/Refusal.h"
#include "server/world/World.h"

namespace practice
{

/// What a request needs to be answered.
struct Call
{
    World& world;
    Lord& lord;
    const Message& request;
    Message reply; ///< Begins as a success with zeros and empty lists.

    /// The city that the request names, or else the main city.
    City& city() const;
};

using Answer = void (*)(Call& call);

/// Requests with what answers them.
using Answers = std::map<int, Answer>;

} // namespace practice
