// Feeds random frames to whoever reads them, on both sides of the connection.

#include "net/protocol/FrameReader.h"
#include "net/protocol/FrameWriter.h"

#include <cstdlib>

namespace
{

/// What was understood must survive being written and read again.
void checkRoundTrip(const std::optional<ReadMessage>& read,
                    std::optional<ReadMessage> (*readAgain)(std::span<const std::uint8_t>))
{
    std::vector<std::uint8_t> first;
    std::vector<std::uint8_t> second;
    if (read && read->reading == Reading::complete && writeFrame(read->message, first))
    {
        const auto again = readAgain(std::span(first).subspan(2));
        if (!again || !writeFrame(again->message, second) || first != second)
        {
            std::abort();
        }
    }
}

} // namespace

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    const std::span payload(data, size);
    checkRoundTrip(readReply(payload), readReply);
    const auto request = readRequest(payload);
    if (request && request->message.head.type != Message::refusal) // Only servers refuse.
    {
        checkRoundTrip(request, readRequest);
    }
    return 0;
}
