#pragma once

#include "net/protocol/FrameStream.h"
#include "net/protocol/Message.h"

#include <asio.hpp>

#include <cstdint>
#include <deque>
#include <optional>
#include <vector>

namespace practice
{

/// A game that has connected to the game server.
class Connection
{
public:
    explicit Connection(asio::ip::tcp::socket client);

    /// Takes in some of what has arrived; never waits.
    void read();

    /// The next request of what was read.
    std::optional<Message> receive();

    /// Takes a message along that leaves at that time, in milliseconds. False when it can't be written.
    bool send(const Message& message, std::int64_t leavesAt);

    /// Writes what is due, at most so many bytes; 0 is no limit.
    void write(std::int64_t now, std::size_t largestChunk);

    bool isOpen() const { return socket.is_open(); }
    void close();

    int playerId = 0;        ///< Known after a login with a good signature …
    bool isLoggedIn = false; ///< … which only a player with a lord completes.

private:
    struct Letter
    {
        std::int64_t leavesAt;
        std::vector<std::uint8_t> frame;
    };

    void closeUnlessBusy(const asio::error_code& error);

    asio::ip::tcp::socket socket;
    FrameStream frames;
    std::deque<Letter> letters;
    std::vector<std::uint8_t> leaving;
};

} // namespace practice
