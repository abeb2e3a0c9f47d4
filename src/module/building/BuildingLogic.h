#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <array>
#include <string>
#include <vector>

class Record;
struct ConstructInfo;
struct Message;

/// Knows what stands where in the current city, and every level. The levels are written into the records of
/// the construct catalogue, where everybody reads them.
class BuildingLogic : public Logic, public Singleton<BuildingLogic>
{
public:
    void listen() override;
    void forget() override;

    /// Takes over the city that the server has described. `battalionSwitch`: 0 hides the Training Battalion,
    /// and only 1 offers it.
    void makeCityBuildRank(const Record& city, int battalionSwitch);

    /// A building, technology, troop or training; null when there is no such construct.
    ConstructInfo* getBuildingInfo(int id) const;

    /// Empty when there is no such construct.
    std::string nameOf(int id) const;

    /// The level of a building. Fields outside the town have one on each lot.
    int getBuildRank(int buildid, int buildpos = 0) const;

    bool standsAnywhere(int building) const;

    void reqCancelBuilding(const std::string& waterID);

    // Which building stands on each lot; 0 is none.
    std::array<int, 15> townPosArr{};
    std::array<int, 16> cityPosArr{}; ///< From lot 50 on.

    std::vector<int> townArrD; ///< What can still be built in the town.

private:
    void placeBuildings(const std::vector<Record>& builds, int battalionSwitch);
    void fillTown(const std::vector<int>& lots, int battalionSwitch);
    void onCancelled(const Message& reply);
};
