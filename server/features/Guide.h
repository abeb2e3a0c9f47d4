#pragma once

#include "server/Feature.h"

namespace practice
{

/// How far the guide has led a lord: 1 for each step that is done, from step 1 on. The first six are the
/// chapters in the town; screens with a lesson of their own have the others.
std::vector<int>& guideStepsOf(Lord& lord);

/// Leads new lords through their town, and remembers how far they have come.
Feature guide();

} // namespace practice
