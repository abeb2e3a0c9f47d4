#pragma once

#include "module/comp/PlaceRow.h"
#include "module/hero/HeroBaseInfo.h"

/// Heroes for a PlaceRow: the captured ones are grey, and who trains has a badge.
std::vector<Place> placesOf(const std::vector<HeroPtr>& heroes);

/// "Exp: 250/1200", without the label. Thousands are rounded up: 1001 is "2K".
std::string experienceText(const HeroBaseInfo& hero);
