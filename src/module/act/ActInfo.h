#pragma once

#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <vector>

/// A timed event, or a part of one.
struct ActInfo
{
    /// As the server numbers the events.
    enum Kind
    {
        none = 0, ///< Only fills a row.
        surpriseTopupOffer = 1002,
        topup = 1005,
        alliancePoint = 1008,
        newSever = 1015,
        roulette = 1017
    };

    int kind = none;
    std::uint32_t startTime = 0;
    std::uint32_t endTime = 0;

    ActInfo() = default;
    explicit ActInfo(const Record& reply)
        : kind(reply.getInt("iActiveId")), startTime(static_cast<std::uint32_t>(reply.getInt("iStartTime"))),
          endTime(static_cast<std::uint32_t>(reply.getInt("iEndTime")))
    {
    }

    /// "Dec 31 - Jan 7".
    std::string period() const
    {
        return kind == none ? "" : NumUtil::second4Date(startTime) + " - " + NumUtil::second4Date(endTime);
    }
};

/// The "actArr" of a reply.
inline std::vector<ActInfo> readActs(const Message& reply)
{
    const std::vector<Record>& records = reply.getList("actArr");
    std::vector<ActInfo> acts;
    std::ranges::transform(records, std::back_inserter(acts),
                           [](const Record& each) { return ActInfo(each); });
    return acts;
}
