#pragma once

#include "Assets.h"

/// The pictures that only the blacksmith's screens need. They are held as long as the screen lives.
namespace SmithPictures
{

inline constexpr PictureFolder gems{"asset/gems/", "tag_gems"};
inline constexpr PictureFolder trade{"asset/trade/", "tag_trade"};

} // namespace SmithPictures
