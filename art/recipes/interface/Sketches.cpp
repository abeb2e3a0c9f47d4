// Ink drawings on the parchment of pages that would be empty.

#include "art/paint/Figures.h"
#include "art/paint/Material.h"
#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>

namespace art
{
namespace
{

/// How much ink each pixel takes: dark places more, and hard edges most.
Mask inkOf(const Canvas& painting)
{
    cv::Mat3f colours;
    cv::cvtColor(painting.pixels, colours, cv::COLOR_RGBA2RGB);
    Mask grey;
    cv::cvtColor(colours, grey, cv::COLOR_RGB2GRAY);
    Mask around = grey.clone();
    blur(around, 5 * painting.scale, 5 * painting.scale);
    const Mask lines = smoothStep(0.02, 0.22, around - grey);
    const Mask shades = smoothStep(0.3, 1, 1 - grey);
    return lines * 0.75 + shades * 0.5;
}

/// sketch LANDSCAPE [zoom=… left=… top=…] [house=… x=… y=… height=…]: a painted view as an old drawing that
/// fades towards its edges. `left` and `top` choose the part, from 0 to 1; a house stands on a place of the
/// picture.
Canvas paintSketch(const Order& order)
{
    Canvas landscape = sources::landscape(order.word(0));
    landscape.scale = order.scale;
    const double height = order.height * order.number("zoom", 1);
    const Canvas view = landscape.resized(landscape.width() * height / landscape.height(), height);
    Canvas painting =
        view.cropped({(view.width() - order.width) * order.number("left", 0.5),
                      (view.height() - order.height) * order.number("top", 0.5), order.width, order.height})
            .sharpened();
    if (order.options.contains("house"))
    {
        const double size = order.number("height", 100);
        painting.drawStanding(figures::building(order.option("house"), size * 2, size, order.scale),
                              {order.number("x", 0), order.number("y", 0)});
    }

    Canvas sketch = order.canvas();
    const Mask ragged = Material(sketch).bumps(60, 21, 4);
    Mask window = sketch.measure(
        [&order](double x, double y)
        {
            const double side = std::min(x, order.width - x) / (order.width * 0.24);
            const double end = std::min(y, order.height - y) / (order.height * 0.28);
            return std::min({side, end, 1.0});
        });
    window = smoothStep(0.1, 1, window + ragged * 0.22);
    sketch.paint(Colour(0x4A2E14), inkOf(painting).mul(window));
    return sketch;
}

const Recipe sketch("sketch", paintSketch);

} // namespace
} // namespace art
