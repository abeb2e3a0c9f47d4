#include "config/ActiveDegreeConfig.h"

#include "config/Records.h"

namespace
{

ActiveDegreeItemVO readActivity(const TableRow& row)
{
    ActiveDegreeItemVO activity;
    activity.id = row.getInt("id");
    activity.score = row.getInt("score");
    activity.maxCount = row.getInt("maxCount");
    activity.name = row.getText("name");
    activity.explain = row.getText("explain");
    return activity;
}

} // namespace

HashMap<int, ActiveDegreeItemVO>& ActiveDegreeConfig::ConfigMap()
{
    static HashMap<int, ActiveDegreeItemVO> activities =
        readRecords("tables/daily-activities.tsv", readActivity, &ActiveDegreeItemVO::id);
    return activities;
}
