#pragma once

#include "config/WorkshopConfig.h"
#include "server/world/City.h"

#include <array>

namespace practice
{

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
    int status = 0; ///< A GameDefine::HeroState.

    SAVED_FIELDS(Hero, id, configId, name, picture, level, experience, energy, grade, talent, leadership,
                 attack, defense, speed, flexibility, cityId, status)
};

/// A place for a gem in a piece of equipment.
struct Socket
{
    static constexpr int closed = -1;

    int gem = closed; ///< The item in it; 0 while it is empty.
    int bonus = 0;    ///< What the gem adds.

    SAVED_FIELDS(Socket, gem, bonus)
};

struct Equipment
{
    int id = 0;
    int configId = 0;
    int level = 0;
    int heroId = 0; ///< Who wears it.
    std::array<Socket, WorkshopConfig::socketCount> sockets{};

    SAVED_FIELDS(Equipment, id, configId, level, heroId, sockets)
};

/// A player's person in one zone, or a neighbour's. Holds what many features share; each keeps the rest
/// itself.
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
    std::map<int, int> items;
    std::map<int, int> materials;
    std::vector<Hero> heroes;
    std::vector<Equipment> equipment;
    std::vector<City> cities;          ///< The main city first.
    std::vector<std::string> features; ///< Those that have given the lord what new lords get.
    States states;

    SAVED_FIELDS(Lord, id, name, nation, sex, portrait, level, prestige, coins, premium, paidCents, tokens,
                 furnaceLayers, attack, defense, registeredTime, items, materials, heroes, equipment, cities,
                 features, states)
};

} // namespace practice
