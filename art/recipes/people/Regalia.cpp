/*
 * Paints a sword and a flag from plain shapes, each on its own canvas. Both work from the bottom
 * layer up, so the order of the paint calls decides what stays visible. The sword is laid out in
 * shares of its length; the flag is painted flat and then bent pixel by pixel.
 */
#include "art/recipes/people/Regalia.h"

#include "art/paint/Icon.h"
#include "art/paint/Material.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art
{

Canvas longSword(double length, double scale)
{
    const double height = length * 0.5;
    const double axis = height / 2;
    Canvas canvas(length, height, scale);
    // Places are shares of `length` from the left end, and `half` reaches to either side of the
    // axis. With a `tip` above 0 the sides run straight to `to - tip` and meet on the axis at
    // `to`; with 0 the part is a rectangle.
    const auto part = [&](double from, double to, double half, double tip = 0)
    {
        return canvas.drawMask(
            [&](cairo_t* context)
            {
                cairo_move_to(context, from * length, axis - half * length);
                cairo_line_to(context, (to - tip) * length, axis - half * length);
                cairo_line_to(context, to * length, axis - (tip > 0 ? 0 : half * length));
                cairo_line_to(context, to * length, axis + (tip > 0 ? 0 : half * length));
                cairo_line_to(context, (to - tip) * length, axis + half * length);
                cairo_line_to(context, from * length, axis + half * length);
                cairo_close_path(context);
                cairo_fill(context);
            });
    };
    const Material material(canvas);
    const Mask upper = canvas.measure([&](double, double y) { return y < axis ? 1 : 0; });
    const Texture gold =
        material.vertical({{0.42F, Colour(0xFFF0B0)}, {0.5F, Colour(0xD69A3C)}, {0.6F, Colour(0x5C3812)}});
    canvas.paint(colours::ink, part(0.17, 1, 0.026, 0.07));
    const Mask blade = part(0.18, 0.99, 0.02, 0.06);
    canvas.paint(Colour(0x8494A6), blade);
    canvas.paint(Colour(0xF2F7FC), blade.mul(upper));
    canvas.paint(Colour(0x5C6A7C), part(0.2, 0.72, 0.004, 0.02));
    canvas.paint(colours::ink, part(0.035, 0.18, 0.02));
    canvas.paint(material.vertical({{0.46F, Colour(0xB06A3C)}, {0.54F, Colour(0x4A2414)}}),
                 part(0.04, 0.17, 0.014));
    // Bands start at 0.055, 0.077, 0.099, 0.121 and 0.143. Should rounding let in one more at
    // 0.165, the guard painted next covers it, as it spans 0.163 to 0.197.
    for (double wire = 0.055; wire < 0.165; wire += 0.022)
    {
        canvas.paint(gold, part(wire, wire + 0.006, 0.015));
    }
    canvas.paint(colours::ink, part(0.163, 0.197, 0.082));
    canvas.paint(gold, part(0.169, 0.191, 0.076));
    canvas.paint(colours::ink, shapes::circle({0.032 * length, axis}, 0.032 * length));
    canvas.paint(gold, canvas.deeper(shapes::circle({0.032 * length, axis}, 0.026 * length), 0));
    return canvas;
}

Canvas wavingBanner(double width, double height, double scale)
{
    const double wave = height * 0.13;
    // The margin above and below equals the largest shift used for the rows, so no crest is cut
    // off.
    Canvas cloth(width, height + 2 * wave, scale);
    const Box flat{0, wave, width, height};
    cloth.paint(buttonTones("red").middle, shapes::rounded(flat, 1));
    const Mask depth = cloth.measure(shapes::rounded(flat, 1));
    cloth.paint(colours::gold, cloth.band(depth, 3, 7));
    cloth.drawCentred(icon("castle", height * 0.72, scale, {.outline = 1}), flat.centre());
    Mask columns(cloth.pixels.size());
    Mask rows(cloth.pixels.size());
    Mask folds(cloth.pixels.size());
    for (int y = 0; y < columns.rows; ++y)
    {
        for (int x = 0; x < columns.cols; ++x)
        {
            const double along = x / scale / width;
            const double phase = along * 2.6 * std::numbers::pi;
            columns(y, x) = static_cast<float>(x);
            // These are the places to read from, so a larger row moves the cloth up. Halfway
            // along, the phase is 1.3 pi and its sine -0.81: at a height of 108 the cloth rises
            // about 11 points. `along * 2` keeps the left edge still.
            rows(y, x) = static_cast<float>(y - std::sin(phase) * wave * scale * std::min(1.0, along * 2));
            folds(y, x) = static_cast<float>(1.02 + 0.32 * std::cos(phase) * std::min(1.0, along * 3));
        }
    }
    Canvas waving(cloth);
    cv::remap(cloth.pixels, waving.pixels, columns, rows, cv::INTER_LINEAR, cv::BORDER_CONSTANT);
    waving.shade(folds);
    return waving;
}

} // namespace art
