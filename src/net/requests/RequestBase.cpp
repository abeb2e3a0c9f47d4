/*
 * Builds and sends requests in the player's name. newRequest puts the user's id and key into a
 * body that has a layout; send then passes the message on at once, while sendWhenSignedIn drops
 * it, without queueing, until setUser has run.
 */
#include "net/requests/RequestBase.h"

#include "basedata/PlayerInfo.h"
#include "conf/GameDefine.h"
#include "net/ProcotolManager.h"

void RequestBase::setUser(std::uint32_t id)
{
    ownId = id;
    isSignedIn = true;
}

int RequestBase::cityid() const
{
    return player ? player->currentCityID : 0;
}

Message RequestBase::newRequest(int code, int tag) const
{
    Message request = Message::request(code, static_cast<std::uint32_t>(tag));
    if (request.body.layout())
    {
        const std::string key = player ? player->key : std::string();
        request.body.set("user", Record::defaults("usersign").set("id", ownId).set("key", key));
    }
    return request;
}

Record RequestBase::sigInfo() const
{
    return Record::defaults("siginfo")
        .set("expiretime", GameDefine::ExpireTime)
        .set("sig", GameDefine::HashKey);
}

void RequestBase::send(const Message& request) const
{
    ProcotolManager::ins().send(request);
}

void RequestBase::sendWhenSignedIn(const Message& request) const
{
    if (isSignedIn)
    {
        send(request);
    }
}

int RequestBase::battleKey(int grid, int battleId)
{
    // Grid 3 and battle 5 give 3 * 256 + 5 = 773. Numbers stay distinct only while battleId is
    // below 256.
    return static_cast<int>((static_cast<std::uint32_t>(grid) << 8) + static_cast<std::uint32_t>(battleId));
}
