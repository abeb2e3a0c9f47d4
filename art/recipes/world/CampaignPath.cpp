/*
 * Turns or mirrors the points of the green path, so that they match the one picture of the line on
 * each map.
 */
#include "art/recipes/world/CampaignPath.h"

namespace art::campaign
{

std::vector<Point> lineOn(Turn turn)
{
    constexpr double stageWidth = 576;
    std::vector<Point> line(greenPath.begin(), greenPath.end());
    for (Point& point : line)
    {
        point.x = turn == Turn::none ? point.x : stageWidth - point.x;
        // At a half turn, y 250 becomes 870.
        point.y = turn == Turn::half ? 2 * lineTop + lineHeight - point.y : point.y;
    }
    return line;
}

} // namespace art::campaign
