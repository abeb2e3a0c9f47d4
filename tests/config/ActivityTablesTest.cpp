/*
 * Checks three configuration tables: their keys, a few sample records, and that reading them logs
 * no error. The expected counts and texts are written out here, so a record added to or dropped
 * from a table needs the same change in these tests.
 */
#include "config/ActConfig.h"
#include "config/ActiveDegreeConfig.h"
#include "config/MaterialTipsConfig.h"
#include "engine/platform/Log.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

TEST(ActConfig, keepsRewardsInTheirOrder)
{
    EXPECT_THAT(ActConfig::ConfigMap().keys(), ElementsAre(-1, 0, 5, 15, 30, 31, 32));

    std::vector<std::string> pictures;
    // get(0) hands out a whole list of rewards, and ElementsAre compares the pictures position by
    // position, so a changed order fails as well as a missing picture.
    for (const ActRewardVO& reward : *ActConfig::ConfigMap().get(0))
    {
        pictures.push_back(reward.picID);
    }
    EXPECT_THAT(pictures, ElementsAre("101", "164", "120", "coins", "prestige", "res2"));
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(ActiveDegreeConfig, holdsEveryActivity)
{
    EXPECT_EQ(ActiveDegreeConfig::ConfigMap().keys().size(), 27U);
    for (const ActiveDegreeItemVO* activity : ActiveDegreeConfig::ConfigMap().values())
    {
        EXPECT_GE(activity->maxCount, 1) << activity->id;
    }
    EXPECT_EQ(ActiveDegreeConfig::ConfigMap().get(20)->name, "Daily Login");
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(MaterialTipsConfig, tellsWhereToFindMaterials)
{
    HashMap<int, MaterialShowTipsVO>& materials = MaterialTipsConfig::lanMap();
    EXPECT_EQ(materials.keys().size(), 39U);
    EXPECT_EQ(materials.get(304), nullptr);
    EXPECT_EQ(materials.get(201)->materialName, "Silver");
    EXPECT_THAT(materials.get(400)->tips,
                ElementsAre("One of the materials to forge an epic equipment. Drop in wilderness of Lake.",
                            "drop in Lake."));
    EXPECT_EQ(engine::log::errorCount(), 0);
}
