#pragma once

#include "core/Singleton.h"
#include "core/notice/Dispatcher.h"
#include "engine/platform/Timer.h"
#include "net/StringSocket.h"

#include <cstdint>
#include <string>

/// Keeps the game connected to its server and turns every reply into an event: "server_event_" and the
/// message code, with the Message as its data.
class ProcotolManager : public Dispatcher, public Singleton<ProcotolManager>, private SocketListener
{
public:
    /// Begins a sign-in. Its first connection is announced as "server_event_connected"; later ones replace a
    /// lost connection unnoticed. Whoever is in the game has this done without end. Before, the third failure
    /// is told, and the player may choose another server.
    void connect(const std::string& ip, std::uint16_t port);

    /// Ends the connection for good. Leaving the game does so by itself, and so does a server that doesn't
    /// let the player in.
    void disconnect();

    /// False when the request is lost, because there is no connection or it can't be written. Only a login is
    /// made up for on the next connection, since without it nothing else would be sent.
    bool send(const Message& request);

private:
    friend class Singleton<ProcotolManager>;
    ProcotolManager();

    void onConnected() override;
    void onClosed() override;
    void onFailed() override;
    void onMessage(const Message& message) override;

    enum class Standing
    {
        unannounced,
        signingIn,
        inside,    ///< Also without a lord.
        turnedAway ///< In the middle of a game, where the player may try again.
    };

    void reconnect();
    bool givesUp();
    void onSecond();
    void retryLater(const std::string& tip);
    void onRefusal(const Message& message);
    void turnAway();
    void route(const Message& message);
    void tellLost();
    static void tellFailed(const Message& order);

    std::string host;
    std::uint16_t gamePort = 0;
    engine::Timer retry;
    engine::Timer patience{1000, [this] { onSecond(); }};
    int attempts = 0;             ///< Since the sign-in began.
    int reconNum = 0;             ///< Attempts since the last connection.
    std::int64_t lastAttempt = 0; ///< When it began, in milliseconds.
    Standing standing = Standing::unannounced;
    bool awaitsLogin = false;
};
