#pragma once

#include "net/protocol/Message.h"

#include <array>
#include <cstdint>
#include <map>
#include <random>
#include <string>
#include <string_view>
#include <vector>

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
};

enum Resource
{
    food,
    lumber,
    iron,
    stone,
    resourceCount
};

using Amounts = std::array<double, resourceCount>;

/// Something that takes time: a building, a research, or units in training.
struct Task
{
    enum Kind
    {
        building = 1,
        research = 2,
        fortification = 3,
        troop = 4
    };

    std::string id; ///< Begins with two letters for its kind.
    int kind = building;
    int construct = 0;
    int goal = 0; ///< The level that it leads to, or the number of units.
    int lot = 0;
    std::int64_t startTime = 0;
    std::int64_t endTime = 0;
};

/// Troops on their way home.
struct March
{
    std::string id;
    int target = 0; ///< The cell that they come from.
    std::vector<int> troops;
    std::int64_t startTime = 0;
    std::int64_t arrivalTime = 0;
};

struct Building
{
    int id = 0;
    int level = 0;
    int lot = 0;
};

struct Hero
{
    int id = 0;
    int configId = 0;
    std::string name;
    int picture = 0;
    int level = 1;
    int experience = 0;
    int energy = 100;
    int grade = 1;
    int talent = 1;
    int leadership = 0;
    int attack = 0;
    int defense = 0;
    int speed = 0;
    int flexibility = 0;
    int cityId = 0;
};

struct Equipment
{
    int id = 0;
    int configId = 0;
    int level = 0;
    int heroId = 0; ///< Who wears it.
};

struct City
{
    int id = 0;
    std::string name;
    int grid = 0; ///< Its cell on the world map: a thousand times x, and y.
    std::vector<Building> buildings;
    std::vector<int> techs;  ///< Levels of research, then of training.
    std::vector<int> armies; ///< Troops by kind.
    std::vector<int> forts;
    Amounts stock{}; ///< At stockTime; see Economy for what has been gathered since.
    std::int64_t stockTime = 0;
    std::vector<Task> tasks; ///< In the order in which they were given.
    std::vector<March> marches;
    std::map<int, std::int64_t> buffs; ///< Their ends by their ids.
    std::vector<Hero> innHeroes;       ///< Who waits to be hired; a hired one leaves an empty chair.
    std::int64_t innRefreshTime = 0;
    int defenceHero = 0;
};

struct Mail
{
    /// The lists of the mailbox.
    enum Type
    {
        sent = 2,
        received = 3
    };

    std::int64_t id = 0;
    int type = received;
    std::string name; ///< Who wrote it, or to whom.
    std::string title;
    std::string content;
    std::int64_t time = 0;
    bool isRead = false;
};

struct Friend
{
    std::string name;
    bool isBlocked = false;
};

/// A player's person in one zone.
struct Lord
{
    int id = 0; ///< A thousand times the account's id, and the zone.
    std::string name;
    int nation = 0;
    int sex = 0;
    int portrait = 0;
    int level = 0;
    int prestige = 0;
    int coins = 0;
    int premium = 0;   ///< The balance of the premium currency.
    int paidCents = 0; ///< All that was ever paid.
    int tokens = 0;
    int furnaceLayers = 0; ///< Passed; the Training Battalion needs as many as it has levels.
    int attack = 0;
    int defense = 0;
    std::int64_t registeredTime = 0;
    std::vector<int> guideSteps;
    std::map<int, int> items;
    std::map<int, int> materials;
    std::vector<int> finishedQuests; ///< Those whose reward has been collected.
    std::vector<Hero> heroes;
    std::vector<Equipment> equipment;
    std::vector<City> cities; ///< The main city first.
    std::vector<Friend> friends;
    std::vector<Mail> mails; ///< The newest last.
};

/// Everything that the server remembers, and the news for players that are on their way.
struct World
{
    std::string signingKey; ///< Shared by the sign-in service and the game server.
    std::vector<Account> accounts;
    std::map<int, Lord> lords;
    int lastId = 1000; ///< Of anything that gets a number of its own.

    struct News
    {
        int lordId = 0;
        Message message;
    };

    // Not kept over a restart.
    std::int64_t now = 0; ///< Seconds since 1970.
    double speed = 1;     ///< How many times faster than written tasks are done.
    std::vector<News> outbox;

    std::mt19937 luck; ///< The same in every test; a server for players shuffles it first.

    int nextId() { return ++lastId; }
    int roll(int least, int most) { return std::uniform_int_distribution(least, most)(luck); }
    Lord* findLord(int id);
    bool hasLord(std::string_view name) const;
    void push(const Lord& lord, Message message) { outbox.push_back({lord.id, std::move(message)}); }
};

} // namespace practice
