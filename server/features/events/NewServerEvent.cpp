#include "server/features/events/NewServerEvent.h"

#include "conf/GameDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Mails.h"
#include "server/features/Rankings.h"
#include "server/features/events/Events.h"
#include "server/world/Players.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

struct NewServerEvent
{
    int rewardedParts = 0;

    SAVED_FIELDS(NewServerEvent, rewardedParts)
};

struct Place
{
    int last; ///< The first ones have one of their own.
    std::string_view title;
    Prize chest;
};

constexpr int item = GameDefine::AwardType_Item;

constexpr std::array places{
    Place{1, "A golden chest", {item, 172, 1}},
    Place{2, "A silver chest", {item, 174, 1}},
    Place{3, "A bronze chest", {item, 173, 1}},
    Place{10, "A chest for a great name", {item, 175, 1}},
};

void rewardPrestige(World& world)
{
    forEachPlayer(world,
                  [&world](Lord& lord)
                  {
                      deliver(world, lord,
                              gift("A good start", "Your town has begun well. This is for your prestige.",
                                   {{GameDefine::AwardType_Coin, 0, 100 + lord.prestige}}));
                  });
}

/// Among the players. Their neighbours have lived here for long: nobody catches up with them in two weeks.
int rankOf(const World& world, const Lord& lord)
{
    std::vector<const Lord*> ranked = rankLords(world, zoneOf(lord.id), Figure::prestige);
    std::erase_if(ranked, [](const Lord* each) { return isNeighbour(each->id); });
    return static_cast<int>(std::ranges::find(ranked, &lord) - ranked.begin()) + 1;
}

void rewardRanks(World& world)
{
    forEachPlayer(world,
                  [&world](Lord& lord)
                  {
                      const int rank = rankOf(world, lord);
                      const auto place = std::ranges::find_if(places, [rank](const Place& each)
                                                              { return rank <= each.last; });
                      if (place != places.end())
                      {
                          deliver(world, lord,
                                  gift(std::string(place->title),
                                       "Your name will be remembered: you are number " +
                                           std::to_string(rank) + " among the newcomers to this land.",
                                       {place->chest}));
                      }
                  });
}

struct Part
{
    int days;
    void (*reward)(World& world);
};

constexpr std::array parts{Part{7, rewardPrestige}, Part{newServerDays, rewardRanks}};

void show(Call& call)
{
    std::vector<Record> records;
    for (const Part& part : parts)
    {
        records.push_back(describe(EventKind::newServer, {firstDayOf(call.world), part.days}));
    }
    call.reply.body.set("actArr", std::move(records));
}

std::int64_t nextTurn(const World& world)
{
    const std::size_t next = world.states.get<NewServerEvent>().rewardedParts;
    return next < parts.size() ? beginOfDay(firstDayOf(world) + parts.at(next).days) : never;
}

void turn(World& world)
{
    while (world.now >= nextTurn(world))
    {
        parts.at(world.states.get<NewServerEvent>().rewardedParts++).reward(world);
    }
}

} // namespace

Feature newServer()
{
    return {.name = "newServer",
            .answers = {{ProtocolCode::getNewSeverInfo, show}},
            .turn = turn,
            .nextTurn = nextTurn};
}

} // namespace practice
