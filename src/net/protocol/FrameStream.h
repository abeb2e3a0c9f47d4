#pragma once

#include <cstddef>
#include <cstdint>
#include <optional>
#include <span>
#include <vector>

/// Cuts the bytes of a connection into frames, however they arrive.
class FrameStream
{
public:
    void append(std::span<const std::uint8_t> bytes);

    /// The next complete frame without its length, valid until more bytes are appended. Lengths that no frame
    /// can have are skipped and counted.
    std::optional<std::span<const std::uint8_t>> next();

    int skippedLengths() const { return skipped; }
    void clear();

private:
    std::vector<std::uint8_t> buffer;
    std::size_t position = 0;
    int skipped = 0;
};
