#include "server/features/Operator.h"

#include "net/ProtocolCode.h"

#include <cstdint>
#include <limits>

namespace practice
{

namespace
{

/// Runs a text across everybody's screen, so many times.
void announceToAll(const WebCall& call)
{
    Message message = Message::reply(ProtocolCode::Marquee);
    message.body.set("index", call.number("times", 1)).set("msg", call.text("text"));
    for (const auto& [id, lord] : call.world.lords)
    {
        call.world.push(lord, message);
    }
}

/// Sends a player back to the sign-in screen.
void block(const WebCall& call)
{
    constexpr int account = 0;
    constexpr int device = 1;
    Message message = Message::reply(ProtocolCode::Title);
    message.body.set("type", call.query.contains("device") ? device : account);
    call.world.push(call.lord(), std::move(message));
}

/// Games read times of 31 bits. What begins now must still end before they do.
void skip(const WebCall& call)
{
    constexpr int year = 365 * 24 * 3600;
    constexpr std::int64_t latest = std::numeric_limits<std::int32_t>::max() - year;
    const int seconds = call.number("seconds", 0, year);
    if (call.world.now + seconds > latest)
    {
        throw WebError("this world's time ends soon after that");
    }
    call.world.skippedSeconds += seconds;
    passTime(call.world, call.world.now + seconds);
}

} // namespace

Feature operators()
{
    return {.name = "operators", .commands = {{"announce", announceToAll}, {"block", block}, {"skip", skip}}};
}

} // namespace practice
