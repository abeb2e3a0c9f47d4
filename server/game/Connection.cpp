#include "server/game/Connection.h"

#include "net/protocol/FrameReader.h"
#include "net/protocol/FrameWriter.h"

#include <algorithm>
#include <array>
#include <iostream>
#include <span>
#include <utility>

using practice::Connection;

Connection::Connection(asio::ip::tcp::socket client) : socket(std::move(client))
{
    socket.non_blocking(true);
    socket.set_option(asio::ip::tcp::no_delay(true));
}

std::optional<Message> Connection::receive()
{
    while (const auto frame = frames.next())
    {
        if (std::optional<ReadMessage> request = readRequest(*frame))
        {
            return std::move(request->message);
        }
    }
    return std::nullopt;
}

void Connection::read()
{
    std::array<std::uint8_t, 16384> bytes;
    asio::error_code error;
    if (isOpen() && leaving.empty()) // Whoever doesn't take the answers needn't ask for more.
    {
        frames.append(std::span(bytes).first(socket.read_some(asio::buffer(bytes), error)));
        closeUnlessBusy(error);
    }
}

bool Connection::send(const Message& message, std::int64_t leavesAt)
{
    std::vector<std::uint8_t> frame;
    if (!writeFrame(message, frame))
    {
        std::cerr << "message " << message.head.id
                  << " can't be written: it lacks a text, list or record, or is too long\n";
        return false;
    }
    letters.push_back({leavesAt, std::move(frame)});
    return true;
}

void Connection::write(std::int64_t now, std::size_t largestChunk)
{
    while (!letters.empty() && letters.front().leavesAt <= now)
    {
        const std::vector<std::uint8_t>& frame = letters.front().frame;
        leaving.insert(leaving.end(), frame.begin(), frame.end());
        letters.pop_front();
    }
    if (!isOpen() || leaving.empty())
    {
        return;
    }
    const std::size_t size = largestChunk == 0 ? leaving.size() : std::min(largestChunk, leaving.size());
    asio::error_code error;
    const std::size_t written = socket.write_some(asio::buffer(leaving.data(), size), error);
    leaving.erase(leaving.begin(), leaving.begin() + static_cast<std::ptrdiff_t>(written));
    closeUnlessBusy(error);
    constexpr std::size_t mostUnread = 4'000'000;
    if (leaving.size() > mostUnread)
    {
        close(); // Nobody listens, and news would pile up for ever.
    }
}

void Connection::closeUnlessBusy(const asio::error_code& error)
{
    if (error && error != asio::error::would_block && error != asio::error::try_again)
    {
        close();
    }
}

void Connection::close()
{
    asio::error_code ignored;
    socket.close(ignored);
}
