/*
 * Turns a lord's counts of deeds into points for the day, and the points into up to five rewards.
 * The counts go on from day to day: beginDay() notes where each stands, and the points come from
 * what was added since. They are worked out anew at each reading, so only the baseline, the
 * rewards and the operator's extra points are saved. After a deed lookAtPoints() pushes the record
 * if another reward is reached, and receive() hands the rewards out in their order.
 */
#include "server/features/activities/DailyActivities.h"

#include "conf/GameDefine.h"
#include "config/ActiveDegreeConfig.h"
#include "config/ItemDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"
#include "server/features/activities/Activities.h"
#include "server/features/activities/DailyDeeds.h"
#include "server/world/Players.h"

#include <algorithm>
#include <array>
#include <utility>

namespace practice
{

namespace
{

struct DailyActivities
{
    std::int64_t day = 0;
    // The key is the activity, not the deed, as several activities can count the same deed.
    std::map<int, int> before; ///< How often each deed was done before this day.
    int received = 0;          ///< Rewards, today.
    // Rewards earned when last looked at, received or not. lookAtPoints() compares with it to
    // notice a rise.
    int reached = 0;
    // Negative when the operator wants fewer points than the deeds have earned.
    int extraPoints = 0; ///< By the operator.

    SAVED_FIELDS(DailyActivities, day, before, received, reached, extraPoints)
};

constexpr int pointsForReward = 20;
constexpr int item = GameDefine::AwardType_Item;

// Received in this order. The number of entries is also the most a lord can get in a day: at 20
// points each, 100 points reach the last.
constexpr std::array rewards{
    Prize{item, 101, 2},                   // Beginner Tokens.
    Prize{item, 107, 2},                   // Notes for the drill master.
    Prize{item, ItemDefine::LuckyCard, 2}, // For the roulette.
    Prize{item, 104, 2},                   // Senior Tokens.
    Prize{item, 173, 1},                   // A chest of items.
};

// An activity without a baseline counts from 0, so whatever was ever done for it counts as
// today's.
int countToday(const Lord& lord, const DailyDeed& deed)
{
    const std::map<int, int>& before = lord.states.get<DailyActivities>().before;
    const auto known = before.find(deed.activity);
    return deed.countEver(lord) - (known == before.end() ? 0 : known->second);
}

int pointsOf(const Lord& lord)
{
    int points = lord.states.get<DailyActivities>().extraPoints;
    for (const DailyDeed& deed : dailyDeeds())
    {
        const ActiveDegreeItemVO& activity = *ActiveDegreeConfig::ConfigMap().get(deed.activity);
        // All or nothing: if 3 are needed, two earn no points, the third earns the whole score,
        // and a fourth adds nothing.
        points += countToday(lord, deed) >= activity.maxCount ? activity.score : 0;
    }
    return points;
}

int rewardsReachedBy(const Lord& lord)
{
    // 45 points reach 2 rewards; 165 would reach 8, but are cut to 5.
    return std::clamp(pointsOf(lord) / pointsForReward, 0, static_cast<int>(rewards.size()));
}

void beginDay(World& world, Lord& lord)
{
    DailyActivities& today = lord.states.get<DailyActivities>();
    // Replaces the whole state, so received, reached and extraPoints go back to 0. This has to
    // come before the loop, which fills the new baseline.
    today = {.day = dayOf(world)};
    for (const DailyDeed& deed : dailyDeeds())
    {
        today.before[deed.activity] = deed.countEver(lord);
    }
}

void turn(World& world)
{
    forEachPlayer(world,
                  [&world](Lord& lord)
                  {
                      // Comparing the days makes a second call on the same day harmless: it must
                      // not wipe what was earned since.
                      if (lord.states.get<DailyActivities>().day != dayOf(world))
                      {
                          beginDay(world, lord);
                      }
                  });
}

std::int64_t nextTurn(const World& world)
{
    return beginOfDay(dayOf(world) + 1);
}

void describe(const Lord& lord, Record& reply)
{
    std::vector<Record> finished;
    std::vector<Record> unfinished;
    for (const DailyDeed& deed : dailyDeeds())
    {
        const int needed = ActiveDegreeConfig::ConfigMap().get(deed.activity)->maxCount;
        // Cut to what is needed, so that a deed done too often still equals it and lands among the
        // finished.
        const int count = std::min(countToday(lord, deed), needed);
        (count == needed ? finished : unfinished)
            .push_back(Record::defaults("FinishQuest").set("id", deed.activity).set("count", count));
    }
    std::vector<Record> prizes;
    for (const Prize& reward : rewards)
    {
        prizes.push_back(Record::defaults("prizeitems").set("prizes", describeAll({&reward, 1})));
    }
    const int received = lord.states.get<DailyActivities>().received;
    reply.set("iDailyPoints", pointsOf(lord))
        .set("iDailyTimes", received)
        .set("flag", rewardsReachedBy(lord) > received ? 1 : 0)
        .set("m_finished", std::move(finished))
        .set("m_unfinished", std::move(unfinished))
        .set("rewards", std::move(prizes));
}

void push(World& world, const Lord& lord)
{
    Message message = Message::reply(ProtocolCode::DailyActiveRecord);
    describe(lord, message.body);
    world.push(lord, std::move(message));
}

bool hasSignedInToday(const Lord& lord)
{
    // Used without a check for the end, so dailyDeeds() must keep an entry for the login.
    const auto login = std::ranges::find(dailyDeeds(), Deed::login, &DailyDeed::deed);
    return countToday(lord, *login) > 0;
}

/// Whoever was here overnight has signed in for the new day, too.
void show(Call& call)
{
    if (!hasSignedInToday(call.lord))
    {
        // Counted before describe(), so that the reply already has the points for it.
        countDeed(call.world, call.lord, Deed::login);
    }
    describe(call.lord, call.reply.body);
}

void receive(Call& call)
{
    int& received = call.lord.states.get<DailyActivities>().received;
    // After the fifth reward the refusal is that it was received; before that, too few points mean
    // there is nothing yet.
    require(received < static_cast<int>(rewards.size()), alreadyReceived);
    require(received < rewardsReachedBy(call.lord), nothingToReceive);
    // The old value is the index and the new one goes into the reply: with 2 received, this grants
    // the third reward and answers 3.
    const Prize& reward = rewards.at(received++);
    grant(call.world, call.lord, reward);
    call.reply.body.set("iDailyTimes", received).set("iItemID", reward.id).set("iCounts", reward.count);
}

/// The icon lights up at once when there is another reward.
void lookAtPoints(World& world, Lord& lord, Deed)
{
    int& before = lord.states.get<DailyActivities>().reached;
    const int reached = rewardsReachedBy(lord);
    // The new number is stored at each look, so a rise from 1 to 2 is pushed once and the next
    // deed at 2 stays quiet.
    if (reached > std::exchange(before, reached))
    {
        push(world, lord);
    }
}

} // namespace

void setActivityPoints(World& world, Lord& lord, int points)
{
    DailyActivities& today = lord.states.get<DailyActivities>();
    // pointsOf() includes the extra points already, so only the difference is added. With 30 from
    // deeds, asking for 45 makes them 15; asking for 10 then makes them 15 + 10 - 45 = -20.
    today.extraPoints += points - pointsOf(lord);
    // Brought up to date here, or the next deed would announce rewards that this push has shown.
    today.reached = rewardsReachedBy(lord);
    push(world, lord);
}

Feature dailyPoints()
{
    return {.name = "dailyPoints",
            .answers = {{ProtocolCode::DailyActiveRecord, show}, {ProtocolCode::DailyActiveReward, receive}},
            .start = beginDay,
            .turn = turn,
            .nextTurn = nextTurn,
            .afterDeed = lookAtPoints};
}

} // namespace practice
