#pragma once

#include "server/Call.h"

namespace practice
{

/// What lords order for their cities: buildings, research, training, troops and fortifications.
Answers orderAnswers();

} // namespace practice
