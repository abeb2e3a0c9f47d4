#pragma once

#include "core/Singleton.h"
#include "net/protocol/Message.h"

#include <cstdint>
#include <map>
#include <optional>
#include <set>
#include <span>
#include <utility>
#include <vector>

/// Writes requests, reads replies, and covers the stage while a request awaits its reply.
class CMDObject : public Singleton<CMDObject>
{
public:
    /// Writes the frame of a request, whose reply is awaited from then on. False when it can't be sent.
    bool encode(const Message& request, std::vector<std::uint8_t>& frame);

    /// Reads a frame without its length; nothing when it is too short to be one.
    std::optional<Message> decode(std::span<const std::uint8_t> payload);

    /// Another second has passed with the cover up. Returns how many it has been for the same reply.
    int countSecond();

    /// Their connection is gone, so no reply will come. The cover stays as it is.
    void losePending();

    /// The codes of the requests that were lost so since the last call.
    std::set<int> takeLost() { return std::exchange(lost, {}); }

private:
    friend class Singleton<CMDObject>;
    CMDObject() = default;

    void textLoading() const;

    /// The codes that await a reply, and how many seconds the cover has been up for it. One reply answers
    /// every request with its code.
    std::map<int, int> msgIdArr;
    std::set<int> lost;
};
