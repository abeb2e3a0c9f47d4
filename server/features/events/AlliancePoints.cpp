#include "server/features/events/AlliancePoints.h"

#include "conf/GameDefine.h"
#include "config/ItemDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Mails.h"
#include "server/features/Prizes.h"
#include "server/features/alliances/Alliance.h"
#include "server/features/alliances/Points.h"
#include "server/features/events/Events.h"
#include "server/world/Fate.h"
#include "server/world/Players.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

/// A lord's points before this day.
struct PointsBefore
{
    int points = 0;

    SAVED_FIELDS(PointsBefore, points)
};

struct Collector
{
    int id = 0; ///< Of a lord or an alliance.
    std::string name;
    int points = 0;

    SAVED_FIELDS(Collector, id, name, points)
};

using Ranking = std::vector<Collector>;

/// The winners in a zone.
struct Yesterday
{
    std::int64_t day = 0;
    Ranking alliances;
    Ranking lords;

    SAVED_FIELDS(Yesterday, day, alliances, lords)
};

constexpr int coin = GameDefine::AwardType_Coin;
constexpr int item = GameDefine::AwardType_Item;
constexpr int material = GameDefine::AwardType_Material;

/// Of the first three places.
using Tiers = std::array<std::vector<Prize>, 3>;

const Tiers prizesOfAlliances{{
    {{coin, 0, 5000}, {item, 104, 3}, {item, ItemDefine::LuckyCard, 3}, {material, 307, 10}},
    {{coin, 0, 3000}, {item, 103, 3}, {item, ItemDefine::LuckyCard, 2}},
    {{coin, 0, 2000}, {item, 102, 3}, {item, ItemDefine::LuckyCard, 1}},
}};

const Tiers prizesOfLords{{
    {{coin, 0, 10000}, {item, 105, 2}, {item, 167, 1}},
    {{coin, 0, 6000}, {item, 104, 2}, {item, 169, 1}},
    {{coin, 0, 4000}, {item, 103, 2}, {item, 173, 1}},
}};

/// Neighbours collect steadily, each day more or less. Players do it by their deeds.
int pointsOf(const World& world, const Lord& lord, std::int64_t day)
{
    if (!isNeighbour(lord.id))
    {
        return lord.states.get<Membership>().points - lord.states.get<PointsBefore>().points;
    }
    const std::int64_t length = beginOfDay(1) - beginOfDay(0);
    const std::int64_t passed = std::clamp<std::int64_t>(world.now - beginOfDay(day), 0, length);
    const int eagerness = Fate{lord.id, day}.pick(0, 60);
    return static_cast<int>(eagerness * passed / length);
}

void sort(Ranking& ranking)
{
    std::ranges::stable_sort(ranking, std::greater(), &Collector::points);
}

Ranking rankLords(const World& world, int zone, std::int64_t day)
{
    Ranking ranking;
    for (const auto& [id, lord] : world.lords)
    {
        if (zoneOf(id) == zone)
        {
            ranking.push_back({id, lord.name, pointsOf(world, lord, day)});
        }
    }
    sort(ranking);
    return ranking;
}

Ranking rankAlliances(const World& world, int zone, std::int64_t day)
{
    Ranking ranking;
    for (const auto& [id, alliance] : alliancesIn(world, zone))
    {
        Collector& entry = ranking.emplace_back(Collector{id, alliance.name});
        for (const Member& member : alliance.members)
        {
            entry.points += pointsOf(world, world.lords.at(member.lord), day);
        }
    }
    sort(ranking);
    return ranking;
}

/// Those who win something.
Ranking winnersOf(Ranking ranking)
{
    ranking.resize(std::min(ranking.size(), std::tuple_size_v<Tiers>));
    return ranking;
}

/// From 1; 0 for those who aren't there.
int placeIn(const Ranking& ranking, int id)
{
    const auto entry = std::ranges::find(ranking, id, &Collector::id);
    return entry == ranking.end() ? 0 : static_cast<int>(entry - ranking.begin()) + 1;
}

void reward(World& world, Lord& lord, const Ranking& ranking, int id, const Tiers& prizes)
{
    const int place = placeIn(ranking, id);
    if (place != 0)
    {
        deliver(world, lord,
                gift("Alliance points",
                     ranking.at(place - 1).name + " took place " + std::to_string(place) + " yesterday.",
                     prizes.at(place - 1)));
    }
}

/// Today becomes yesterday.
void endDay(World& world, int zone)
{
    Yesterday& yesterday = world.zones[zone].get<Yesterday>();
    const bool isFirstDay = yesterday.day == 0;
    const std::int64_t ended = isFirstDay ? dayOf(world) - 1 : yesterday.day;
    yesterday = {dayOf(world), winnersOf(rankAlliances(world, zone, ended)),
                 winnersOf(rankLords(world, zone, ended))};
    forEachPlayer(world,
                  [&](Lord& lord)
                  {
                      if (zoneOf(lord.id) != zone)
                      {
                          return;
                      }
                      if (isRunning(world, EventKind::alliancePoints) && !isFirstDay)
                      {
                          reward(world, lord, yesterday.alliances, standingOf(world, lord).alliance,
                                 prizesOfAlliances);
                          reward(world, lord, yesterday.lords, lord.id, prizesOfLords);
                      }
                      lord.states.get<PointsBefore>().points = lord.states.get<Membership>().points;
                  });
}

void turn(World& world)
{
    for (auto& [zone, states] : world.zones)
    {
        if (states.get<Yesterday>().day != dayOf(world))
        {
            endDay(world, zone);
        }
    }
}

std::int64_t nextTurn(const World& world)
{
    return beginOfDay(dayOf(world) + 1);
}

std::vector<Record> describe(const Ranking& ranking)
{
    constexpr std::size_t rows = 20;
    std::vector<Record> records;
    for (const Collector& entry : ranking)
    {
        if (records.size() < rows)
        {
            records.push_back(Record::defaults("allianceRankItem")
                                  .set("name", entry.name)
                                  .set("aId", entry.id)
                                  .set("point", entry.points)
                                  .set("rank", records.size() + 1));
        }
    }
    return records;
}

/// `id`: who of the ranking asks.
void fill(Record& reply, const Ranking& today, const Ranking& yesterday, const Tiers& prizes, int id)
{
    if (const int place = placeIn(today, id); place != 0)
    {
        const Collector& own = today.at(place - 1);
        reply.set("aName", own.name).set("aPoint", own.points).set("aRank", place);
    }
    reply.set("aranks", describe(today))
        .set("branks", describe(yesterday))
        .set("prizeItemOne", describeAll(prizes[0]))
        .set("prizeItemTwo", describeAll(prizes[1]))
        .set("prizeItemThree", describeAll(prizes[2]));
}

void showAlliances(Call& call)
{
    const int zone = zoneOf(call.lord.id);
    const int own = standingOf(call.world, call.lord).alliance;
    call.reply.body.set("isAlliance", own != 0 ? 1 : 0);
    fill(call.reply.body, rankAlliances(call.world, zone, dayOf(call.world)),
         call.world.zones[zone].get<Yesterday>().alliances, prizesOfAlliances, own);
}

void showLords(Call& call)
{
    const int zone = zoneOf(call.lord.id);
    fill(call.reply.body, rankLords(call.world, zone, dayOf(call.world)),
         call.world.zones[zone].get<Yesterday>().lords, prizesOfLords, call.lord.id);
}

void start(World&, Lord& lord)
{
    lord.states.get<PointsBefore>().points = lord.states.get<Membership>().points;
}

} // namespace

Feature pointRace()
{
    return {.name = "pointRace",
            .answers = {{ProtocolCode::AlliancePoints, showAlliances},
                        {ProtocolCode::IndividualPoints, showLords}},
            .start = start,
            .turn = turn,
            .nextTurn = nextTurn};
}

} // namespace practice
