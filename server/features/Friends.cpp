#include "server/features/Friends.h"

#include "net/ProtocolCode.h"
#include "server/world/Neighbours.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int roomInList = 50;

enum Operation
{
    befriend = 1,
    unfriend = 2,
    block = 3,
    unblock = 4
};

/// The neighbours introduce themselves.
void start(World&, Lord& lord)
{
    for (const Neighbour& neighbour : neighbours)
    {
        lord.states.get<Friends>().friends.push_back({std::string(neighbour.name), neighbour.id % 10 == 0});
    }
}

Record describe(const World& world, const Friend& somebody)
{
    Record info = Record::defaults(*Schema::ins().find("friendInfo"));
    info.set("playerName", somebody.name);
    if (const Neighbour* const neighbour = findNeighbour(somebody.name))
    {
        return info.set("playerID", neighbour->id)
            .set("level", neighbour->level)
            .set("allianceName", neighbour->alliance)
            .set("online", neighbour->isOnline ? 1 : 0)
            .set("headId", neighbour->portrait)
            .set("sex", neighbour->isLady ? 1 : 0);
    }
    for (const auto& [id, lord] : world.lords)
    {
        if (lord.name == somebody.name)
        {
            info.set("playerID", id)
                .set("level", std::max(lord.level, 1)) // The friend card counts from one.
                .set("headId", lord.portrait)
                .set("sex", lord.sex);
        }
    }
    return info;
}

void listFriends(Call& call)
{
    std::vector<Record> friends;
    std::vector<Record> blocked;
    for (const Friend& somebody : call.lord.states.get<Friends>().friends)
    {
        (somebody.isBlocked ? blocked : friends).push_back(describe(call.world, somebody));
    }
    call.reply.body.set("friendArr", std::move(friends)).set("blackArr", std::move(blocked));
}

/// Nobody is in both lists.
void add(Call& call, const std::string& name, bool isBlocked)
{
    std::vector<Friend>& list = call.lord.states.get<Friends>().friends;
    require(findNeighbour(name) || call.world.findLord(name), Refusal::nobodyOfThatName);
    require(std::ranges::count(list, isBlocked, &Friend::isBlocked) < roomInList,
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

void changeFriends(Call& call)
{
    const std::string& name = call.request.getText("playerName");
    const int operation = call.request.getInt("type");
    const bool isAboutBlocked = operation >= block;
    if (operation == befriend || operation == block)
    {
        add(call, name, isAboutBlocked);
    }
    else
    {
        remove(call, name, isAboutBlocked);
    }
    call.reply.body.set("operatorName", name).set("operatorType", operation);
}

} // namespace

Feature friends()
{
    return {
        .name = "friends",
        .answers = {{ProtocolCode::PLAYERFRIEND, listFriends}, {ProtocolCode::OPERATORFRIEND, changeFriends}},
        .start = start};
}

} // namespace practice
