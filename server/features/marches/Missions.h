#pragma once

#include "server/features/marches/Travel.h"
#include "server/world/Land.h"
#include "server/world/March.h"

namespace practice
{

/// An order for an army, before anything leaves the city.
struct Order
{
    World& world;
    Lord& lord;
    City& city;
    int target;
    const battle::Troops& troops;

    int zone() const { return zoneOf(lord.id); }
    Residence residence() const { return residenceAt(world, zone(), target); }
};

/// An army at its target.
struct Arrival
{
    World& world;
    Lord& lord;
    City& city; ///< Where it comes from.
    March& march;

    int zone() const { return zoneOf(lord.id); }

    /// The city at the target, which may have moved away meanwhile.
    Residence residence() const { return residenceAt(world, zone(), march.target); }
};

/// What becomes of an army after its target.
enum class Next
{
    home,
    guard,
    over ///< It has found a new home, or nobody is left.
};

/// Sends an army home that has come in vain. A letter tells the lord why.
Next turnAway(const Arrival& arrival, const std::string& reason);

/// The same when somebody else lives at the target now, or nobody.
Next turnAway(const Arrival& arrival);

/// Everything about one kind of mission.
struct MissionKind
{
    Mission mission;
    unsigned soldiers; ///< Who may go, a bit for each kind.
    bool isLed;
    bool carries;
    void (*check)(const Order& order); ///< Refuses a target that doesn't fit.
    Next (*arrive)(Arrival& arrival);
};

/// Null for numbers of no march.
const MissionKind* findMission(int number);

} // namespace practice
