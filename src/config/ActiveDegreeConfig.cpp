#include "config/ActiveDegreeConfig.h"

#include "utils/Table.h"

namespace
{

HashMap<int, ActiveDegreeItemVO> readActivities()
{
    HashMap<int, ActiveDegreeItemVO> activities;
    for (const TableRow& row : Table("tables/daily-activities.tsv"))
    {
        ActiveDegreeItemVO activity;
        activity.id = row.getInt("id");
        activity.score = row.getInt("score");
        activity.maxCount = row.getInt("maxCount");
        activity.name = row.getText("name");
        activity.explain = row.getText("explain");
        activities.put(activity.id, std::move(activity));
    }
    return activities;
}

} // namespace

HashMap<int, ActiveDegreeItemVO>& ActiveDegreeConfig::ConfigMap()
{
    static HashMap<int, ActiveDegreeItemVO> activities = readActivities();
    return activities;
}
