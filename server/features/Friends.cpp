#include "server/features/Friends.h"

#include "config/LordLimits.h"
#include "net/ProtocolCode.h"
#include "server/features/Neighbours.h"
#include "server/features/Presence.h"
#include "server/features/alliances/Alliance.h"

#include <algorithm>

namespace practice
{

namespace
{

enum Operation
{
    befriend = 1,
    unfriend = 2,
    block = 3,
    unblock = 4
};

/// Those whom everybody knows introduce themselves.
void start(World& world, Lord& lord)
{
    constexpr int acquaintances = 20;
    for (int number = 0; number < acquaintances; ++number)
    {
        const Lord* const neighbour = world.findLord(neighbourId(zoneOf(lord.id), number));
        if (neighbour)
        {
            lord.states.get<Friends>().friends.push_back({neighbour->name, number % 10 == 9});
        }
    }
}

Record describe(World& world, int zone, const Friend& somebody)
{
    Record info = Record::defaults("friendInfo");
    info.set("playerName", somebody.name);
    if (const Lord* const lord = world.findLord(zone, somebody.name))
    {
        info.set("playerID", lord->id)
            .set("level", lord->level + 1) // The friend card counts from one.
            .set("allianceName", standingOf(world, *lord).name)
            .set("online", isOnline(world, *lord) ? 1 : 0)
            .set("headId", lord->portrait)
            .set("sex", lord->sex);
    }
    return info;
}

void listFriends(Call& call)
{
    std::vector<Record> friends;
    std::vector<Record> blocked;
    for (const Friend& somebody : call.lord.states.get<Friends>().friends)
    {
        (somebody.isBlocked ? blocked : friends)
            .push_back(describe(call.world, zoneOf(call.lord.id), somebody));
    }
    call.reply.body.set("friendArr", std::move(friends)).set("blackArr", std::move(blocked));
}

/// Nobody is in both lists.
void add(Call& call, const std::string& name, bool isBlocked)
{
    std::vector<Friend>& list = call.lord.states.get<Friends>().friends;
    require(std::ranges::count(list, isBlocked, &Friend::isBlocked) < LordLimits::friends,
            isBlocked ? Refusal::blacklistFull : Refusal::friendsFull);
    std::erase_if(list, [&name](const Friend& somebody) { return somebody.name == name; });
    list.push_back({name, isBlocked});
}

void remove(Call& call, const std::string& name, bool isBlocked)
{
    const auto isMeant = [&](const Friend& somebody)
    { return somebody.name == name && somebody.isBlocked == isBlocked; };
    require(std::erase_if(call.lord.states.get<Friends>().friends, isMeant) > 0, Refusal::nobodyOfThatName);
}

/// As they write it themselves.
std::string findName(const Call& call, const std::string& typed)
{
    const Lord* const lord = call.world.findLord(zoneOf(call.lord.id), typed);
    require(lord, Refusal::nobodyOfThatName);
    return lord->name;
}

void changeFriends(Call& call)
{
    const int operation = call.request.getInt("type");
    const bool isAdded = operation == befriend || operation == block;
    const bool isAboutBlocked = operation >= block;
    std::string name = call.request.getText("playerName");
    if (isAdded)
    {
        name = findName(call, name);
        add(call, name, isAboutBlocked);
    }
    else
    {
        remove(call, name, isAboutBlocked);
    }
    call.reply.body.set("operatorName", name).set("operatorType", operation);
}

} // namespace

bool hasBlocked(const Lord& lord, std::string_view name)
{
    return std::ranges::any_of(lord.states.get<Friends>().friends, [name](const Friend& somebody)
                               { return somebody.isBlocked && somebody.name == name; });
}

Feature friends()
{
    return {
        .name = "friends",
        .answers = {{ProtocolCode::PLAYERFRIEND, listFriends}, {ProtocolCode::OPERATORFRIEND, changeFriends}},
        .start = start};
}

} // namespace practice
