#include "server/features/events/Events.h"

#include "net/ProtocolCode.h"
#include "server/features/events/NewServerEvent.h"
#include "server/world/Players.h"

#include <algorithm>
#include <array>
#include <sstream>

namespace practice
{

namespace
{

struct Events
{
    std::int64_t firstDay = 0;
    bool isChosen = false; ///< The operator has decided which ones run.
    std::vector<int> chosen;

    SAVED_FIELDS(Events, firstDay, isChosen, chosen)
};

/// One period follows another.
struct Round
{
    EventKind kind;
    int days;
    int daysBefore; ///< Not all begin on the same day.
};

constexpr std::array rounds{
    Round{EventKind::topUpOffer, 7, 2},
    Round{EventKind::richTopUps, 3, 0},
    Round{EventKind::alliancePoints, 14, 5},
    Round{EventKind::roulette, 7, 4},
};

Period periodOf(const World& world, EventKind kind)
{
    if (kind == EventKind::newServer)
    {
        return {firstDayOf(world), newServerDays};
    }
    const Round& round = *std::ranges::find(rounds, kind, &Round::kind);
    const std::int64_t today = dayOf(world);
    return {today - (today + round.daysBefore) % round.days, round.days};
}

void show(Call& call)
{
    std::vector<Record> records;
    // Only the first three are in sight.
    for (const EventKind kind : {EventKind::roulette, EventKind::newServer, EventKind::richTopUps,
                                 EventKind::topUpOffer, EventKind::alliancePoints})
    {
        if (isRunning(call.world, kind))
        {
            records.push_back(describe(kind, periodOf(call.world, kind)));
        }
    }
    call.reply.body.set("actArr", std::move(records));
}

void turn(World& world)
{
    world.states.get<Events>().firstDay = firstDayOf(world);
}

/// /operator/events?ids=1002,1005 lets these run and no others, without a number none. Without "ids" the
/// calendar decides again.
void choose(const WebCall& call)
{
    Events& events = call.world.states.get<Events>();
    events.isChosen = call.query.contains("ids");
    events.chosen.clear();
    std::istringstream ids(call.text("ids"));
    for (std::string id; std::getline(ids, id, ',');)
    {
        events.chosen.push_back(std::atoi(id.c_str()));
    }
}

} // namespace

bool isRunning(const World& world, EventKind kind)
{
    const Events& events = world.states.get<Events>();
    if (events.isChosen)
    {
        return std::ranges::count(events.chosen, static_cast<int>(kind)) > 0;
    }
    return kind == EventKind::newServer ? dayOf(world) < firstDayOf(world) + newServerDays
                                        : kind != EventKind::richTopUps;
}

std::int64_t firstDayOf(const World& world)
{
    const std::int64_t first = world.states.get<Events>().firstDay;
    return first == 0 ? dayOf(world) : first;
}

Record describe(EventKind kind, const Period& period)
{
    return Record::defaults("actInfo")
        .set("iActiveId", static_cast<int>(kind))
        .set("iActiveInfo", "")
        .set("iStartTime", beginOfDay(period.firstDay))
        .set("iEndTime", beginOfDay(period.firstDay + period.days) - 1); // Still the last day.
}

Feature events()
{
    return {.name = "events",
            .answers = {{ProtocolCode::ActInfo, show}},
            .turn = turn,
            .commands = {{"events", choose}}};
}

} // namespace practice
