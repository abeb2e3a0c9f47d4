#pragma once

#include "server/Refusal.h"
#include "server/World.h"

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

/// Requests of one feature with what answers them.
using Answers = std::map<int, Answer>;

/// Null for requests that need nothing but a success.
Answer findAnswer(int code);

} // namespace practice
