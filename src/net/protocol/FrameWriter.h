#pragma once

#include "net/protocol/Message.h"

#include <cstdint>
#include <vector>

/// Writes a whole frame, its length included. False when it can't be sent: a text, list, record or 64-bit
/// number that it needs is absent, or it would exceed 65535 bytes. Absent numbers are sent as 0.
bool writeFrame(const Message& message, std::vector<std::uint8_t>& frame);
