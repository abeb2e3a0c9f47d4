#pragma once

#include "model/CSTRankInfo.h"

#include <map>
#include <string>
#include <vector>

/// A building, technology, fortification or troop, with what the player's current city has of it.
struct ConstructInfo : BaseData
{
    /// One of the buildings of a kind.
    struct Building
    {
        int buildid = 0;
        int buildpos = 0;
        int buildrank = 0;
    };

    int id = 0;
    int type = 0; ///< A GameDefine::ConstructKind, or 5 for troops that nobody recruits.
    int seq = 0;
    std::string name;
    std::string desc;
    std::string info;

    // The building logic writes what follows.
    int rank = 0;  ///< The level, the highest one of several buildings; of units the number.
    int posid = 0; ///< The lot that the building screens work on.
    std::map<int, Building> buildArr; ///< By their lots.

    std::vector<CSTRankInfo> rankInfo; ///< By level, from 0 to the highest.

    /// Null above the highest level.
    const CSTRankInfo* findLevel(int level) const
    {
        return level >= 0 && level < static_cast<int>(rankInfo.size()) ? &rankInfo[level] : nullptr;
    }
};
