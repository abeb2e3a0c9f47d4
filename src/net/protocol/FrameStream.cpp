/*
 * Collects received bytes in one buffer and cuts them at the big-endian length in front of each
 * frame. The position marks what has been handed out; append removes that part first.
 */
#include "net/protocol/FrameStream.h"

void FrameStream::append(std::span<const std::uint8_t> bytes)
{
    buffer.erase(buffer.begin(), buffer.begin() + static_cast<std::ptrdiff_t>(position));
    position = 0;
    buffer.insert(buffer.end(), bytes.begin(), bytes.end());
}

std::optional<std::span<const std::uint8_t>> FrameStream::next()
{
    while (buffer.size() - position >= 2)
    {
        const auto length = static_cast<std::size_t>(buffer[position] << 8 | buffer[position + 1]);
        // The length counts its own two bytes: 00 05 announces three bytes of payload.
        if (length < 2)
        {
            position += 2;
            ++skipped;
            continue;
        }
        if (buffer.size() - position < length)
        {
            return std::nullopt;
        }
        const std::span<const std::uint8_t> frame(buffer.data() + position, length);
        position += length;
        return frame.subspan(2);
    }
    return std::nullopt;
}

void FrameStream::clear()
{
    buffer.clear();
    position = 0;
}
