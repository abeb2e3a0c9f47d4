#pragma once

#include "art/paint/Canvas.h"

/// New colours for painted people. Places and lengths are shares of the square round head and
/// shoulders.
namespace art
{

/// Which colours of a painting a dye takes hold of: hue in degrees, and how strong they are.
struct Shades
{
    double hue;
    double reach;
    double leastSaturation;
    double mostSaturation = 1;
    double darkest = 0;
    double brightest = 1;
};

inline constexpr Shades everyShade{0, 360, 0};
inline constexpr Shades greys{0, 360, 0, 0.3};
inline constexpr Shades reds{355, 18, 0.45};
inline constexpr Shades browns{22, 22, 0.15, 1, 0, 0.55};
inline constexpr Shades skins{20, 26, 0.08, 0.7, 0.4};
/// Brown cloth and hair up to its lights; faces need their oval then.
inline constexpr Shades warmShades{22, 26, 0.1};
inline constexpr Shades yellows{45, 14, 0.3};
inline constexpr Shades greens{100, 45, 0.2};
inline constexpr Shades blues{215, 45, 0.12};
inline constexpr Shades violets{275, 35, 0.1};
/// Hair that is yellower than the skin beside it.
inline constexpr Shades paleHair{57, 18, 0.08, 0.5};

/// New colour for cloth, hair or metal: the painted light and folds stay, their average becomes `to`.
struct Dye
{
    Shades from;
    Colour to;
    Box where = {-9, -9, 18, 18};
    bool reachesFace = false;
};

/// Skin that keeps its colour.
struct Oval
{
    Point centre;
    double radiusX = 0;
    double radiusY = 0;
};

/// `head` is where head and shoulders lie in the painting.
void apply(const Dye& dye, const Oval& face, Box head, Canvas& person);

} // namespace art
