#pragma once

#include "server/Call.h"

namespace practice
{

/// Where heroes wait to be hired.
Answers innAnswers();

} // namespace practice
