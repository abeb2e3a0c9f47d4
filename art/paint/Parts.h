#pragma once

#include "art/paint/Icon.h"
#include "art/paint/Material.h"

/// The parts that the whole interface is made of. Sizes are points.
namespace art::parts
{

/// A raised band of metal between two depths of a shape, lit from the upper left.
void bevel(Canvas& canvas, const Mask& distances, double from, double to, const Texture& metal);
void goldBevel(Canvas& canvas, const Mask& distances, double from, double to);

struct PanelStyle
{
    std::string filling = "wood";
    double corner = 10;
    /// Width of the iron band; 0 leaves it out.
    double iron = 7;
    double gold = 2.5;
    bool rivets = true;
    double brightness = 1;
    double plankHeight = 46;
    int seed = 3;
    /// Lines that the program stretches: the surfaces grow smooth towards them, or they would
    /// show streaks. Negative means that there is none.
    double stretchedColumn = -1;
    double stretchedRow = -1;
};

/// Outline, hammered iron, a line of gold, and a filling that darkens towards its edge.
Canvas panel(double width, double height, double scale, const PanelStyle& style = {});

/// Golden mounts over all four corners, with arms along the edges.
void cornerMounts(Canvas& canvas, double corner, double length, double width);

/// A gold frame with a transparent middle.
Canvas frame(double width, double height, double scale, double thickness = 4, double corner = 7);

enum class Press
{
    up,
    down,
    off
};

/// A button without caption.
Canvas button(double width, double height, double scale, const Tones& tones, Press press = Press::up,
              double corner = 10);

/// A small plate for a picture: dark iron with a gold rim.
Canvas plate(double width, double height, double scale, Press press = Press::up, double corner = 9);

/// A round button without picture, filled with a material or with tones.
Canvas disc(double diameter, double scale, const std::string& filling, Press press = Press::up);

/// A bar over the whole width: wood with iron and gold along its edges.
Canvas strip(double width, double height, double scale, bool upperEdge, bool lowerEdge,
             const PanelStyle& style = {});

/// A sunken dark field for values.
Canvas inset(double width, double height, double scale, double corner = 8);

/// A sunken light field for typed text.
Canvas lightInset(double width, double height, double scale, double corner = 6);

Canvas rivet(double diameter, double scale);

/// A heater shield with a gold edge.
Canvas shield(double width, double height, double scale, const Tones& tones);

/// A gold coin with a crown.
Canvas coin(double diameter, double scale, const std::string& picture = "crown");

/// Soft light, strongest in the middle.
Canvas glow(double width, double height, double scale, Colour colour, double strength = 1);

/// An icon on the glow of its grade, in a gold frame or without one.
Canvas item(const Canvas& picture, double size, const std::string& grade, bool framed = true);

/// The glowing ground behind a picture, cut at the corners.
Canvas glowingGround(double width, double height, double scale, const Tones& tones, double corner = 7);

} // namespace art::parts
