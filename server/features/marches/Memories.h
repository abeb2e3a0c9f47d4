#pragma once

#include "server/Feature.h"

namespace practice
{

/// Whoever has ruled for long finds reports of their armies. Those really march, in a copy of the world of
/// which nothing but the reports remains.
Feature memories();

} // namespace practice
