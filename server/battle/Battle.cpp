#include "server/battle/Battle.h"

#include "config/BuildingConfig_en.h"
#include "config/BuildingDefine.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <limits>
#include <random>

namespace practice::battle
{

namespace
{

constexpr int mostRounds = 30;
constexpr double blowsWanted = 10; ///< Each takes the games two seconds to show.
constexpr double leastRest = 0.1;  ///< Of a blow; less isn't worth showing.

enum Unit
{
    scout = 99,
    militiaman = 100,
    pikeman = 101,
    archer = 102,
    cavalry = 103,
    cataphract = 104,
    paladin = 105,
    artillery = 106,
    catapult = 107,
    theseus = 108
};

struct Advantage
{
    int who;
    int against;
};

/// What the descriptions of the troops promise.
constexpr std::array advantages{
    Advantage{pikeman, cavalry},   Advantage{pikeman, cataphract}, Advantage{archer, pikeman},
    Advantage{archer, artillery},  Advantage{cavalry, archer},     Advantage{cavalry, catapult},
    Advantage{cataphract, archer}, Advantage{cataphract, paladin}, Advantage{paladin, artillery},
    Advantage{paladin, catapult},  Advantage{artillery, pikeman},  Advantage{artillery, cataphract},
    Advantage{catapult, pikeman},
};

/// All units of one kind on one side.
struct Group
{
    int id = 0; ///< Whose values it has.
    int shownId = 0;
    int* dead = nullptr;
    int initial = 0;
    int count = 0;
    double attack = 0;
    double defense = 0;
    double flexibility = 0;
    double life = 0;
    int mobility = 0;
    int range = 0;
    double wounds = 0; ///< Of one who still stands.
    bool isAttacker = false;

    bool isFort() const { return id < BuildingDefine::MinID_Arms; }
    double health() const { return count * life - wounds; }
};

bool isStrongAgainst(const Group& who, const Group& other)
{
    const bool isBreaker = who.id == catapult && other.isFort();
    const bool isHero = who.id == theseus && !other.isFort();
    return isBreaker || isHero ||
           std::ranges::any_of(advantages, [&](const Advantage& each)
                               { return each.who == who.id && each.against == other.id; });
}

class Battlefield
{
public:
    Battlefield(const Army& attacker, const Army& defender, std::uint32_t luck) : random(luck)
    {
        muster(attacker, outcome.attacker, true);
        muster(defender, outcome.defender, false);
        for (std::size_t last = groups.size(); last > 1; --last) // Nobody is always first among equals.
        {
            std::swap(groups[last - 1], groups[random() % last]);
        }
        std::ranges::stable_sort(groups, std::ranges::greater(), &Group::mobility);
        setPace();
    }

    Outcome fight()
    {
        for (int round = 1; round <= mostRounds && stands(true) && stands(false); ++round)
        {
            for (Group& group : groups)
            {
                if (group.count > 0 && stands(!group.isAttacker))
                {
                    act(group, round);
                }
            }
            pace *= 1.15; // Tired armies make mistakes, and nobody watches for ever.
        }
        outcome.result = stands(true) == stands(false) ? Result::draw
                         : stands(true)                ? Result::attackerWon
                                                       : Result::defenderWon;
        revive(outcome.attacker, outcome.result == Result::attackerWon);
        revive(outcome.defender, outcome.result == Result::defenderWon);
        return std::move(outcome);
    }

private:
    void muster(const Army& army, Losses& side, bool isAttacker)
    {
        for (int kind = 0; kind < troopKinds; ++kind)
        {
            const int id = BuildingDefine::MinID_Arms + kind;
            const bool fights = id != scout && id != militiaman && (!army.isWild || kind >= firstWildKind);
            side.initial[kind] = fights ? std::max(0, army.troops[kind]) : 0;
            const int shown = army.isWild ? firstWildSoldier + kind - firstWildKind : id;
            add(id, shown, side.initial[kind], side.dead[kind], isAttacker, army, army.training[kind]);
        }
        for (int kind = 0; kind < fortKinds; ++kind)
        {
            const int id = BuildingDefine::MinID_ChengFang + kind;
            side.forts[kind] = std::max(0, army.forts[kind]);
            add(id, id, side.forts[kind], side.ruined[kind], isAttacker, army, {});
        }
    }

    void add(int id, int shownId, int count, int& dead, bool isAttacker, const Army& army, const Skill& skill)
    {
        const ConstructInfo* const unit = BuildingConfig_en::find(id);
        if (count == 0 || !unit)
        {
            return;
        }
        const auto& values = unit->rankInfo.front().other;
        const bool isFort = id < BuildingDefine::MinID_Arms;
        const double more = 1 + (isFort ? army.fortPercent : 0) / 100.0;
        groups.push_back({
            .id = id,
            .shownId = shownId,
            .dead = &dead,
            .initial = count,
            .count = count,
            .attack = (values[BuildingDefine::Other_Attack] + skill.attack) * more *
                      (1 + army.attackPercent / 100.0),
            .defense = (values[BuildingDefine::Other_Defense] + skill.defense) * more *
                       (1 + army.defensePercent / 100.0),
            .flexibility = static_cast<double>(values[BuildingDefine::Other_MinJie] + skill.flexibility),
            .life = static_cast<double>(values[BuildingDefine::Other_Life] + skill.life) * more,
            .mobility = values[BuildingDefine::Other_JiDong],
            .range = values[BuildingDefine::Other_Range],
            .isAttacker = isAttacker,
        });
    }

    bool stands(bool isAttacker) const
    {
        return std::ranges::any_of(groups, [isAttacker](const Group& group)
                                   { return group.isAttacker == isAttacker && group.count > 0; });
    }

    /// How much of the other side's health one round of a side would take.
    double threat(bool isAttacker) const
    {
        double force = 0;
        double health = 0;
        for (const Group& group : groups)
        {
            force += group.isAttacker == isAttacker ? group.count * group.attack : 0;
            health += group.isAttacker == isAttacker ? 0 : group.health();
        }
        return health > 0 ? force / health : 0;
    }

    /// Equal armies are to need about as many blows whatever they consist of; who is stronger needs fewer.
    void setPace()
    {
        const double both = std::sqrt(threat(true) * threat(false));
        const double part = std::clamp(static_cast<double>(groups.size()) / blowsWanted, 0.2, 3.0);
        pace = both > 0 ? 2 * part / both : 1;
    }

    /// From 0 to 1. The library's own distributions differ from machine to machine.
    double luck() { return static_cast<double>(random()) / std::mt19937::max(); }

    /// Many against few fell them at one blow, and turn to the next.
    void act(const Group& group, int round)
    {
        const bool isOnTheWay = round == 1 && group.range == 0;
        double rest = 1;
        do
        {
            Blow blow{.iRoundID = round,
                      .iASoldierID = group.shownId,
                      .iASoliderNum = group.count,
                      .flag = group.isAttacker ? attackerActs : 0};
            rest = isOnTheWay ? 0 : strike(group, choose(group), blow, rest);
            outcome.blows.push_back(blow);
        } while (rest > leastRest && stands(!group.isAttacker));
    }

    /// The enemy whom it can hurt most.
    Group& choose(const Group& group)
    {
        Group* best = nullptr;
        double most = -1;
        for (Group& enemy : groups)
        {
            if (enemy.isAttacker != group.isAttacker && enemy.count > 0)
            {
                const double harm = std::min(force(group, enemy), enemy.health()) * (0.6 + 0.8 * luck());
                best = harm > most ? &enemy : best;
                most = std::max(most, harm);
            }
        }
        return *best;
    }

    double force(const Group& group, const Group& enemy) const
    {
        const double skill = group.attack / (group.attack + enemy.defense);
        return group.count * group.attack * skill * pace * (isStrongAgainst(group, enemy) ? 1.5 : 1);
    }

    /// With a part of the group's force. Tells how much of it is left when the enemy has fallen.
    double strike(const Group& group, Group& enemy, Blow& blow, double part)
    {
        blow.iDSoldierID = enemy.shownId;
        blow.iDSoliderNum = enemy.count;
        const double dodge = 0.05 * (1 + enemy.flexibility) / (1 + group.flexibility);
        if (luck() < std::min(dodge, 0.15))
        {
            return 0;
        }
        const double whole = force(group, enemy) * (0.9 + 0.2 * luck());
        const double harm = std::min(whole * part, enemy.health());
        const double wounds = enemy.wounds + harm;
        const int dead = harm >= enemy.health()
                             ? enemy.count
                             : std::min(enemy.count - 1, static_cast<int>(wounds / enemy.life));
        enemy.wounds = wounds - dead * enemy.life;
        enemy.count -= dead;
        *enemy.dead += dead;
        blow.iDeadNum = dead;
        blow.iHarmValue = static_cast<int>(
            std::clamp(std::ceil(harm), 1.0, static_cast<double>(std::numeric_limits<int>::max())));
        return part - harm / whole;
    }

    static void revive(Losses& side, bool hasWon)
    {
        for (int kind = 0; kind < troopKinds; ++kind)
        {
            side.revived[kind] = side.dead[kind] / (hasWon ? 3 : 10);
        }
    }

    std::mt19937 random;
    Outcome outcome;
    std::vector<Group> groups; ///< The most mobile first.
    double pace = 1;
};

} // namespace

Troops Losses::standing() const
{
    Troops troops{};
    std::ranges::transform(initial, dead, troops.begin(), std::minus());
    return troops;
}

Outcome fight(const Army& attacker, const Army& defender, std::uint32_t luck)
{
    return Battlefield(attacker, defender, luck).fight();
}

} // namespace practice::battle
