/*
 * Checks how ids are turned into pictures for heroes, equipment and shards, and samples the shard
 * table with its grade names. The three lookups share one signature, so a single list of cases can
 * run them all through a function pointer.
 */
#include "conf/GameDefine.h"
#include "config/EquipmentImgConfig.h"
#include "config/HeroImgConfig.h"
#include "config/ShardConfig.h"
#include "engine/platform/Log.h"

#include <gtest/gtest.h>

TEST(Pictures, areFoundByTheIdsOfAwards)
{
    struct Case
    {
        int (*find)(int);
        int id;
        int picture;
    };
    const auto hero = HeroImgConfig::getHeroPicID;
    const auto equipment = EquipmentImgConfig::getEquipmentPicID;
    const auto shard = ShardConfig::getShardPicID;
    // Several ids may share a picture, as 410 and 411 both give 500, and 0 stands for an id
    // without a picture, as for hero 507.
    for (const Case& c :
         {Case{hero, 100, 100}, Case{hero, 200, 204}, Case{hero, 508, 316}, Case{hero, 507, 0},
          Case{equipment, 410, 500}, Case{equipment, 411, 500}, Case{equipment, 135, 303},
          Case{equipment, 750, 0}, Case{shard, 1910, 910}, Case{shard, 2200, 204}, Case{shard, 1116, 0}})
    {
        SCOPED_TRACE(c.id);
        EXPECT_EQ(c.find(c.id), c.picture);
    }
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(ShardConfig, holdsEveryShardWithItsBonuses)
{
    int heroes = 0;
    for (const ShardInfo& shard : ShardConfig::ShardArr())
    {
        heroes += shard.type == ShardInfo::hero ? 1 : 0;
        EXPECT_FALSE(shard.name.empty()) << shard.itemID;
        if (shard.itemID == 1142)
        {
            EXPECT_EQ(shard.name, "Heraldic Shield");
            EXPECT_EQ(shard.attack, 83);
            EXPECT_EQ(shard.scout, 25);
        }
    }
    EXPECT_EQ(heroes, 32);
    EXPECT_EQ(ShardConfig::ShardArr().size(), 130U);
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(ShardConfig, callsGradesAsTheHeroesScreensDo)
{
    EXPECT_EQ(ShardConfig::nameOfGrade(2), GameDefine::IntelligenceName[2]);
    EXPECT_EQ(ShardConfig::nameOfGrade(8), "Mythic");
    // Grades 9 and -1 lie outside the names and give an empty text.
    EXPECT_EQ(ShardConfig::nameOfGrade(9), "");
    EXPECT_EQ(ShardConfig::nameOfGrade(-1), "");
}
