#include "module/building/BuildingLogic.h"

#include "config/ArmsTrainingCampConfig.h"
#include "config/BuildingConfig_en.h"
#include "config/BuildingDefine.h"
#include "module/building/Lots.h"
#include "module/msgBox/MsgTips.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <limits>

namespace
{

constexpr int technologiesInList = 32; ///< The rest of the list are trainings.

/// A level or number as a server says it, to which one more can be added.
int readRank(int said)
{
    return std::clamp(said, 0, std::numeric_limits<int>::max() - 1);
}

/// Sets the levels or numbers of the constructs from `firstId` on; what the list lacks is 0.
void setRanks(const std::vector<int>& ranks, int firstId, int lastId)
{
    for (int id = firstId; id <= lastId; ++id)
    {
        const auto index = static_cast<std::size_t>(id - firstId);
        if (ConstructInfo* const construct = BuildingConfig_en::find(id))
        {
            construct->rank = index < ranks.size() ? readRank(ranks[index]) : 0;
        }
    }
}

void setTrainings(const std::vector<int>& ranks)
{
    for (std::size_t index = technologiesInList; index < ranks.size(); ++index)
    {
        const int id = ArmsTrainingCampConfig::firstId + static_cast<int>(index) - technologiesInList;
        if (ArmsTrainingInfo* const training = ArmsTrainingCampConfig::config().get(id))
        {
            training->rank = readRank(ranks[index]);
        }
    }
}

void clearBuildings()
{
    for (int id = BuildingDefine::MinID_JianZhu; id <= BuildingDefine::MaxID_JianZhu; ++id)
    {
        if (ConstructInfo* const building = BuildingConfig_en::find(id))
        {
            building->buildArr.clear();
            building->rank = 0;
            building->posid = id == BuildingDefine::TownHall ? Lots::townHall
                              : id == BuildingDefine::Wall   ? Lots::wall
                                                             : 0;
        }
    }
}

} // namespace

void BuildingLogic::listen()
{
    addListener(ServerEventType::CANCEL_BUILDING_TASK, this, &BuildingLogic::onCancelled);
}

void BuildingLogic::forget()
{
    makeCityBuildRank(Record("cityinfo"), 0);
    for (ArmsTrainingInfo* const training : ArmsTrainingCampConfig::config().values())
    {
        training->rank = 0;
    }
}

void BuildingLogic::makeCityBuildRank(const Record& city, int battalionSwitch)
{
    placeBuildings(city.getList("builds"), battalionSwitch);
    setRanks(city.getInts("techs"), BuildingDefine::MinID_KeJi, BuildingDefine::MaxID_KeJi);
    setTrainings(city.getInts("techs"));
    setRanks(city.getInts("armys"), BuildingDefine::MinID_Arms, BuildingDefine::MaxID_Arms);
    setRanks(city.getInts("forts"), BuildingDefine::MinID_ChengFang, BuildingDefine::MaxID_ChengFang);
}

void BuildingLogic::placeBuildings(const std::vector<Record>& builds, int battalionSwitch)
{
    std::vector<int> lots(Lots::last + 1);
    lots[Lots::townHall] = BuildingDefine::TownHall;
    lots[Lots::wall] = BuildingDefine::Wall;
    clearBuildings();
    for (const Record& build : builds)
    {
        const ConstructInfo::Building placed{build.getInt("buildid"), build.getInt("buildpos"),
                                             readRank(build.getInt("buildrank"))};
        ConstructInfo* const building = placed.buildid <= BuildingDefine::MaxID_JianZhu
                                            ? BuildingConfig_en::find(placed.buildid)
                                            : nullptr;
        if (!building || placed.buildpos < 0 || placed.buildpos > Lots::last || placed.buildrank == 0)
        {
            continue;
        }
        building->buildArr[placed.buildpos] = placed;
        if (placed.buildrank > building->rank)
        {
            building->rank = placed.buildrank;
            building->posid = placed.buildid < BuildingDefine::MinID_Inner ? 0 : placed.buildpos;
        }
        if (placed.buildpos != 0)
        {
            lots[static_cast<std::size_t>(placed.buildpos)] = placed.buildid;
        }
    }
    fillTown(lots, battalionSwitch);
    std::copy_n(lots.begin() + Lots::outside.front().number, cityPosArr.size(), cityPosArr.begin());
}

void BuildingLogic::fillTown(const std::vector<int>& lots, int battalionSwitch)
{
    std::copy_n(lots.begin(), townPosArr.size(), townPosArr.begin());
    if (battalionSwitch == 0)
    {
        std::ranges::replace(townPosArr, static_cast<int>(BuildingDefine::TrainingBattalion), 0);
    }

    townArrD.clear();
    for (int id = BuildingDefine::MinID_Inner; id <= BuildingDefine::MaxID_JianZhu; ++id)
    {
        const bool hasOwnPlace = id == BuildingDefine::TownHall || id == BuildingDefine::Wall;
        const bool isOffered = id != BuildingDefine::TrainingBattalion || battalionSwitch == 1;
        const bool stands = std::ranges::find(townPosArr, id) != townPosArr.end();
        if (BuildingConfig_en::find(id) && !hasOwnPlace && isOffered && !stands)
        {
            townArrD.push_back(id);
        }
    }
}

ConstructInfo* BuildingLogic::getBuildingInfo(int id) const
{
    return BuildingConfig_en::find(id);
}

std::string BuildingLogic::nameOf(int id) const
{
    const ConstructInfo* const construct = getBuildingInfo(id);
    return construct ? construct->name : "";
}

int BuildingLogic::getBuildRank(int buildid, int buildpos) const
{
    const ConstructInfo* const building = getBuildingInfo(buildid);
    if (!building || buildid >= BuildingDefine::MinID_Inner)
    {
        return building ? building->rank : 0;
    }
    const auto placed = building->buildArr.find(buildpos);
    return placed == building->buildArr.end() ? 0 : placed->second.buildrank;
}

bool BuildingLogic::standsAnywhere(int building) const
{
    const ConstructInfo* const construct = getBuildingInfo(building);
    return construct && construct->rank > 0;
}

void BuildingLogic::reqCancelBuilding(const std::string& waterID)
{
    MessageSender::ins().GetCancleTask(waterID);
}

void BuildingLogic::onCancelled(const Message& reply)
{
    if (!reply.isRefused())
    {
        MsgTips::ins().showMsgTips("Cancel success!");
    }
}
