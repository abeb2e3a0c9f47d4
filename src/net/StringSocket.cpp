#include "net/StringSocket.h"

#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"
#include "net/CMDObject.h"
#include "net/protocol/FrameStream.h"

#include <asio.hpp>
#include <netinet/tcp.h>

#include <array>
#include <exception>
#include <utility>

using asio::ip::tcp;

namespace
{

/// Arrivals, messages and departures that are dealt with between two frames. What is left waits for the next
/// turn, so that a server that never pauses can't hold up the game.
constexpr int stepsInTurn = 32;

constexpr std::size_t mostUnread = 1 << 18; ///< Bytes. No server that reads is ever so far behind.

/// A phone that changes networks isn't told that the old one is gone: what it sends vanishes. Left to itself
/// the system notices after a quarter of an hour, and not at all while we send nothing.
void noticeSilence(tcp::socket& socket)
{
    constexpr int silenceSeconds = 30;
    constexpr int secondsBetweenProbes = 10;
    const auto set = [&socket](int level, int option, int value)
    { setsockopt(socket.native_handle(), level, option, &value, sizeof(value)); };
    set(SOL_SOCKET, SO_KEEPALIVE, 1);
    set(IPPROTO_TCP, TCP_KEEPIDLE, silenceSeconds);
    set(IPPROTO_TCP, TCP_KEEPINTVL, secondsBetweenProbes);
    set(IPPROTO_TCP, TCP_USER_TIMEOUT, silenceSeconds * 1000); // For probes, too.
}

} // namespace

struct StringSocket::Network
{
    asio::io_context context;
    asio::executor_work_guard<asio::io_context::executor_type> work = asio::make_work_guard(context);
};

/// One connection with everything that must end with it, such as half a frame.
struct StringSocket::Connection
{
    explicit Connection(asio::io_context& context) : resolver(context), socket(context) {}

    tcp::resolver resolver;
    tcp::socket socket;
    bool isOpen = false;
    std::array<std::uint8_t, 16384> received;
    FrameStream frames;
    std::vector<std::uint8_t> waiting; // Written as soon as the bytes before are on their way.
    std::vector<std::uint8_t> leaving;
};

StringSocket::StringSocket()
    : Singleton("不要使用重复的GameSocket！"), timeout(
                                                   10000, [this] { onTimeout(); }, 1),
      network(std::make_unique<Network>())
{
    engine::MainLoop::ins().addSource(*this, [this] { turn(); });
}

StringSocket::~StringSocket() = default;

void StringSocket::turn()
{
    if (mustWait())
    {
        return;
    }
    for (int step = 0; step < stepsInTurn && network->context.poll_one() > 0; ++step)
    {
    }
}

bool StringSocket::isConnected() const
{
    return connection && connection->isOpen;
}

void StringSocket::connect(const std::string& host, std::uint16_t port)
{
    close();
    timeout.start();
    connection = std::make_shared<Connection>(network->context);
    engine::log::trace("socket connect start !");
    connection->resolver.async_resolve(
        host, std::to_string(port),
        [this, self = connection](asio::error_code error, const auto& addresses)
        {
            if (error)
            {
                end(self, false);
                return;
            }
            asio::async_connect(self->socket, addresses,
                                [this, self](asio::error_code refused, const tcp::endpoint&)
                                { refused ? end(self, false) : begin(self); });
        });
}

void StringSocket::close()
{
    timeout.reset();
    if (const ConnectionPtr closing = std::exchange(connection, nullptr))
    {
        asio::error_code ignored;
        closing->isOpen = false;
        closing->resolver.cancel();
        closing->socket.close(ignored);
    }
}

void StringSocket::onTimeout()
{
    end(connection, false);
}

void StringSocket::begin(const ConnectionPtr& opened)
{
    if (!isCurrent(opened))
    {
        return;
    }
    timeout.reset();
    asio::error_code ignored;
    opened->socket.set_option(tcp::no_delay(true), ignored);
    noticeSilence(opened->socket);
    opened->isOpen = true;
    read(opened);
    listener->onConnected();
}

void StringSocket::end(const ConnectionPtr& ended, bool byServer)
{
    if (!ended || !isCurrent(ended))
    {
        return; // Replaced or closed by ourselves.
    }
    close();
    byServer ? listener->onClosed() : listener->onFailed();
}

void StringSocket::read(const ConnectionPtr& from)
{
    from->socket.async_read_some(asio::buffer(from->received),
                                 [this, from](asio::error_code error, std::size_t size)
                                 {
                                     if (error)
                                     {
                                         end(from, error == asio::error::eof);
                                         return;
                                     }
                                     from->frames.append(std::span(from->received).first(size));
                                     takeFrame(from);
                                 });
}

/// One at a time, so that a turn can end after any of them.
void StringSocket::takeFrame(const ConnectionPtr& from)
{
    if (!isCurrent(from))
    {
        return; // Whoever heard the last message has ended the connection.
    }
    if (const auto payload = from->frames.next())
    {
        asio::post(network->context, [this, from] { takeFrame(from); });
        deliver(*payload);
    }
    else
    {
        read(from);
    }
}

void StringSocket::deliver(std::span<const std::uint8_t> payload)
{
    const std::optional<Message> message = CMDObject::ins().decode(payload);
    if (!message)
    {
        engine::log::trace("读取消息错误");
        return;
    }
    try
    {
        listener->onMessage(*message);
    }
    catch (const std::exception& mistake)
    {
        // It must not keep the next message from being heard.
        engine::log::error("读取消息错误 {}: {}", message->head.id, mistake.what());
    }
}

bool StringSocket::sendObjct(const Message& request)
{
    if (!isConnected() || !CMDObject::ins().encode(request, sendBuf))
    {
        return false;
    }
    if (connection->waiting.size() + sendBuf.size() > mostUnread)
    {
        engine::log::warning("the server doesn't read what it is sent");
        end(connection, false);
        return false;
    }
    connection->waiting.insert(connection->waiting.end(), sendBuf.begin(), sendBuf.end());
    if (connection->leaving.empty())
    {
        write(connection);
    }
    return true;
}

void StringSocket::write(const ConnectionPtr& to)
{
    to->leaving = std::exchange(to->waiting, {});
    asio::async_write(to->socket, asio::buffer(to->leaving),
                      [this, to](asio::error_code error, std::size_t)
                      {
                          to->leaving.clear();
                          if (!error && !to->waiting.empty())
                          {
                              write(to);
                          }
                      }); // What went wrong, reading tells.
}
