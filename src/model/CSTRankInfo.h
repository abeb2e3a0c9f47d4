#pragma once

#include "model/BaseData.h"

#include <array>
#include <string>
#include <vector>

/// A level of a construct: what reaching it takes, and what it gives. Of troops and fortifications there is
/// only level 0, with the cost and the values of one unit.
struct CSTRankInfo : BaseData
{
    /// A construct at some level, or an amount of a material.
    struct Requirement
    {
        int id = 0;
        int r = 0;
    };

    int id = 0; ///< The construct.
    int rank = 0;
    int proVal = 0;   ///< The strength of its effect.
    std::string info; ///< The effect in words.
    std::vector<Requirement> reqBuild;
    int reqWood = 0;
    int reqIron = 0;
    int reqFood = 0;
    int reqStone = 0;
    int reqPeop = 0;
    int cdTime = 0; ///< Seconds.
    int reqCoin = 0;
    int reqPoint = 0;
    std::vector<Requirement> reqMaterial;
    std::array<int, 12> other{}; ///< Values of a unit, see BuildingDefine::Stat.
};
