#include "server/world/World.h"

#include "net/ProtocolCode.h"
#include "utils/Names.h"

#include <ranges>
#include <utility>

using practice::Change;
using practice::Lord;
using practice::World;

namespace
{

Message describe(const std::set<Change>& changes)
{
    std::vector<Record> notices;
    for (const Change change : changes)
    {
        notices.push_back(Record::defaults("changeinfoobject").set("type", static_cast<int>(change)));
    }
    Message message = Message::reply(ProtocolCode::AfterMyInfoChanged);
    message.body.set("changeinfos", std::move(notices));
    return message;
}

} // namespace

Lord* World::findLord(int id)
{
    const auto lord = lords.find(id);
    return lord == lords.end() ? nullptr : &lord->second;
}

Lord* World::findLord(int zone, std::string_view name)
{
    auto candidates = lords | std::views::values |
                      std::views::filter([zone](const Lord& lord) { return zoneOf(lord.id) == zone; });
    return findNamed(candidates, name, &Lord::name);
}

void World::push(const Lord& lord, Message message)
{
    if (!isNeighbour(lord.id))
    {
        outbox.push_back({lord.id, std::move(message)});
    }
}

std::vector<World::News> World::takeNews()
{
    for (auto& [lordId, news] : std::exchange(changes, {}))
    {
        if (news.contains(Change::player))
        {
            news.erase(Change::city); // The game asks for both when it hears of the player.
            news.erase(Change::balance);
        }
        outbox.push_back({lordId, describe(news)});
    }
    return std::exchange(outbox, {});
}

void practice::announce(World& world, const Lord& lord, std::initializer_list<Change> changes)
{
    if (isNeighbour(lord.id))
    {
        world.changedNeighbours.insert(lord.id);
        return;
    }
    world.changes[lord.id].insert(changes);
}

std::int64_t practice::dayOf(const World& world)
{
    constexpr int hour = 3600;
    constexpr int daybreak = 8 * hour; // For everybody at 08:00 UTC.
    constexpr int length = 24 * hour;
    return (world.now - daybreak) / length;
}
