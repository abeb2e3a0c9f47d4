/*
 * Answers the two requests a player can make before having a lord: checking a name and creating
 * the account. Creation repeats the name check, since checking reserves nothing, then fills a lord
 * with starting goods and adds cities, mail, heroes and equipment. All checks come before the lord
 * is stored in the world, so a refusal by them leaves no half-made lord behind.
 */
#include "server/NewLord.h"

#include "net/ProtocolCode.h"
#include "server/Call.h"
#include "server/Cities.h"
#include "server/Heroes.h"
#include "server/Mails.h"
#include "server/Neighbours.h"

#include <algorithm>
#include <array>
#include <cctype>

namespace practice
{

namespace
{

constexpr std::size_t longestName = 14;
constexpr int nationCount = 7;
constexpr int fullNation = 7; ///< So that players can see what a full region says.

constexpr int guideStepCount = 16;

struct Stock
{
    int id;
    int count;
};

constexpr std::array startingItems{
    Stock{101, 5}, Stock{107, 3}, Stock{120, 2}, Stock{126, 3},  Stock{150, 2},  Stock{151, 2}, Stock{152, 1},
    Stock{156, 1}, Stock{162, 1}, Stock{164, 4}, Stock{167, 2},  Stock{179, 1},  Stock{191, 2}, Stock{195, 1},
    Stock{250, 5}, Stock{311, 3}, Stock{312, 1}, Stock{313, 1},  Stock{314, 1},  Stock{315, 1}, Stock{316, 3},
    Stock{317, 1}, Stock{318, 1}, Stock{319, 1}, Stock{320, 1},  Stock{321, 3},  Stock{322, 1}, Stock{323, 1},
    Stock{324, 1}, Stock{325, 1}, Stock{326, 2}, Stock{1110, 6}, Stock{2200, 8},
};

// A count of 0 still creates an entry for that material.
constexpr std::array startingMaterials{Stock{100, 12}, Stock{101, 3}, Stock{200, 7},
                                       Stock{201, 0},  Stock{306, 4}, Stock{307, 1}};

constexpr std::array startingHeroes{301, 211};
constexpr std::array startingEquipment{110, 120, 150, 170};

// Allows up to 14 letters, digits and underscores. A name such as a_b passes, while a_ and a__b
// are refused; a leading underscore is allowed. Names of neighbours count as taken just like those
// of lords.
void checkName(const World& world, std::string_view name)
{
    // The parameter is unsigned because isalnum is undefined for negative values, which a plain
    // char can hold for bytes above 127.
    const auto isUsable = [](unsigned char symbol) { return std::isalnum(symbol) != 0 || symbol == '_'; };
    require(!name.empty() && name.size() <= longestName && std::ranges::all_of(name, isUsable),
            Refusal::unusableName);
    require(!name.ends_with('_') && name.find("__") == std::string_view::npos, Refusal::wrongUnderlines);
    require(!findNeighbour(name) && !world.hasLord(name), Refusal::nameTaken);
}

Lord newLord(World& world, int playerId, const Message& request)
{
    Lord lord{.id = playerId,
              .name = request.getText("name"),
              .nation = request.getInt("nation"),
              .sex = request.getInt("sex"),
              .portrait = request.getInt("photoid"),
              .coins = 5000,
              .premium = 2000,
              .tokens = 10,
              .furnaceLayers = 20,
              .registeredTime = world.now};
    lord.guideSteps.assign(guideStepCount, 1); // Nobody leads new players yet.
    for (const Stock& item : startingItems)
    {
        lord.items[item.id] = item.count;
    }
    for (const Stock& material : startingMaterials)
    {
        lord.materials[material.id] = material.count;
    }
    for (const Neighbour& neighbour : neighbours)
    {
        // The second value is true for neighbours whose id is a multiple of 10, such as 20 but not
        // 21.
        lord.friends.push_back({std::string(neighbour.name), neighbour.id % 10 == 0});
    }
    return lord;
}

void createLord(World& world, int playerId, const Message& request)
{
    require(!world.findLord(playerId), Refusal::lordExists);
    checkName(world, request.getText("name"));
    const int nation = request.getInt("nation");
    // Nations 1 to 6 are accepted; 7 gets the same refusal as a number out of range.
    require(nation >= 1 && nation <= nationCount && nation != fullNation, Refusal::regionFull);
    Lord& lord = world.lords[playerId] = newLord(world, playerId, request);
    // The city named by the player must be added first, because the starting heroes are assigned
    // to cities.front() below.
    lord.cities.push_back(foundCity(world, request.getText("cityname")));
    lord.cities.push_back(foundCity(world, "Outpost"));
    lord.mails.push_back(welcomeMail(world));
    for (const int hero : startingHeroes)
    {
        lord.heroes.push_back(newHero(world, lord.cities.front().id, hero));
    }
    for (const int piece : startingEquipment)
    {
        lord.equipment.push_back({.id = world.nextId(), .configId = piece});
    }
}

} // namespace

bool isNewLordRequest(int code)
{
    return code == ProtocolCode::CheckRoleName || code == ProtocolCode::CreateAccount;
}

// Every code other than CheckRoleName creates a lord, so callers must filter requests with
// isNewLordRequest first. Success is a plain reply without further content.
Message answerNewLord(World& world, int playerId, const Message& request)
{
    if (request.head.id == ProtocolCode::CheckRoleName)
    {
        checkName(world, request.getText("rolename"));
    }
    else
    {
        createLord(world, playerId, request);
    }
    return Message::reply(request.head.id);
}

} // namespace practice
