#pragma once

#include "server/Feature.h"

/// What the people who run a server do to those who play on it.
namespace practice
{

/// Announcements, blocks, and time that passes at once. Other commands belong to their features.
Feature operators();

} // namespace practice
