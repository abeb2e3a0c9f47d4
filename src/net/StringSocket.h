#pragma once

#include "core/Singleton.h"
#include "engine/Lifetime.h"
#include "engine/platform/Timer.h"
#include "net/protocol/Message.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <utility>
#include <vector>

/// Hears what becomes of the connection and what arrives on it.
class SocketListener
{
public:
    virtual void onConnected() = 0;
    virtual void onClosed() = 0; ///< By the server.
    virtual void onFailed() = 0; ///< Not connected in time, or lost.
    virtual void onMessage(const Message& message) = 0;

protected:
    ~SocketListener() = default;
};

/// The one connection to the game server. It is served between two frames, so everything it reports arrives
/// in turn with the rest of the game.
class StringSocket : public engine::Tracked, public Singleton<StringSocket>
{
public:
    ~StringSocket();

    void setListener(SocketListener& owner) { listener = &owner; }
    void setTimeout(int milliseconds) { timeout.setInterval(milliseconds); }

    /// Delivers nothing as long as the condition holds.
    void waitWhile(std::function<bool()> condition) { mustWait = std::move(condition); }

    /// Begins a connection in the place of an earlier one.
    void connect(const std::string& host, std::uint16_t port);

    /// Ends it without telling the listener.
    void close();

    bool isConnected() const;

    /// False when there is no connection or the request can't be written. A server that never reads loses its
    /// connection.
    bool sendObjct(const Message& request);

private:
    friend class Singleton<StringSocket>;
    struct Network;
    struct Connection;
    using ConnectionPtr = std::shared_ptr<Connection>;

    StringSocket();

    void turn();
    bool isCurrent(const ConnectionPtr& other) const { return connection == other; }
    void onTimeout();
    void begin(const ConnectionPtr& opened);
    void read(const ConnectionPtr& from);
    void takeFrame(const ConnectionPtr& from);
    void deliver(std::span<const std::uint8_t> payload);
    void write(const ConnectionPtr& to);
    void end(const ConnectionPtr& ended, bool byServer);

    SocketListener* listener = nullptr;
    std::function<bool()> mustWait = [] { return false; };
    engine::Timer timeout;
    std::unique_ptr<Network> network;
    ConnectionPtr connection; // Null when there is none; callbacks of earlier ones find another here.
    std::vector<std::uint8_t> sendBuf;
};
