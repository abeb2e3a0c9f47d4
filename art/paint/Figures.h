#pragma once

#include "art/paint/Canvas.h"

/// What painted and pixelled pictures of other makers need before they fit ours.
namespace art::figures
{

/// Replaces the magenta that marks a unit's side by tones of another colour.
Canvas recoloured(const Canvas& unit, const Tones& tones);

/// Enlarges small pixel art to a height without blurring it. The result has `scale` pixels a point.
Canvas enlarged(const Canvas& unit, double height, double scale);

/// Takes the black, half transparent shadow out of a building and cuts off the empty border.
Canvas withoutShadow(const Canvas& building, int smallestSpeck = 40);

/// Makes faint pixels empty and strong ones solid, so that the outline is crisp and taps are clear.
Canvas withCleanEdge(const Canvas& building);

/// A building of the town, for example "militarysites/empire/castle": without shadow, with a crisp
/// edge, in warm light, as large as fits.
Canvas building(const std::string& name, double width, double height, double scale);

/// Fills see-through gaps that the picture encloses, with a colour in their shade.
Canvas withoutGaps(const Canvas& building, Colour colour = Colour(0x4A3E2E));

} // namespace art::figures
