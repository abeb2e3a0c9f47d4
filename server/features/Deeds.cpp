#include "server/features/Deeds.h"

#include "server/Feature.h"

#include <numeric>

namespace practice
{

namespace
{

struct Deeds
{
    std::map<int, std::map<int, int>> counts; ///< By the deed, and by which it was.

    SAVED_FIELDS(Deeds, counts)
};

std::map<int, int> kindsOf(const Lord& lord, Deed deed)
{
    const auto& counts = lord.states.get<Deeds>().counts;
    const auto kinds = counts.find(static_cast<int>(deed));
    return kinds == counts.end() ? std::map<int, int>() : kinds->second;
}

} // namespace

void countDeed(World& world, Lord& lord, Deed deed, int which, int count)
{
    lord.states.get<Deeds>().counts[static_cast<int>(deed)][which] += count;
    for (const Feature& feature : features())
    {
        if (feature.afterDeed)
        {
            feature.afterDeed(world, lord, deed);
        }
    }
}

int countOf(const Lord& lord, Deed deed)
{
    const std::map<int, int> kinds = kindsOf(lord, deed);
    return std::accumulate(kinds.begin(), kinds.end(), 0,
                           [](int sum, const auto& kind) { return sum + kind.second; });
}

int countOf(const Lord& lord, Deed deed, int which)
{
    return kindsOf(lord, deed)[which];
}

} // namespace practice
