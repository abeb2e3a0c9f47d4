#pragma once

#include "module/hero/HeroField.h"
#include "module/map/field/CellPicture.h"

/// The last step of a march is a list of rows: on the left a picture, and beside it what is told or chosen.
/// Places count from the upper left corner of a row.
namespace mission::marchRow
{

inline constexpr float height = 148;
inline constexpr float flatHeight = 120; ///< Of a row that needs less.

inline constexpr float left = 24;
inline constexpr float pictureWidth = CellPicture::width;
inline constexpr float fieldX = left + pictureWidth + 18;
inline constexpr float fieldWidth = HeroField::width;
inline constexpr float fieldHeight = 44;

// A field stands below its label.
inline constexpr float labelY = 26;
inline constexpr float fieldY = 60;

} // namespace mission::marchRow
