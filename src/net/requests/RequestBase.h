#pragma once

#include "net/protocol/Message.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

struct PlayerInfo;

/// What all requests have in common: who asks, for which city, and that some wait for the sign-in.
class RequestBase
{
public:
    /// Makes the player known to the server. Requests that need a signed-in player are sent from now on, for
    /// the rest of the run.
    void setUser(std::uint32_t id);

    /// Who is playing: the key and the current city of this record go along with requests. Null: nobody.
    void setPlayer(const PlayerInfo* playing) { player = playing; }

    /// The city that is being shown, which many requests are about.
    int cityid() const;

protected:
    ~RequestBase() = default;

    /// A request that already says who asks.
    Message newRequest(int code, int tag) const;

    /// The signature of the login, which only the login request carries.
    Record sigInfo() const;

    void send(const Message& request) const;
    void sendWhenSignedIn(const Message& request) const;

    /// Names one battle: the cell where it was fought, and its number there.
    static int battleKey(int grid, int battleId);

private:
    const PlayerInfo* player = nullptr;
    std::uint32_t ownId = 0;
    bool isSignedIn = false;
};
