#pragma once

#include "server/Call.h"

namespace practice
{

/// Resources for the premium currency.
Answers marketAnswers();

} // namespace practice
