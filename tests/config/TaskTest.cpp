/*
 * Checks that the quest, target and award tables fit together. A quest refers to other records by
 * id, and the first test follows these ids through all quests, on to the item table for awards
 * that are items. The other tests read single records and the start of the quest list.
 */
#include "config/Task.h"

#include "conf/GameDefine.h"
#include "config/ItemConfig.h"
#include "engine/platform/Log.h"

#include <gmock/gmock.h>

#include <map>

using testing::ElementsAre;
using testing::Pair;

TEST(Task, namesOnlyQuestsTargetsAndAwardsThatExist)
{
    std::map<int, int> questsByType;
    for (const TaskItemVO* quest : Task::taskMap().values())
    {
        SCOPED_TRACE(quest->id);
        ++questsByType[quest->type];
        // Holds both ways: quests of type 0 must have no texts, and the others must have all
        // three.
        EXPECT_EQ(quest->name.empty(), quest->type == 0);
        EXPECT_EQ(quest->desc.empty(), quest->type == 0);
        EXPECT_EQ(quest->guide.empty(), quest->type == 0);
        for (const int target : quest->targets)
        {
            // A 0 in the lists of targets, earlier quests or prizes names nothing and is let
            // through.
            EXPECT_TRUE(target == 0 || Task::taskTargetMap().has(target)) << target;
        }
        for (const int before : quest->pretasks)
        {
            const TaskItemVO* earlier = Task::taskMap().get(before);
            EXPECT_TRUE(before == 0 || (earlier && earlier->type == GameDefine::Task_Type_Tech)) << before;
        }
        for (const int prize : quest->prizes)
        {
            const TaskAwardVO* award = Task::taskAwardMap().get(prize);
            ASSERT_TRUE(prize == 0 || award) << prize;
            if (award && award->type == GameDefine::AwardType_Item)
            {
                // A prizeID below 100 is shifted by 100 before the lookup, so 7 would mean item
                // 107.
                EXPECT_TRUE(ItemConfig::find(award->prizeID + (award->prizeID < 100 ? 100 : 0))) << prize;
            }
        }
    }

    EXPECT_THAT(questsByType, ElementsAre(Pair(0, 9), Pair(1, 145), Pair(2, 21), Pair(3, 15)));
    EXPECT_EQ(Task::taskTargetMap().keys().size(), 264U);
    EXPECT_EQ(Task::taskAwardMap().keys().size(), 159U);
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(Task, readsQuestsWithTheirLists)
{
    const TaskItemVO& fields = *Task::taskMap().get(3);
    EXPECT_EQ(fields.name, "Resources Gathering");
    EXPECT_THAT(fields.targets, ElementsAre(21, 31, 41, 51));
    EXPECT_THAT(fields.pretasks, ElementsAre(1));
    EXPECT_THAT(fields.prizes, ElementsAre(1, 11, 21, 137));

    const TaskTargetVO& mine = *Task::taskTargetMap().get(60);
    EXPECT_EQ(mine.desc, "Iron Mine Lv.10");
    EXPECT_EQ(mine.type, TaskTargetVO::building);
    EXPECT_EQ(mine.targetID, 4);
}

// The guide for new players looks for this quest by its name.
TEST(Task, beginsWithTheCottage)
{
    EXPECT_EQ(Task::taskMap().values().front()->name, "Cottage Construction");
}
