/*
 * Cuts the flames out of a painted campfire picture, fades their edges with a mask and brings them
 * to the wanted height and pixel scale.
 */
#include "art/recipes/models/Flames.h"

#include "art/paint/Sources.h"

#include <algorithm>
#include <cmath>

namespace art
{

Canvas paintedFlames(int frame, double height, double scale)
{
    // Those of a campfire, without its logs, its light on the ground and its smoke.
    constexpr double middle = 18;
    constexpr double logs = 46;
    Canvas flames = sources::wesnoth("scenery/fire" + std::to_string(frame % 8 + 1));
    flames = flames.cropped({18, 0, 2 * middle, logs + 1});
    flames.keep(flames.measure(
        [&](double x, double y)
        {
            const double across = std::abs(x - middle);
            // The flames may reach 6 points to either side at the top and 18 from 12 points down;
            // they fade over the last 4 before that limit.
            const double side = std::clamp((std::min(middle, 6 + y) - across) / 4, 0.0, 1.0);
            const double foot = logs - std::pow(across / middle, 2) * 8;
            return side * std::clamp((foot - y) / 5, 0.0, 1.0) * std::clamp(y / 6, 0.0, 1.0);
        }));
    flames.scale = scale;
    return flames.resized(height * flames.width() / flames.height(), height).sharpened();
}

} // namespace art
