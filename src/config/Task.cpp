#include "config/Task.h"

#include "utils/Table.h"

namespace
{

HashMap<int, TaskItemVO> readQuests()
{
    HashMap<int, TaskItemVO> quests;
    for (const TableRow& row : Table("tables/quests.tsv"))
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
        quests.put(quest.id, std::move(quest));
    }
    return quests;
}

HashMap<int, TaskTargetVO> readTargets()
{
    HashMap<int, TaskTargetVO> targets;
    for (const TableRow& row : Table("tables/quest-targets.tsv"))
    {
        TaskTargetVO target;
        target.id = row.getInt("id");
        target.type = row.getInt("type");
        target.desc = row.getText("desc");
        target.targetID = row.getInt("targetID");
        targets.put(target.id, std::move(target));
    }
    return targets;
}

HashMap<int, TaskAwardVO> readAwards()
{
    HashMap<int, TaskAwardVO> awards;
    for (const TableRow& row : Table("tables/quest-awards.tsv"))
    {
        const int id = row.getInt("id");
        awards.put(id, TaskAwardVO(id, row.getInt("type"), row.getInt("prizeID"), row.getInt("count")));
    }
    return awards;
}

} // namespace

HashMap<int, TaskItemVO>& Task::taskMap()
{
    static HashMap<int, TaskItemVO> quests = readQuests();
    return quests;
}

HashMap<int, TaskTargetVO>& Task::taskTargetMap()
{
    static HashMap<int, TaskTargetVO> targets = readTargets();
    return targets;
}

HashMap<int, TaskAwardVO>& Task::taskAwardMap()
{
    static HashMap<int, TaskAwardVO> awards = readAwards();
    return awards;
}
