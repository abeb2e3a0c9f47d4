#pragma once

#include "net/protocol/Message.h"
#include "server/world/Lord.h"

#include <random>
#include <set>
#include <string_view>

namespace practice
{

/// Somebody who may sign in. Has a lord in each zone that they have played in.
struct Account
{
    int id = 0;
    std::string name;
    std::string salt;
    std::string passwordHash;
    bool isGuest = false;

    SAVED_FIELDS(Account, id, name, salt, passwordHash, isGuest)
};

/// A lord's id is a thousand times the account's, and the zone. Neighbours, whom nobody plays, have ids above
/// those of all players.
constexpr int accountOf(int lordId)
{
    return lordId / 1000;
}

constexpr int zoneOf(int lordId)
{
    return lordId % 1000;
}

constexpr int firstNeighbour = 2'000'000'000;

constexpr bool isNeighbour(int lordId)
{
    return lordId >= firstNeighbour;
}

/// Kinds of news that make the game ask again for what has changed.
enum class Change
{
    player = 1, ///< Brings city and balance with it.
    city = 2,
    materials = 3,
    items = 4,
    equipment = 5,
    heroes = 6,
    balance = 9
};

/// Everything that the server remembers, and the news for players that are on their way.
struct World
{
    std::string signingKey; ///< Shared by the sign-in service and the game server.
    std::vector<Account> accounts;
    std::map<int, Lord> lords;       ///< Players first, then the neighbours.
    std::set<int> changedNeighbours; ///< Those whom play has changed. The others are the same at every start.
    int lastId = 1000;               ///< Of anything that gets a number of its own.
    std::int64_t now = 0;            ///< Seconds since 1970, and those skipped.
    std::int64_t skippedSeconds = 0; ///< By how much our time runs ahead.
    std::map<int, States> zones;     ///< What features keep for each zone, a world of its own …
    States states;                   ///< … and for everybody.

    struct News
    {
        int lordId = 0;
        Message message;
    };

    // Not kept over a restart.
    std::set<int> playing;   ///< The lords whose games are connected.
    bool isSkipping = false; ///< Time is on its way to a later moment, and nobody can listen.
    double speed = 1;        ///< How many times faster than written tasks are done.
    std::vector<News> outbox;
    std::map<int, std::set<Change>> changes; ///< By the lords that haven't heard of them yet.

    std::mt19937 luck; ///< The same in every test; a server for players shuffles it first.

    int nextId() { return ++lastId; }
    int roll(int least, int most) { return std::uniform_int_distribution(least, most)(luck); }
    Lord* findLord(int id);
    Lord* findLord(int zone, std::string_view name);
    void push(const Lord& lord, Message message);

    /// What players have to hear now. Whatever was announced to a lord travels in one message.
    std::vector<News> takeNews();
};

/// Visits each city with its lord.
template<class AnyWorld, class Visit>
void forEachCity(AnyWorld& world, Visit visit)
{
    for (auto& [id, lord] : world.lords)
    {
        for (auto& city : lord.cities)
        {
            visit(lord, city);
        }
    }
}

/// The number of the game's present day. Whatever is allowed a number of times a day remembers it.
std::int64_t dayOf(const World& world);

/// Makes the lord's game ask again for what has changed. Each change is named once, however often it is
/// announced before the news leave. Whoever changes a neighbour announces it, too: then the world file keeps
/// them.
void announce(World& world, const Lord& lord, std::initializer_list<Change> changes);

} // namespace practice
