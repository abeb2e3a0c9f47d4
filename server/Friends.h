#pragma once

#include "server/Call.h"

namespace practice
{

/// Friends and blocked players.
Answers friendAnswers();

} // namespace practice
