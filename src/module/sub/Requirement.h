#pragma once

#include <cstdint>
#include <string>
#include <vector>

struct CSTRankInfo;
struct CityInfo;

/// One thing that an order needs, set against what the city owns. Orders for buildings, research and troops
/// all list them.
struct Requirement
{
    enum Kind
    {
        other, ///< The level of another construct, say. It has no icon.
        coins,
        food,
        population,
        iron,
        stone,
        lumber
    };

    Kind kind;
    std::string label;
    std::int64_t required;
    std::int64_t owned;

    bool isMet() const { return owned >= required; }
};

using Requirements = std::vector<Requirement>;

/// Nothing needed counts as met.
bool areMet(const Requirements& requirements);

/// What a level asks for: other constructs, then resources. Troops and fortifications have only a level 0,
/// which is the price of one: `amount` multiplies the resources.
Requirements requirementsOf(const CSTRankInfo& level, const CityInfo& city, int amount = 1);

/// What the next level of a building or technology needs in this city; empty at the highest level. The fields
/// outside the town have levels of their own on each lot.
Requirements nextLevelRequirements(const CityInfo& city, int constructId, int lot = 0);
