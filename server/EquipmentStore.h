#pragma once

#include "server/Call.h"

namespace practice
{

/// The pieces that a lord owns, who wears them, and the workshop's trade.
Answers equipmentAnswers();

} // namespace practice
