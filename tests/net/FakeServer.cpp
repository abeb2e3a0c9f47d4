/*
 * Plays the server's end of a loopback connection without blocking, because the game runs on the
 * same thread and moves on only while MainLoop turns. Received bytes gather in `frames`, from
 * which requests are taken one at a time; surplus ones stay for the next call.
 */
#include "FakeServer.h"

#include "engine/platform/MainLoop.h"
#include "net/protocol/FrameReader.h"
#include "net/protocol/FrameWriter.h"

#include <array>

using asio::ip::tcp;

FakeServer::FakeServer()
    : acceptor(context, tcp::endpoint(asio::ip::address_v4::loopback(), 0)), client(context)
{
    // A blocking accept would stop the very client it waits for.
    acceptor.non_blocking(true);
}

bool FakeServer::accept()
{
    tcp::socket next(context);
    const bool isConnected = engine::MainLoop::ins().turnUntil(
        [&]
        {
            asio::error_code error;
            acceptor.accept(next, error);
            return !error;
        });
    client = std::move(next);
    // Half a frame from the old connection would garble the first one of the new.
    frames.clear();
    return isConnected;
}

std::optional<Message> FakeServer::takeRequest()
{
    std::array<std::uint8_t, 4096> bytes;
    asio::error_code error;
    client.non_blocking(true);
    // With nothing to read, read_some sets `error` and returns 0, so nothing is appended.
    frames.append(std::span(bytes).first(client.read_some(asio::buffer(bytes), error)));
    const auto frame = frames.next();
    return frame ? std::optional(readRequest(*frame).value().message) : std::nullopt;
}

Message FakeServer::request()
{
    std::optional<Message> taken;
    engine::MainLoop::ins().turnUntil([this, &taken] { return (taken = takeRequest()).has_value(); });
    return taken.value_or(Message());
}

std::vector<int> FakeServer::requests(std::size_t count)
{
    std::vector<int> codes;
    while (codes.size() < count)
    {
        codes.push_back(request().head.id);
    }
    return codes;
}

void FakeServer::send(const Message& message)
{
    std::vector<std::uint8_t> frame;
    writeFrame(message, frame);
    send(frame);
}

void FakeServer::send(std::span<const std::uint8_t> bytes)
{
    asio::write(client, asio::buffer(bytes.data(), bytes.size()));
}

void FakeServer::drop()
{
    client.close();
}

void FakeServer::shutDown()
{
    acceptor.close();
    client.close();
}
