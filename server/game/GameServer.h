#pragma once

#include "server/game/Connection.h"
#include "server/world/World.h"

#include <asio.hpp>

#include <cstdint>
#include <functional>
#include <list>
#include <map>
#include <optional>
#include <set>

namespace practice
{

/// What a test wants to go wrong.
struct Trouble
{
    std::map<int, std::uint32_t> refusals; ///< The next request with that code is refused for that reason.
    std::set<int> silences;                ///< The next request with that code is never answered.
    bool refusesConnections = false;
    int delayMilliseconds = 0;    ///< Before every answer.
    std::size_t largestChunk = 0; ///< Bytes that leave in one turn; 0 is no limit.

    /// What is said after each message, if anything.
    std::function<std::optional<Message>(const Message&)> afterthought;
};

/// Answers the games that have connected. It listens on this machine only.
class GameServer
{
public:
    explicit GameServer(World& home);

    int port() const { return listeningPort; }

    /// Answers what has arrived and delivers the world's news; never waits. True when somebody has asked.
    bool turn(std::int64_t milliseconds);

    /// Ends every connection.
    void drop();

    Trouble trouble;
    std::set<int> unanswered; ///< Codes that no feature knows; their requests got an empty success.

private:
    void accept();
    void listen();
    void answer(Connection& connection, const Message& request);
    Message replyTo(Connection& connection, const Message& request);
    Message login(Connection& connection, const Message& request);
    bool send(Connection& connection, const Message& message, std::int64_t leavesAt);
    void deliverNews();
    void seeWhoPlays();

    World& world;
    asio::io_context context;
    asio::ip::tcp::acceptor acceptor;
    std::uint16_t listeningPort = 0;
    std::list<Connection> connections;
    std::int64_t now = 0; ///< Milliseconds.
};

} // namespace practice
