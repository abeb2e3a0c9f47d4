#pragma once

#include <nlohmann/json.hpp>

namespace practice
{

/// Brings a world file of an earlier server up to date: what belongs to a feature by now moves to its state.
void modernise(nlohmann::json& world);

} // namespace practice
