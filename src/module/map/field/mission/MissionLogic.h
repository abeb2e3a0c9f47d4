#pragma once

#include "config/BuildingDefine.h"
#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <string>

/// Sends marches.
class MissionLogic : public Logic, public Singleton<MissionLogic>
{
public:
    void listen() override;

    /// Kinds of troops, from the Worker to the Spear Militia. Lists of troops have a count for each.
    static constexpr int armyKinds = BuildingDefine::MaxID_Arms - BuildingDefine::MinID_Arms + 1;

    /// The number that a kind has everywhere else. Its picture is "soild_" and this number.
    static constexpr int armyId(int kind) { return BuildingDefine::MinID_Arms + kind; }
    std::string armyName(int kind) const;
};
