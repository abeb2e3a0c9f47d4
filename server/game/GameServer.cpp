#include "server/game/GameServer.h"

#include "net/ProtocolCode.h"
#include "server/Feature.h"
#include "server/features/NewLord.h"
#include "server/features/challenges/Challenges.h"
#include "server/game/Rehearsals.h"
#include "server/signIn/Secrets.h"

#include <exception>
#include <iostream>
#include <optional>
#include <utility>

using asio::ip::tcp;

namespace practice
{

namespace
{

Message refuse(int code, Refusal refusal)
{
    return Message::refuse(code, static_cast<std::uint32_t>(refusal));
}

bool hasFields(const Message& request)
{
    return request.body.layout() != nullptr;
}

} // namespace

GameServer::GameServer(World& home) : world(home), acceptor(context)
{
    listen();
}

/// Takes the same port again after connections have been refused.
void GameServer::listen()
{
    const tcp::endpoint place(asio::ip::address_v4::loopback(), listeningPort);
    acceptor.open(place.protocol());
    acceptor.set_option(tcp::acceptor::reuse_address(true));
    acceptor.bind(place);
    acceptor.listen();
    acceptor.non_blocking(true);
    listeningPort = acceptor.local_endpoint().port();
}

bool GameServer::turn(std::int64_t milliseconds)
{
    now = milliseconds;
    bool hasAnswered = false;
    accept();
    for (Connection& connection : connections)
    {
        connection.read(); // Once, or somebody who never stops asking would be the only one to get answers.
        while (const std::optional<Message> request = connection.receive())
        {
            answer(connection, *request);
            hasAnswered = true;
        }
    }
    deliverNews();
    for (Connection& connection : connections)
    {
        connection.write(now, trouble.largestChunk);
    }
    connections.remove_if([](const Connection& connection) { return !connection.isOpen(); });
    seeWhoPlays();
    return hasAnswered;
}

void GameServer::seeWhoPlays()
{
    world.playing.clear();
    for (const Connection& connection : connections)
    {
        if (connection.isLoggedIn)
        {
            world.playing.insert(connection.playerId);
        }
    }
}

void GameServer::accept()
{
    if (trouble.refusesConnections)
    {
        acceptor.close();
        return;
    }
    if (!acceptor.is_open())
    {
        listen();
    }
    asio::error_code error;
    tcp::socket client(context);
    while (!acceptor.accept(client, error))
    {
        connections.emplace_back(std::move(client));
        client = tcp::socket(context);
    }
}

void GameServer::drop()
{
    connections.clear();
}

void GameServer::answer(Connection& connection, const Message& request)
{
    const int code = request.head.id;
    if (trouble.silences.erase(code) > 0)
    {
        return;
    }
    const auto refusal = trouble.refusals.extract(code);
    const std::int64_t leavesAt = now + trouble.delayMilliseconds;
    if (!send(connection, refusal ? Message::refuse(code, refusal.mapped()) : replyTo(connection, request),
              leavesAt))
    {
        connection.send(refuse(code, Refusal::systemError), leavesAt);
    }
    deliverNews(); // The switches must arrive before the first city, and the rest of a list before the next
                   // one.
}

/// False when the message can't be written.
bool GameServer::send(Connection& connection, const Message& message, std::int64_t leavesAt)
{
    const bool isSent = connection.send(message, leavesAt);
    if (const auto more = trouble.afterthought ? trouble.afterthought(message) : std::nullopt)
    {
        connection.send(*more, leavesAt);
    }
    return isSent;
}

Message GameServer::replyTo(Connection& connection, const Message& request)
{
    const int code = request.head.id;
    if (!hasFields(request))
    {
        return refuse(code, Refusal::systemError);
    }
    try
    {
        if (code == ProtocolCode::UserLogin)
        {
            return login(connection, request);
        }
        if (connection.playerId != 0 && isNewLordRequest(code))
        {
            return answerNewLord(world, connection.playerId, request);
        }
        require(connection.isLoggedIn, Refusal::notLoggedIn);
        Call call{world, *world.findLord(connection.playerId), request, Message::reply(code)};
        if (const Answer answer = findAnswer(code))
        {
            answer(call);
        }
        else
        {
            unanswered.insert(code);
        }
        return std::move(call.reply);
    }
    catch (const Refusal refusal)
    {
        return refuse(code, refusal);
    }
    catch (const std::exception& mistake) // Ours. The others play on.
    {
        std::cerr << "request " << code << ": " << mistake.what() << '\n';
        return refuse(code, Refusal::systemError);
    }
}

Message GameServer::login(Connection& connection, const Message& request)
{
    connection.playerId = 0; // Whoever played here before has left, also when nobody may follow.
    connection.isLoggedIn = false;
    const int playerId = request.getRecord("user").getInt("id");
    const Record& signature = request.getRecord("siginfo");
    const std::int64_t expiryTime = signature.getNumber("expiretime");
    require(expiryTime > world.now && secrets::isSignature(signature.getText("sig"), world.signingKey,
                                                           accountOf(playerId), expiryTime),
            Refusal::wrongSignature);
    for (const Rehearsal& rehearsal : rehearsals)
    {
        require(rehearsal.accountId != accountOf(playerId), rehearsal.refusal);
    }
    connection.playerId = playerId;
    Lord* const lord =
        accountOf(playerId) == oldtownAccount ? &findOldtown(world, playerId) : world.findLord(playerId);
    require(lord != nullptr, Refusal::noLordYet);
    connection.isLoggedIn = true;
    seeWhoPlays();
    showDoors(world, *lord);
    countDeed(world, *lord, Deed::login);
    Message reply = Message::reply(ProtocolCode::UserLogin);
    reply.body.set("time", world.now);
    return reply;
}

void GameServer::deliverNews()
{
    for (const World::News& news : world.takeNews())
    {
        for (Connection& connection : connections)
        {
            if (connection.isLoggedIn && connection.playerId == news.lordId)
            {
                send(connection, news.message, now);
            }
        }
    }
}

} // namespace practice
