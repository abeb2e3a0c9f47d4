#pragma once

#include "art/paint/Canvas.h"

#include <optional>
#include <string_view>

/// The paintings from which our people are made, with what is amended in them.
namespace art
{

/// A person without ground, for example "humans/peasant".
Canvas painted(const std::string& name);

/// The square round head and shoulders in a painting, in shares of its width.
Box faceOf(const std::string& name);

/// Something that one of these people wears or holds, for example "kettle hat".
std::optional<Canvas> borrowed(std::string_view name);

} // namespace art
