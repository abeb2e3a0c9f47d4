/*
 * Runs the tower, which a lord climbs layer by layer with one squad until a defeat, and ranks the
 * lords of a zone by their best climb. TowerMarch sets hero and troops for a climb; TowerAttack
 * then fights for the next layer. A victory goes through climbOn, which keeps the survivors for
 * the next fight, while a defeat goes through leaveTower, which ends the climb. The climb, the
 * best record and the attempts are kept in the lord's Tower state. A climb is running as long as
 * its hero isn't 0.
 */
#include "server/features/challenges/Tower.h"

#include "config/TowerPrizes.h"
#include "net/ProtocolCode.h"
#include "server/battle/BattleRecords.h"
#include "server/battle/Muster.h"
#include "server/features/Prizes.h"
#include "server/world/Fate.h"

#include <algorithm>
#include <numeric>

namespace practice
{

namespace
{

constexpr int topLayer = GameDefine::TOWERWAR_TOP_LAYER;
constexpr int firstGuards = 0;
constexpr int anHour = 3600;

/// Since when the neighbours have been telling what they did in the tower.
struct TowerTales
{
    // Stays 0 until the first ranking is asked for, and is fixed from then on. If it moved, the
    // neighbours' records would get younger with each look at the list.
    std::int64_t time = 0;

    SAVED_FIELDS(TowerTales, time)
};

// The reference leads to the saved state itself, so what is written through it lasts, although the
// call is const.
Tower& towerOf(const Call& call)
{
    return call.lord.states.get<Tower>();
}

// ---- The ranking

struct Climber
{
    const Lord* lord;
    TowerRecord record;
};

/// One in five has been up there, long before anybody played.
TowerRecord recordOfNeighbour(const Lord& lord, std::int64_t tales)
{
    // Nothing is stored for neighbours: their record is worked out at each ranking from the lord's
    // id and the fixed time of the tales.
    Fate fate{lord.id, topLayer};
    if (fate.pick(1, 5) > 1)
    {
        return {};
    }
    // At most 8 * 6 = 48. A product of two picks gives low layers more often than high ones, so
    // few neighbours are near the top of the ranking.
    const int layer = fate.pick(1, 8) * fate.pick(1, 6);
    return {.layer = layer,
            .seconds = layer * fate.pick(30, 90),
            .time = tales - fate.pick(anHour, 60 * 24 * anHour),
            .fallen = layer * fate.pick(1, 20)};
}

/// The highest layer counts, then who came first.
std::vector<Climber> rankingOf(World& world, int zone)
{
    // A reference into the world's states: the assignment below saves the time at the first
    // ranking.
    std::int64_t& tales = world.states.get<TowerTales>().time;
    tales = tales == 0 ? world.now : tales;
    std::vector<Climber> climbers;
    for (auto& [id, lord] : world.lords)
    {
        const TowerRecord record =
            isNeighbour(id) ? recordOfNeighbour(lord, tales) : lord.states.get<Tower>().record;
        // Lords who haven't won a layer have no place, so the ranking can be empty.
        if (zoneOf(id) == zone && record.layer > 0)
        {
            climbers.push_back({&lord, record});
        }
    }
    // The layer is negated so that one ascending sort puts high layers and early times first:
    // layer 30 at time 900, then layer 30 at 950, then layer 12. Full ties keep the order of the
    // world's lords.
    std::ranges::stable_sort(climbers, {},
                             [](const Climber& climber)
                             { return std::pair(-climber.record.layer, climber.record.time); });
    return climbers;
}

/// The game's list can't scroll: a page is what it has room for.
void showRanking(Call& call)
{
    constexpr int rowsOnPage = 10;
    const std::vector<Climber> climbers = rankingOf(call.world, zoneOf(call.lord.id));
    const int count = static_cast<int>(climbers.size());
    // Rounds up: 21 climbers need (21 + 9) / 10 = 3 pages. An empty ranking still has one, which
    // keeps the upper limit of the clamp below from falling under 0.
    const int pages = std::max(1, (count + rowsOnPage - 1) / rowsOnPage);
    // Pages count from 0 here, and one out of range becomes the nearest that exists instead of a
    // refusal.
    const int page = std::clamp(call.request.getInt("pageOrPos"), 0, pages - 1);
    std::vector<Record> rows;
    // The last page may be shorter: with 21 climbers, page 2 runs from 20 to 21 and holds one row.
    for (int place = page * rowsOnPage; place < std::min(count, (page + 1) * rowsOnPage); ++place)
    {
        const auto& [lord, record] = climbers[place];
        rows.push_back(Record::defaults("towerrankinfo")
                           .set("userID", lord->id)
                           .set("rank", place + 1)
                           .set("userName", lord->name)
                           .set("layer", record.layer)
                           .set("casualty", record.fallen)
                           .set("time", record.time));
    }
    call.reply.body.set("currentPage", page).set("totalPage", pages).set("rankList", std::move(rows));
}

void showRecord(Call& call)
{
    const Tower& tower = towerOf(call);
    const std::vector<Climber> climbers = rankingOf(call.world, zoneOf(call.lord.id));
    // Lords are compared by their address, which works because the ranking points to the world's
    // own lords and not to copies.
    const auto me = std::ranges::find(climbers, &call.lord, &Climber::lord);
    // Without a record the rank is 0. "bestLayerTime" is how long the climb took, while the "time"
    // in the ranking is the moment of the record.
    call.reply.body.set("leftTimes", attemptsLeft(call.world, tower.attempts, Tower::allowance))
        .set("bestRank", me == climbers.end() ? 0 : me - climbers.begin() + 1)
        .set("bestLayer", tower.record.layer)
        .set("bestLayerTime", tower.record.seconds);
}

// ---- The climb

/// Other soldiers may take over between two layers, and another hero.
void march(Call& call)
{
    constexpr int changeOfSoldiers = 1;
    Tower& tower = towerOf(call);
    const auto [hero, city] = challengerOf(call.lord, call.request.getInt("heroid"));
    const battle::Troops troops =
        chooseSquad(city, call.request.getInts("soilders"), Refusal::wrongTowerSquad);
    // A change of soldiers keeps the layer, the start and the attempt that was paid. It needs a
    // running climb; otherwise, and with any other flag, a new one starts at the bottom and the
    // old one is given up.
    if (call.request.getInt("flag") != changeOfSoldiers || tower.climb.hero == 0)
    {
        // Checks the attempt without taking it: attack takes it at the first fight, so marching in
        // alone costs nothing.
        checkAttempt(call, tower.attempts, Tower::allowance);
        tower.climb = {.startTime = call.world.now};
    }
    // From here on the climb counts as running.
    tower.climb.hero = hero.id;
    tower.climb.troops = troops;
}

std::vector<Prize> prizesOf(int layer)
{
    constexpr int fifth = 5;
    std::vector<Prize> prizes;
    for (const TowerPrizes::Prize& prize : TowerPrizes::always)
    {
        // Grows with the layer: a count of 100 becomes 200 on layer 1 and 1100 on layer 10.
        prizes.push_back({prize.type, prize.id, prize.count * (layer + 1)});
    }
    const auto add = [&prizes](const TowerPrizes::Prize& prize) {
        prizes.push_back({prize.type, prize.id, prize.count});
    };
    // Each fifth layer takes from the finest prizes, layer 10 the entry 10 / 5 - 1 = 1. The others
    // take from the further ones by their number, layer 4 entry 1 and layer 6 entry 3. Both lists
    // start again at their end. Layers 1 and 2 bring nothing beyond what is always given.
    if (layer % fifth == 0)
    {
        add(TowerPrizes::finest.at((layer / fifth - 1) % TowerPrizes::finest.size()));
    }
    else if (layer > 2)
    {
        add(TowerPrizes::further.at((layer - 3) % TowerPrizes::further.size()));
    }
    return prizes;
}

void reward(Call& call, City& city, int layer)
{
    std::vector<Record> prizes;
    for (const Prize& prize : prizesOf(layer))
    {
        grant(call.world, call.lord, prize, &city);
        prizes.push_back(Record::defaults("gameprize")
                             .set("type", prize.type)
                             .set("prizeid", prize.id)
                             .set("count", prize.count)
                             .set("info", describe(prize).getText("info")));
    }
    call.reply.body.set("currentPrize", std::move(prizes));
}

/// Who has won fights on with those who still stand. The fallen recover at home: they may come again.
void climbOn(Call& call, City& city, const battle::Losses& losses)
{
    Tower& tower = towerOf(call);
    TowerClimb& climb = tower.climb;
    // Goes first, as the record, the prizes and the deed below all mean the layer just won.
    ++climb.layer;
    climb.troops = losses.standing();
    // Starts from the number so far, so it adds up the fallen of the whole climb.
    climb.fallen = std::accumulate(losses.dead.begin(), losses.dead.end(), climb.fallen);
    // Reaching the same layer again doesn't replace the record. Its earlier time is worth more,
    // because it decides between equal layers in the ranking.
    if (climb.layer > tower.record.layer)
    {
        tower.record = {climb.layer, static_cast<int>(call.world.now - climb.startTime), call.world.now,
                        climb.fallen};
    }
    reward(call, city, climb.layer);
    countDeed(call.world, call.lord, Deed::tower, climb.layer);
}

// Buries the losses of the last fight alone; those of the layers won before were never taken from
// the city. Resetting the climb sets the hero to 0, so the next attack is refused until a new
// march.
void leaveTower(Call& call, City& city, const battle::Losses& losses)
{
    towerOf(call).climb = {};
    bury(call.world, city, losses);
    announce(call.world, call.lord, {Change::city});
}

void attack(Call& call)
{
    Tower& tower = towerOf(call);
    require(tower.climb.hero != 0, Refusal::notInTower);
    require(tower.climb.layer < topLayer, Refusal::topOfTower);
    // Checked again at each fight: since the march the hero may have been captured, sent out or
    // tired.
    const auto [hero, city] = challengerOf(call.lord, tower.climb.hero);
    const battle::Troops troops = // Some may have left the city since.
        chooseSquad(city, battle::listTroops(tower.climb.troops), Refusal::wrongTowerSquad);
    // One attempt pays for the whole climb. It is taken after the checks of hero and squad, so
    // that their refusal costs nothing, and the mark keeps the later layers free.
    if (!tower.climb.hasFought)
    {
        takeAttempt(call, tower.attempts, Tower::allowance);
        tower.climb.hasFought = true;
    }

    // The climb holds the last layer won, so the guards are those of the one above.
    const battle::Outcome outcome =
        battle::fight(muster(call.world, call.lord, city, troops, &hero),
                      guardsOf(tower.climb.layer + 1, firstGuards), call.world.luck());
    // The hero learns from a defeat as well, which is why this comes before the result is looked
    // at.
    const int experience = learnFromBattle(city, hero, outcome.defender);
    announce(call.world, call.lord, {Change::heroes});
    if (outcome.result == battle::Result::attackerWon)
    {
        climbOn(call, city, outcome.attacker);
    }
    else
    {
        leaveTower(call, city, outcome.attacker);
    }
    // Read after climbOn or leaveTower has changed the climb: a victory shows the layer just won,
    // a defeat the values of an empty climb.
    call.reply.body.set("lastAttackTime", call.world.now)
        .set("currentLayer", tower.climb.layer)
        .set("warResult", static_cast<int>(outcome.result))
        .set("heroID", tower.climb.hero) // Nobody's after a defeat: whatever is chosen next is a new climb.
        .set("heroExp", experience)
        .set("aSoldierInit", battle::listTroops(outcome.attacker.initial))
        .set("aSoldierRemain", battle::listTroops(outcome.attacker.standing()))
        .set("dSoldierInit", battle::listTroops(outcome.defender.initial, true))
        .set("warSteps", battle::warSteps(outcome));
}

// Gives the lord a finished record from five days ago and with it a place in the ranking. A climb
// and the attempts stay as they are.
void grow(World& world, Lord& lord)
{
    constexpr int fiveDays = 5 * 24 * anHour;
    lord.states.get<Tower>().record = {
        .layer = 24, .seconds = 1510, .time = world.now - fiveDays, .fallen = 312};
}

} // namespace

Feature tower()
{
    return {.name = "tower",
            .answers = {{ProtocolCode::TowerInfo, showRecord},
                        {ProtocolCode::GetTowerRankInfo, showRanking},
                        {ProtocolCode::TowerMarch, march},
                        {ProtocolCode::TowerAttack, attack}},
            .grow = grow};
}

} // namespace practice
