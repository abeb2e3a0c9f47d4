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

    /// Takes over the city that the server has described.
    void makeCityBuildRank(const Record& city);

    /// A building, technology, troop or training; null when there is no such construct.
    ConstructInfo* getBuildingInfo(int id) const;

    /// The level of a building. Fields outside the town have one on each lot.
    int getBuildRank(int buildid, int buildpos = 0) const;

    void reqCancelBuilding(const std::string& waterID);

    // Which building stands on each lot; 0 is none.
    std::array<int, 15> townPosArr{};
    std::array<int, 16> cityPosArr{}; ///< From lot 50 on.

    std::vector<int> townArrD; ///< What can still be built in the town.

private:
    void placeBuildings(const std::vector<Record>& builds);
    void fillTown(const std::vector<int>& lots);
    void onCancelled(const Message& reply);
};
