#include "module/activity/ActivityInfo.h"

#include <algorithm>

SevenDayInfo::SevenDayInfo(const Record& reply) : day(reply.getInt("day")), boxs(reply.getInts("boxs"))
{
}

std::optional<int> SevenDayInfo::nextBox() const
{
    const auto closed = static_cast<int>(std::ranges::find(boxs, 0) - boxs.begin());
    return closed < static_cast<int>(boxs.size()) && isReached(closed) ? std::optional(closed) : std::nullopt;
}

SignInfo::SignInfo(const Record& reply)
    : day(std::max(reply.getInt("day"), 0)), isSignEnabled(reply.getInt("signEnable") == 1)
{
}

DailyActiveInfo::DailyActiveInfo(const Record& reply)
    : points(reply.getInt("iDailyPoints")), times(std::max(reply.getInt("iDailyTimes"), 0)),
      isRewardWaiting(reply.getInt("flag") == 1), activities(reply.getList("m_finished")),
      rewards(reply.getList("rewards"))
{
    const std::vector<Record>& unfinished = reply.getList("m_unfinished");
    activities.insert(activities.end(), unfinished.begin(), unfinished.end());
}

DailyActiveInfo::Phase DailyActiveInfo::state(int phase) const
{
    if (phase < times)
    {
        return Phase::received;
    }
    if (points < threshold(phase))
    {
        return Phase::unreached;
    }
    return points > threshold(phase) || isRewardWaiting ? Phase::ready : Phase::reached;
}
