#include "server/Operator.h"

#include "net/ProtocolCode.h"

#include <utility>

void practice::operators::announceToAll(World& world, std::string_view text, int times)
{
    Message message = Message::reply(ProtocolCode::Marquee);
    message.body.set("index", times).set("msg", text);
    for (const auto& [id, lord] : world.lords)
    {
        world.push(lord, message);
    }
}

void practice::operators::block(World& world, const Lord& lord, Block reason)
{
    Message message = Message::reply(ProtocolCode::Title);
    message.body.set("type", static_cast<int>(reason));
    world.push(lord, std::move(message));
}
