#pragma once

#include "art/paint/Canvas.h"

/// Everybody who has a face in this game: one person looks the same wherever they are shown.
namespace art::cast
{

/// A painted person without ground: somebody of our own cast ("Otto"), or a painting as it is
/// ("humans/peasant").
Canvas painting(const std::string& name);

/// Where head and shoulders lie in that painting: a square, in its points.
Box headAndShoulders(const std::string& name);

/// The painted landscape behind one of the lords.
std::string homeOf(const std::string& name);

} // namespace art::cast
