#pragma once

#include "server/Call.h"

namespace practice
{

/// Lets the troops that have arrived into the city.
void bringHome(World& world, const Lord& lord, City& city);

/// Watching marches and hurrying them.
Answers marchAnswers();

} // namespace practice
