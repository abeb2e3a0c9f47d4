#include "config/BuildingConfig_en.h"

#include "config/ArmsTrainingCampConfig.h"
#include "config/Records.h"

#include <algorithm>

namespace
{

std::vector<CSTRankInfo::Requirement> readRequirements(const TableRow& row, std::string_view column)
{
    std::vector<CSTRankInfo::Requirement> requirements;
    for (const auto& [id, amount] : row.getPairs(column))
    {
        requirements.push_back({id, amount});
    }
    return requirements;
}

CSTRankInfo readLevel(const TableRow& row)
{
    CSTRankInfo level;
    level.id = row.getInt("id");
    level.rank = row.getInt("rank");
    level.proVal = row.getInt("proVal");
    level.info = row.getText("info");
    level.reqBuild = readRequirements(row, "reqBuild");
    level.reqWood = row.getInt("reqWood");
    level.reqIron = row.getInt("reqIron");
    level.reqFood = row.getInt("reqFood");
    level.reqStone = row.getInt("reqStone");
    level.reqPeop = row.getInt("reqPeop");
    level.cdTime = row.getInt("cdTime");
    level.reqCoin = row.getInt("reqCoin");
    level.reqPoint = row.getInt("reqPoint");
    level.reqMaterial = readRequirements(row, "reqMaterial");
    const std::vector<int> stats = row.getInts("other");
    std::copy_n(stats.begin(), std::min(stats.size(), level.other.size()), level.other.begin());
    return level;
}

ConstructInfo readConstruct(const TableRow& row)
{
    ConstructInfo construct;
    construct.id = row.getInt("id");
    construct.type = row.getInt("type");
    construct.seq = row.getInt("seq");
    construct.name = row.getText("name");
    construct.desc = row.getText("desc");
    construct.info = row.getText("info");
    return construct;
}

HashMap<int, ConstructInfo> readConstructs()
{
    HashMap<int, ConstructInfo> constructs =
        readRecords("tables/constructs.tsv", readConstruct, &ConstructInfo::id);
    for (const TableRow& row : Table("tables/construct-levels.tsv"))
    {
        CSTRankInfo level = readLevel(row);
        ConstructInfo* construct = constructs.get(level.id);
        if (!construct || level.rank != static_cast<int>(construct->rankInfo.size()))
        {
            row.logError("a level without its construct, or out of order");
            continue;
        }
        construct->rankInfo.push_back(std::move(level));
    }
    return constructs;
}

} // namespace

HashMap<int, ConstructInfo>& BuildingConfig_en::ConfigMap()
{
    static HashMap<int, ConstructInfo> constructs = readConstructs();
    return constructs;
}

ConstructInfo* BuildingConfig_en::find(int id)
{
    return id >= ArmsTrainingCampConfig::firstId ? ArmsTrainingCampConfig::config().get(id)
                                                 : ConfigMap().get(id);
}
