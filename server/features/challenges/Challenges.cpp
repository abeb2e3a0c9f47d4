/*
 * Gives the operator two commands: one opens and closes the doors of the challenges for the whole
 * world, the other sets how far a lord has come and how many attempts are left today. Both change
 * the saved states directly, without the checks of a fight. The doors are then sent to the lords
 * through showDoors, which other code may also call for a single lord.
 */
#include "server/features/challenges/Challenges.h"

#include "module/furnace/FurnaceRules.h"
#include "net/ProtocolCode.h"
#include "server/features/challenges/Furnace.h"
#include "server/features/challenges/Tower.h"

namespace practice
{

namespace
{

/// /operator/doors?tower=0&furnace=1&tribe=1. Doors that aren't named stay as they are.
void moveDoors(const WebCall& call)
{
    Doors& doors = call.world.states.get<Doors>();
    for (const auto& [name, door] :
         {std::pair("tower", &doors.tower), {"furnace", &doors.furnace}, {"tribe", &doors.tribe}})
    {
        *door = call.query.contains(name) ? call.number(name, 0, 1) : *door;
    }
    // The doors belong to the world, so each lord is told, even if no door has moved.
    for (const auto& [id, lord] : call.world.lords)
    {
        showDoors(call.world, lord);
    }
}

/// Whoever is in the tower stands on that layer now; the record names it in any case.
void setTower(World& world, Lord& lord, int layer)
{
    Tower& tower = lord.states.get<Tower>();
    // The duration and the fallen aren't given and go back to their defaults, as no climb stands
    // behind this layer.
    tower.record = {.layer = layer, .time = world.now};
    // A climb without a hero isn't running, and its layer stays 0. A running one goes on from the
    // new layer: the next fight is for the one above it.
    tower.climb.layer = tower.climb.hero == 0 ? 0 : layer;
}

/// /operator/challenge?lord=Wendel&tower=30&furnace=99&attempts=1
void setChallenges(const WebCall& call)
{
    constexpr int mostAttempts = 99;
    Lord& lord = call.lord();
    if (call.query.contains("tower"))
    {
        setTower(call.world, lord, call.number("tower", 0, GameDefine::TOWERWAR_TOP_LAYER));
    }
    if (call.query.contains("furnace"))
    {
        lord.furnaceLayers = call.number("furnace", 0, FurnaceRules::topLayer);
        // Without a last attack there is nothing to wait for, so the lord can fight at once.
        lord.states.get<Furnace>().lastTime = 0;
        announce(call.world, lord, {Change::player});
    }
    if (call.query.contains("attempts"))
    {
        const int left = call.number("attempts", 0, mostAttempts);
        setAttemptsLeft(call.world, lord.states.get<Tower>().attempts, Tower::allowance, left);
        // The furnace's allowance depends on the layers passed, so this has to come after they are
        // set above. Otherwise a request with both would count from the old allowance and leave
        // another number than asked for.
        setAttemptsLeft(call.world, lord.states.get<Furnace>().attempts, furnaceAllowance(lord), left);
    }
}

} // namespace

void showDoors(World& world, const Lord& lord)
{
    const Doors& doors = world.states.get<Doors>();
    std::vector<Record> states;
    // The game gets bare states without names, so their order tells which door is meant.
    for (const int state : {doors.tower, doors.furnace, doors.tribe})
    {
        states.push_back(Record::defaults("activityState").set("state", state));
    }
    Message message = Message::reply(ProtocolCode::CONTROLBUILD);
    message.body.set("states", std::move(states));
    world.push(lord, std::move(message));
}

Feature challenges()
{
    return {.name = "challenges", .commands = {{"challenge", setChallenges}, {"doors", moveDoors}}};
}

} // namespace practice
