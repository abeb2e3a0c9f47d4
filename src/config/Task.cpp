#include "config/Task.h"

#include "config/Records.h"

namespace
{

TaskItemVO readQuest(const TableRow& row)
{
    TaskItemVO quest;
    quest.id = row.getInt("id");
    quest.type = row.getInt("type");
    quest.maxFinish = row.getInt("maxFinish");
    quest.targets = row.getInts("targets");
    quest.pretasks = row.getInts("pretasks");
    quest.prizes = row.getInts("prizes");
    quest.name = row.getText("name");
    quest.desc = row.getText("desc");
    quest.guide = row.getText("guide");
    return quest;
}

TaskTargetVO readTarget(const TableRow& row)
{
    TaskTargetVO target;
    target.id = row.getInt("id");
    target.type = row.getInt("type");
    target.desc = row.getText("desc");
    target.targetID = row.getInt("targetID");
    return target;
}

TaskAwardVO readAward(const TableRow& row)
{
    return {row.getInt("id"), row.getInt("type"), row.getInt("prizeID"), row.getInt("count")};
}

} // namespace

HashMap<int, TaskItemVO>& Task::taskMap()
{
    static HashMap<int, TaskItemVO> quests = readRecords("tables/quests.tsv", readQuest, &TaskItemVO::id);
    return quests;
}

HashMap<int, TaskTargetVO>& Task::taskTargetMap()
{
    static HashMap<int, TaskTargetVO> targets =
        readRecords("tables/quest-targets.tsv", readTarget, &TaskTargetVO::id);
    return targets;
}

HashMap<int, TaskAwardVO>& Task::taskAwardMap()
{
    static HashMap<int, TaskAwardVO> awards =
        readRecords("tables/quest-awards.tsv", readAward, &TaskAwardVO::id);
    return awards;
}
