#pragma once

#include "server/Call.h"

namespace practice
{

/// The quests that wait for a lord, and their rewards.
Answers questAnswers();

} // namespace practice
