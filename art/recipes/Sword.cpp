/*
 * Paints a sword lying on its side, pommel at the left edge and tip at the right, on a canvas half
 * as high as it is long. Sizes are fractions of the length, so the proportions hold at any length.
 * Layers go from back to front: blade, grip, guard, pommel, with a slightly smaller coloured shape
 * over a dark one, which leaves the outline.
 */
#include "art/recipes/Sword.h"

#include "art/paint/Material.h"

namespace art
{

Canvas longSword(double length, double scale)
{
    const double height = length * 0.5;
    const double axis = height / 2;
    Canvas canvas(length, height, scale);
    // With a tip of 0 the part is a rectangle, as its second and third points fall together; a
    // larger tip tapers over that length to a point on the axis.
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
    // A band at 0.165, which rounding in the sum may let through, would lie under the guard
    // painted later from 0.163.
    for (double wire = 0.055; wire < 0.165; wire += 0.022)
    {
        canvas.paint(gold, part(wire, wire + 0.006, 0.015));
    }
    canvas.paint(colours::ink, part(0.163, 0.197, 0.082));
    canvas.paint(gold, part(0.169, 0.191, 0.076));
    canvas.paint(colours::ink, shapes::circle({0.032 * length, axis}, 0.032 * length));
    canvas.paint(gold,
                 canvas.deeper(canvas.measure(shapes::circle({0.032 * length, axis}, 0.026 * length)), 0));
    return canvas;
}

} // namespace art
