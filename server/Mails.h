#pragma once

#include "server/Call.h"

namespace practice
{

/// What every new lord finds in the inbox.
Mail welcomeMail(World& world);

/// The mailbox.
Answers mailAnswers();

} // namespace practice
