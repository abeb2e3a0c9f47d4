#pragma once

#include <array>
#include <cstdint>
#include <vector>

/// Two armies meet. Whoever sends them tells their numbers and gets back what happened, blow by blow, as the
/// games replay it. Nothing here knows lords, cities or requests.
namespace practice::battle
{

/// Kinds of troops, from the Worker to the Spear Militia. Lists of troops have a count for each.
inline constexpr int troopKinds = 13;
inline constexpr int fortKinds = 6;
inline constexpr int firstWildKind = 4; ///< The first that savages have: they begin with the Pikeman's like …
inline constexpr int firstWildSoldier = 129; ///< … whom the games know by this id.
using Troops = std::array<int, troopKinds>;
using Forts = std::array<int, fortKinds>;

/// What research, training, a hero and boosts make of soldiers.
struct Skill
{
    int attack = 0; ///< Each number is added to that of the troop's own table.
    int defense = 0;
    int flexibility = 0;
    int life = 0;
};

struct Army
{
    Troops troops{};
    Forts forts{};
    std::array<Skill, troopKinds> training{};
    int attackPercent = 0; ///< More of everything, for all.
    int defensePercent = 0;
    int fortPercent = 0;

    /// Camps and challenges: the savages of the country, who look and fight like soldiers, but have numbers
    /// of their own.
    bool isWild = false;
};

/// One blow, with the names that the games know.
struct Blow
{
    int iRoundID = 0;
    int iASoldierID = 0;
    int iASoliderNum = 0;
    int iDSoldierID = -1; ///< -1: still on the way to the enemy.
    int iDSoliderNum = 0; ///< Before the blow.
    int iHarmValue = 0;
    int iDeadNum = 0;
    int flag = 0; ///< attackerActs or 0.
};

inline constexpr int attackerActs = 2;

enum class Result
{
    attackerWon,
    defenderWon,
    draw
};

/// What became of one side. Whoever revives was counted among the dead.
struct Losses
{
    Troops initial{}; ///< Scouts and Militiamen stay out of a battle.
    Troops dead{};
    Troops revived{};
    Forts forts{}; ///< At the beginning.
    Forts ruined{};

    Troops standing() const; ///< At the end, before anybody revives.
};

struct Outcome
{
    std::vector<Blow> blows;
    Losses attacker;
    Losses defender;
    Result result = Result::draw;
};

/// The same luck gives the same battle.
Outcome fight(const Army& attacker, const Army& defender, std::uint32_t luck);

} // namespace practice::battle
