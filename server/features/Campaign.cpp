/*
 * Runs the force campaign: it answers the game's requests for maps, strongholds, attacks and more
 * fights, and gives tokens back as time passes. Progress is a few numbers in the lord's Campaign
 * state, and what is won, visible or open to attack is worked out by comparing a stronghold's
 * number with nextOn. Request handlers reach the state through campaignOf, which first clears the
 * attacks of an earlier day. An attack is checked completely, then paid for, fought and buried,
 * and only a victory reaches reward, which moves the progress on.
 */
#include "server/features/Campaign.h"

#include "net/ProtocolCode.h"
#include "server/battle/BattleRecords.h"
#include "server/battle/Muster.h"
#include "server/features/Strongholds.h"

#include <algorithm>
#include <utility>

namespace practice
{

namespace
{

enum Mode
{
    common = 1,
    elite = 2
};

// The values are sent to the game as iStatus, so their order matters.
enum Status
{
    hidden,
    passed, ///< Castles never are: they can be fought for again.
    standing
};

constexpr int fightsPerDay = 5;
constexpr int priceOfMoreFights = 10; ///< The game's text 0152011 names it.
constexpr int mostTokens = 50;
constexpr int secondsPerToken = 600;

constexpr int scouts = 2; ///< Their places in lists of troops.
constexpr int militiamen = 3;

// The day changes here, at the first request after it, and not in turn. Clearing the attacks also
// drops paid ones that weren't used, so code that reads fights has to come through here.
Campaign& campaignOf(const Call& call)
{
    Campaign& campaign = call.lord.states.get<Campaign>();
    if (campaign.day != dayOf(call.world))
    {
        campaign.day = dayOf(call.world);
        campaign.fights.clear();
    }
    return campaign;
}

// True once the last common stronghold of the map is won: next is the first one not won, so for
// map 2 it must be at least 2 * onMap + 1.
bool isEliteOpen(const Campaign& campaign, int map)
{
    return campaign.next > map * Stronghold::onMap;
}

/// The first one that isn't won yet, or the one behind the last.
Stronghold nextOn(const Campaign& campaign, int map, bool isElite)
{
    // A map without an entry has no elite victories yet. With 3 victories on map 2 the result is
    // number onMap + 4; with all of them won it is the first number behind the map, which makes
    // isWon true for the last one too.
    const auto won = campaign.elite.find(map);
    return isElite ? Stronghold{(map - 1) * Stronghold::onMap + 1 +
                                    (won == campaign.elite.end() ? 0 : won->second),
                                true}
                   : Stronghold{campaign.next};
}

Stronghold nextAfter(const Campaign& campaign, const Stronghold& stronghold)
{
    return nextOn(campaign, stronghold.map(), stronghold.isElite);
}

bool isWon(const Campaign& campaign, const Stronghold& stronghold)
{
    // Works because strongholds of one path are won strictly in order, so one number tells about
    // all before it.
    return stronghold.number < nextAfter(campaign, stronghold).number;
}

/// What comes next, and the castles on the way there.
bool canBeAttacked(const Stronghold& stronghold, const Stronghold& next)
{
    return stronghold.number == next.number || (stronghold.number < next.number && stronghold.castle() > 0);
}

/// Beyond the next castle nobody can see yet.
Status statusOf(const Stronghold& stronghold, const Stronghold& next)
{
    if (stronghold.number < next.number)
    {
        return stronghold.castle() > 0 ? standing : passed;
    }
    // The search begins behind next, so when next is itself a castle, the view reaches to the
    // castle after it.
    Stronghold castle{next.number + 1};
    while (castle.castle() == 0)
    {
        ++castle.number;
    }
    return stronghold.number <= castle.number ? standing : hidden;
}

/// The map where the lord stands answers for map 0. A map whose elite strongholds are still closed shows its
/// common ones.
void showMap(Call& call)
{
    const Campaign& campaign = campaignOf(call);
    // After the last victory next is one more than count, which belongs to no map, so it is
    // limited first.
    const int present = Stronghold{std::min(campaign.next, Stronghold::count)}.map();
    const int wish = call.request.getInt("mapID");
    const int map = wish == 0 ? present : wish;
    require(map >= 1 && map <= present, Refusal::unreachable);
    // Any iType other than elite shows the common strongholds.
    const bool isElite = call.request.getInt("iType") == elite && isEliteOpen(campaign, map);

    const Stronghold next = nextOn(campaign, map, isElite);
    std::vector<Record> levels;
    for (int place = 0; place < Stronghold::onMap; ++place)
    {
        const Stronghold stronghold{(map - 1) * Stronghold::onMap + 1 + place, isElite};
        levels.push_back(Record::defaults("aryLevel")
                             .set("iIndex", place)
                             .set("iStatus", static_cast<int>(statusOf(stronghold, next)))
                             .set("iLevelID", stronghold.id())
                             .set("bCanAttack", canBeAttacked(stronghold, next) ? 1 : 0));
    }
    constexpr int countries = 3;
    call.reply.body.set("farestLevel", next.id())
        .set("mapName", nameOfMap(map))
        .set("OpenElite", isEliteOpen(campaign, map) ? 1 : 0)
        .set("isElite", static_cast<int>(isElite ? elite : common))
        .set("LevelInfo", std::move(levels))
        .set("iMapType", (map - 1) % countries + 1)
        .set("iMapID", map);
}

Stronghold strongholdOf(const Call& call)
{
    const std::optional<Stronghold> stronghold = Stronghold::find(call.request.getInt("iLevelID"));
    require(stronghold.has_value(), Refusal::unreachable);
    return *stronghold;
}

// The campaign can't be const, because looking up a stronghold not attacked today adds an entry of
// 0. Counts below 0 come from paid fights: at -3 there are 8 left.
int fightsLeft(Campaign& campaign, const Stronghold& stronghold)
{
    return std::max(0, fightsPerDay - campaign.fights[stronghold.id()]);
}

void showStronghold(Call& call)
{
    Campaign& campaign = campaignOf(call);
    const Stronghold stronghold = strongholdOf(call);
    std::vector<int> enemies;
    const battle::Army army = stronghold.army();
    for (int kind = battle::firstWildKind; kind < battle::troopKinds; ++kind)
    {
        if (army.troops[kind] > 0)
        {
            // The game knows savages by soldier numbers, so the index is turned into its distance
            // from the first wild kind and added to firstWildSoldier.
            enemies.push_back(battle::firstWildSoldier + kind - battle::firstWildKind);
        }
    }
    call.reply.body.set("iLevelID", stronghold.id())
        .set("szLevelName", stronghold.name())
        .set("szLevelDesc", stronghold.description())
        .set("iNeedToken", stronghold.tokens())
        .set("iRemainTimes", fightsLeft(campaign, stronghold))
        .set("soldiers", enemies)
        .set("prizes", describeAll(stronghold.prizes(!isWon(campaign, stronghold))));
}

/// Who wins at the end of the way opens the next stronghold.
void reward(Call& call, City& city, const Stronghold& stronghold)
{
    Campaign& campaign = campaignOf(call);
    // Must be worked out before the progress moves below, or a first victory would get the prizes
    // of a repeated one.
    const std::vector<Prize> prizes = stronghold.prizes(!isWon(campaign, stronghold));
    call.reply.body.set("prizes", grantAll(call.world, call.lord, prizes, &city));
    if (!isWon(campaign, stronghold))
    {
        // attack admits only the next stronghold or castles before it, so one that isn't won yet
        // is the next one, and adding 1 is right. The first elite victory on a map creates its
        // counter at 0.
        stronghold.isElite ? ++campaign.elite[stronghold.map()] : ++campaign.next;
    }
    countDeed(call.world, call.lord, Deed::force, stronghold.id());
}

void attack(Call& call)
{
    Campaign& campaign = campaignOf(call);
    const Stronghold stronghold = strongholdOf(call);
    City& city = call.city();
    // The second condition is needed because nextOn gives each map a first elite stronghold, even
    // while the map's common ones are unfinished.
    require(canBeAttacked(stronghold, nextAfter(campaign, stronghold)) &&
                (!stronghold.isElite || isEliteOpen(campaign, stronghold.map())),
            Refusal::unreachable);
    const battle::Troops troops = chooseTroops(city, call.request.getInts("stSoldier"));
    require(troops[scouts] == 0 && troops[militiamen] == 0, Refusal::wrongSoldiers);
    Hero* const leader = chooseLeader(call.lord, city, call.request.getInt("iHeroID"));
    require(fightsLeft(campaign, stronghold) > 0, Refusal::noFightsLeft);
    // The last check: up to here nothing is paid or counted, so a refused attack costs nothing.
    require(call.lord.tokens >= stronghold.tokens(), Refusal::tooFewTokens);

    call.lord.tokens -= stronghold.tokens();
    ++campaign.fights[stronghold.id()];
    // The army is built from the city as it was checked; bury must follow, since it changes those
    // counts.
    const battle::Outcome outcome = battle::fight(muster(call.world, call.lord, city, troops, leader),
                                                  stronghold.army(), call.world.luck());
    bury(call.world, city, outcome.attacker);
    if (leader)
    {
        // The leader tires and learns after a defeat too, from the enemies that fell.
        learnFromBattle(city, *leader, outcome.defender);
        announce(call.world, call.lord, {Change::heroes});
    }
    announce(call.world, call.lord, {Change::player});
    call.reply.body.set("levelName", stronghold.name())
        .set("skipEnable", isWon(campaign, stronghold) ? 1 : 0)
        .set("warResult", static_cast<int>(outcome.result))
        .set("warSteps", battle::warSteps(outcome))
        .set("aSoldierInit", battle::listTroops(outcome.attacker.initial))
        .set("aSoldierDead", battle::listTroops(outcome.attacker.dead))
        .set("aSoldierRevival", battle::listTroops(outcome.attacker.revived))
        .set("dSoldierInit", battle::listTroops(outcome.defender.initial, true))
        .set("dSoldierDead", battle::listTroops(outcome.defender.dead, true))
        .set("dSoldierRevival", battle::listTroops(outcome.defender.revived, true));
    // Any other result leaves the progress alone, but the token price and the attack of the day
    // stay spent.
    if (outcome.result == battle::Result::attackerWon)
    {
        reward(call, city, stronghold);
    }
}

void buyFights(Call& call)
{
    Campaign& campaign = campaignOf(call);
    const Stronghold stronghold = strongholdOf(call);
    require(call.lord.premium >= priceOfMoreFights, Refusal::tooLittlePremium);
    call.lord.premium -= priceOfMoreFights;
    // Buying lowers the count instead of resetting it, so unused fights are kept: after 2 attacks
    // it becomes -3, and 8 fights are left.
    campaign.fights[stronghold.id()] -= fightsPerDay;
    call.reply.body.set("iLevelID", stronghold.id()).set("iTimes", fightsLeft(campaign, stronghold));
    announce(call.world, call.lord, {Change::balance});
}

void start(World& world, Lord& lord)
{
    // With the default of 0 the first turn would count all the time since then and give out tokens
    // for it.
    lord.states.get<Campaign>().tokenTime = world.now;
}

void grow(World&, Lord& lord)
{
    constexpr int map = 7;
    // The first stronghold of map 7, so the elite strongholds of maps 1 to 6 are open.
    lord.states.get<Campaign>().next = (map - 1) * Stronghold::onMap + 1;
    lord.tokens = mostTokens;
}

/// Tokens come back one by one, as long as there are few.
void turn(World& world)
{
    for (auto& [id, lord] : world.lords)
    {
        if (isNeighbour(id))
        {
            break; // They come last, and stay at home.
        }
        std::int64_t& last = lord.states.get<Campaign>().tokenTime;
        // Whole steps only. After 1500 seconds there are 2 tokens, and the time moves on by 1200,
        // so the other 300 count towards the next one. It also moves while the lord has enough, so
        // waiting with full tokens saves up nothing.
        const auto more = static_cast<int>((world.now - last) / secondsPerToken);
        if (more > 0)
        {
            last += std::int64_t(more) * secondsPerToken;
            // The inner limit stops the refill at mostTokens, and the outer one keeps lords who
            // have more from losing any: 49 and 2 more give 50, while 70 stays 70.
            const int before =
                std::exchange(lord.tokens, std::max(lord.tokens, std::min(lord.tokens + more, mostTokens)));
            if (lord.tokens != before)
            {
                announce(world, lord, {Change::player});
            }
        }
    }
}

/// /operator/force?lord=Wendel&level=151: the stronghold that comes next, counted from 1.
void moveLord(const WebCall& call)
{
    // Moves the common path alone; elite victories and the attacks of the day stay as they are.
    call.lord().states.get<Campaign>().next = call.number("level", 1, Stronghold::count);
}

} // namespace

Feature campaign()
{
    return {.name = "campaign",
            .answers = {{ProtocolCode::ForceMapInfo, showMap},
                        {ProtocolCode::ForceLevelInfo, showStronghold},
                        {ProtocolCode::ForceAttack, attack},
                        {ProtocolCode::ForceResetTimes, buyFights}},
            .start = start,
            .grow = grow,
            .turn = turn,
            .commands = {{"force", moveLord}}};
}

} // namespace practice
