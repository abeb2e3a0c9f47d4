#include "module/force/ForceMap.h"

#include "module/force/ForceLogic.h"
#include "net/protocol/Message.h"

#include <algorithm>

namespace
{

constexpr int castleDistance = 4;

using Way = std::array<Point, ForceMap::slotCount>;

/// How it winds through each country.
constexpr std::array ways{
    Way{Point{124, 250}, Point{234, 276}, Point{316, 288}, Point{405, 297}, Point{492, 319},
        Point{470, 406}, Point{401, 427}, Point{318, 449}, Point{221, 471}, Point{138, 522},
        Point{159, 600}, Point{257, 603}, Point{362, 579}, Point{453, 627}, Point{402, 677},
        Point{324, 700}, Point{229, 721}, Point{138, 751}, Point{70, 790},  Point{99, 867},
        Point{194, 890}, Point{299, 885}, Point{362, 864}, Point{421, 834}, Point{505, 792}},
    Way{Point{71, 329},  Point{149, 300}, Point{210, 273}, Point{280, 250}, Point{384, 240},
        Point{473, 271}, Point{504, 335}, Point{442, 381}, Point{339, 409}, Point{251, 433},
        Point{171, 456}, Point{124, 503}, Point{212, 558}, Point{327, 535}, Point{416, 533},
        Point{450, 601}, Point{365, 667}, Point{270, 686}, Point{194, 707}, Point{122, 729},
        Point{64, 817},  Point{177, 841}, Point{263, 851}, Point{347, 861}, Point{450, 888}},
    Way{Point{440, 250}, Point{342, 273}, Point{257, 287}, Point{173, 297}, Point{77, 315},
        Point{97, 401},  Point{173, 426}, Point{258, 449}, Point{349, 475}, Point{438, 518},
        Point{413, 600}, Point{319, 600}, Point{214, 581}, Point{122, 631}, Point{171, 677},
        Point{231, 701}, Point{343, 721}, Point{435, 753}, Point{509, 816}, Point{473, 869},
        Point{378, 894}, Point{274, 888}, Point{211, 866}, Point{150, 838}, Point{67, 797}},
};
constexpr int countries = ways.size();

} // namespace

ForceMap::ForceMap(const Message& reply)
    : id(reply.getInt("iMapID")), name(reply.getText("mapName")),
      mode(reply.getInt("isElite") == ForceLogic::elite ? ForceLogic::elite : ForceLogic::common),
      isEliteOpen(reply.getInt("OpenElite") == 1), farthestLevel(reply.getInt("farestLevel")),
      country(std::clamp(reply.getInt("iMapType"), 1, countries))
{
    for (const Record& level : reply.getList("LevelInfo"))
    {
        if (levels.size() < slotCount)
        {
            levels.push_back({level.getInt("iLevelID"), level.getInt("iStatus")});
        }
    }
}

bool ForceMap::hasNext() const
{
    return number() < mostMaps && !levels.empty() && farthestLevel > levels.back().id;
}

bool ForceMap::isGrey(const Level& level) const
{
    return level.status == Level::passed ? level.id < farthestLevel : level.id > farthestLevel;
}

bool ForceMap::canBeOpened(int slot) const
{
    return slot < static_cast<int>(levels.size()) && (castleOf(slot) > 0 || levels[slot].id >= farthestLevel);
}

int ForceMap::slotOfFarthest() const
{
    const auto farthest = std::ranges::find(levels, farthestLevel, &Level::id);
    return farthest == levels.end() || farthest->status == Level::hidden
               ? -1
               : static_cast<int>(farthest - levels.begin());
}

int ForceMap::castleOf(int slot)
{
    return slot % castleDistance == 0 ? slot / castleDistance + 1 : 0;
}

Point ForceMap::placeOf(int slot, int country)
{
    return ways[country - 1][slot];
}
