/*
 * Gives a player without a lord their first one. A request either asks whether a name can be used
 * or creates the lord, and both go through the same name check. Creation tests everything before
 * it touches the world, then settles the lord with money, two cities and started features. The
 * Oldtown lord takes the same last step without a request.
 */
#include "server/features/NewLord.h"

#include "net/ProtocolCode.h"
#include "server/Feature.h"
#include "server/features/Cities.h"
#include "server/game/Letters.h"
#include "server/world/Fate.h"
#include "server/world/Land.h"
#include "utils/Names.h"

#include <algorithm>
#include <cctype>

namespace practice
{

namespace
{

constexpr std::size_t longestName = 14;
constexpr int nationCount = 7;
constexpr std::string_view oldtownLord = "Oldtown";
constexpr int fullNation = 7; ///< So that players can see what a full region says.

void checkName(World& world, int zone, std::string_view name)
{
    // The symbol is unsigned because std::isalnum isn't defined for negative values, which a plain
    // char may have.
    const auto isUsable = [](unsigned char symbol) { return std::isalnum(symbol) != 0 || symbol == '_'; };
    require(!name.empty() && name.size() <= longestName && std::ranges::all_of(name, isUsable),
            Refusal::unusableName);
    require(!name.ends_with('_') && name.find("__") == std::string_view::npos, Refusal::wrongUnderlines);
    // Oldtown is refused in every zone, even where no such lord lives yet.
    require(!isSameName(name, oldtownLord) && !world.findLord(zone, name), Refusal::nameTaken);
}

/// Among the people of the lord's nation.
int chooseHome(const Lord& lord)
{
    constexpr int farthest = 10;
    Fate fate{lord.id};
    // Nations count from 1, capitals from 0, so the nation must be checked before. The draws
    // depend on the id alone and reach up to 10 cells each way.
    return capitals.at(lord.nation - 1) +
           cellAt(fate.pick(-farthest, farthest), fate.pick(-farthest, farthest));
}

Lord& settle(World& world, Lord person, std::string_view cityName)
{
    // The lord enters the world before the cities are founded, so the search for the second cell
    // already sees a world with the first city. Whoever had this id is replaced, so callers look
    // for a lord first.
    Lord& lord = world.lords[person.id] = std::move(person);
    lord.coins = 5000;
    lord.premium = 2000;
    lord.tokens = 10;
    lord.registeredTime = world.now;
    const int zone = zoneOf(lord.id);
    lord.cities.push_back(foundCity(world, cityName, freeCellNear(world, zone, chooseHome(lord))));
    const int nearby = lord.cities.front().grid + cellAt(1, 2); // Both fit on a screen.
    lord.cities.push_back(foundCity(world, "Outpost", freeCellNear(world, zone, nearby)));
    startFeatures(world, lord);
    return lord;
}

void createLord(World& world, int playerId, const Message& request)
{
    require(!world.findLord(playerId), Refusal::lordExists);
    checkName(world, zoneOf(playerId), request.getText("name"));
    require(isName(request.getText("cityname"), longestName), Refusal::unusableCityName);
    const int nation = request.getInt("nation");
    // Leaves nations 1 to 6. This also keeps the index into the capitals within its range.
    require(nation >= 1 && nation <= nationCount && nation != fullNation, Refusal::regionFull);
    settle(world,
           {.id = playerId,
            .name = request.getText("name"),
            .nation = nation,
            .sex = request.getInt("sex"),
            .portrait = request.getInt("photoid")},
           request.getText("cityname"));
}

} // namespace

bool isNewLordRequest(int code)
{
    return code == ProtocolCode::CheckRoleName || code == ProtocolCode::CreateAccount;
}

Lord& findOldtown(World& world, int playerId)
{
    Lord* const lord = world.findLord(playerId);
    return lord ? *lord
                : settle(world, {.id = playerId, .name = std::string(oldtownLord), .nation = 1}, "Oldtown");
}

Message answerNewLord(World& world, int playerId, const Message& request)
{
    // Any other code creates a lord, so callers ask isNewLordRequest first. A name that passed
    // this check isn't reserved, which is why creation checks it again.
    if (request.head.id == ProtocolCode::CheckRoleName)
    {
        checkName(world, zoneOf(playerId), request.getText("rolename"));
    }
    else
    {
        createLord(world, playerId, request);
    }
    return Message::reply(request.head.id);
}

} // namespace practice
