#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/activity/ActivityInfo.h"
#include "module/activity/OnlineBox.h"

#include <optional>
#include <set>
#include <string_view>

struct ActiveDegreeItemVO;
struct Message;

/// Keeps which gifts for playing are ready. It asks after each login and when the day turns; whatever the
/// server answers is kept before it is announced. After a claim it asks again, and the state stays the one
/// from before until that answer comes.
class ActivityLogic : public Logic, public Singleton<ActivityLogic>
{
public:
    void listen() override;
    void forget() override;

    void reqActiveState();
    void reqLastOnlineType();
    void reqOnlineAward(int type);
    void reqSevenDayInfo();
    void reqSevenDayReceive(int day);
    void reqSignInfo();
    void reqSignReceive(int day);
    void reqDailyActiveInfo();
    void reqDailyActiveReceive();

    /// Null when the table has no such activity.
    static ActiveDegreeItemVO* getActDegreeItemById(int id);

    std::set<int> running; ///< An ActivityId of each that is on.
    OnlineBox onlineBox;

    // Empty until the server has told.
    std::optional<SevenDayInfo> sevenDay;
    std::optional<SignInfo> sign;
    std::optional<DailyActiveInfo> dailyActive;

private:
    void reqDetails(int activity);

    template<class Info>
    void keep(std::optional<Info>& info, const Message& reply, std::string_view news);

    void ansActiveState(const Message& reply);
    void ansLastOnlineType(const Message& reply);
    void ansOnlineAward(const Message& reply);
    void ansSevenDayInfo(const Message& reply);
    void ansSevenDayReceive(const Message& reply);
    void ansSignInfo(const Message& reply);
    void ansSignReceive(const Message& reply);
    void ansDailyActiveInfo(const Message& reply);
    void ansDailyActiveReceive(const Message& reply);
    void onLevelUp(const Message& push);
    void onSecond() { onlineBox.tick(); }
};
