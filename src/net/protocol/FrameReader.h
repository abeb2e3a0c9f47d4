#pragma once

#include "net/protocol/Message.h"

#include <cstdint>
#include <optional>
#include <span>

/// How far a message could be read.
enum class Reading
{
    complete,
    unknownCode, ///< Nobody has told what such a message holds; the body is empty.
    brokenOff    ///< The fields after the break are absent.
};

struct ReadMessage
{
    Message message;
    Reading reading = Reading::complete;
};

/// Reads a frame without its length. Whatever the bytes are, it comes back with what made sense, and takes no
/// more room than a small multiple of the frame. Nothing when not even the head is complete.
std::optional<ReadMessage> readReply(std::span<const std::uint8_t> payload);
std::optional<ReadMessage> readRequest(std::span<const std::uint8_t> payload);
