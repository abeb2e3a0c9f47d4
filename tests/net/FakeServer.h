#pragma once

#include "net/protocol/FrameStream.h"
#include "net/protocol/Message.h"

#include <asio.hpp>

#include <cstdint>
#include <deque>
#include <functional>
#include <optional>
#include <span>
#include <vector>

/// A game server whose part the test plays. It lives on the test's own thread, so every method that waits
/// keeps the client going meanwhile.
class FakeServer
{
public:
    FakeServer();

    std::uint16_t port() const { return acceptor.local_endpoint().port(); }

    /// Waits until the game has connected. It does so again only when its last connection has ended.
    bool accept();

    /// The next request of the game; one with the id 0 when none comes.
    Message request();

    /// The codes of the next requests.
    std::vector<int> requests(std::size_t count);

    void send(const Message& message);
    void send(std::span<const std::uint8_t> bytes);

    /// Ends the connection, or refuses new ones as well.
    void drop();
    void shutDown();

private:
    std::optional<Message> takeRequest();

    asio::io_context context;
    asio::ip::tcp::acceptor acceptor;
    asio::ip::tcp::socket client;
    FrameStream frames;
};
