#include "config/ActConfig.h"

#include "utils/Table.h"

namespace
{

HashMap<int, std::vector<ActRewardVO>> readRewards()
{
    HashMap<int, std::vector<ActRewardVO>> activities;
    for (const TableRow& row : Table("tables/activity-rewards.tsv"))
    {
        ActRewardVO reward;
        reward.actID = row.getInt("actID");
        reward.actSubID = row.getInt("actSubID");
        reward.awardType = row.getInt("awardType");
        reward.awardSubType = row.getInt("awardSubType");
        reward.count = row.getInt("count");
        reward.picType = row.getInt("picType");
        reward.picID = row.getText("picID");
        reward.info = row.getText("info");

        activities.add(reward.actID, {});
        activities.get(reward.actID)->push_back(std::move(reward));
    }
    return activities;
}

} // namespace

HashMap<int, std::vector<ActRewardVO>>& ActConfig::ConfigMap()
{
    static HashMap<int, std::vector<ActRewardVO>> activities = readRewards();
    return activities;
}
