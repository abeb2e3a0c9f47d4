/*
 * Checks the tables for constructs, troop trainings and shop equipment, first as a whole and then
 * by samples. The first test walks through all constructs and follows their requirements back into
 * the same table; the later ones look up single records by id and level. Trainings can be reached
 * through their own table and through BuildingConfig_en. Expected totals are fixed numbers, so new
 * levels or records change them.
 */
#include "config/ArmsTrainingCampConfig.h"
#include "config/BuildingConfig_en.h"
#include "config/BuildingDefine.h"
#include "config/TreaConfig.h"
#include "engine/platform/Log.h"

#include <gmock/gmock.h>

#include <map>

using testing::ElementsAre;
using testing::Pair;

TEST(BuildingConfig, holdsEveryConstructWithItsLevels)
{
    std::map<int, int> levelsByType;
    for (const ConstructInfo* construct : BuildingConfig_en::ConfigMap().values())
    {
        // Adds up levels, not constructs: operator[] starts a type at 0, then each construct of
        // that type adds the size of its rankInfo.
        levelsByType[construct->type] += static_cast<int>(construct->rankInfo.size());
        for (const CSTRankInfo& level : construct->rankInfo)
        {
            for (const CSTRankInfo::Requirement& need : level.reqBuild)
            {
                // A requirement names a construct by id and one of its levels, and both must
                // exist. The check for null comes first, since find() returns null for an unknown
                // id.
                const ConstructInfo* other = BuildingConfig_en::find(need.id);
                EXPECT_TRUE(other && other->findLevel(need.r)) << construct->name << " " << level.rank;
            }
        }
    }

    EXPECT_THAT(levelsByType, ElementsAre(Pair(1, 409), Pair(2, 284), Pair(3, 5), Pair(4, 13), Pair(5, 9)));
    EXPECT_EQ(BuildingConfig_en::ConfigMap().keys().size(), 60U);
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(BuildingConfig, tellsWhatALevelTakesAndGives)
{
    struct Case
    {
        const char* name;
        int id;
        int level;
        int lumber;
        int coins;
        const char* effect;
    };
    // The number in a text may differ from the level: level 7 of ExpansionBureau gives the 8th
    // city, because the text counts one further.
    for (const Case& c : {Case{"a ladder shared by fields", BuildingDefine::Quarry, 12, 3000, 100,
                               "Produce 1000 Stone per hour"},
                          Case{"the top of a shared ladder", BuildingDefine::TownHall, 20, 15000000, 30000,
                               "Speeds up construction by 120%"},
                          Case{"levels above the shared coins", BuildingDefine::Cottage, 21, 7000000, 13000,
                               "Increases population limit to 3000000"},
                          Case{"a city by its ordinal", BuildingDefine::ExpansionBureau, 7, 615000, 15188,
                               "Allows to command 8th city"},
                          Case{"costs by a rule", BuildingDefine::TrainingBattalion, 50, 170000, 500,
                               "Train soldiers and upgrade their skill"},
                          Case{"a technology", 46, 10, 27000, 300, "28%"}})
    {
        SCOPED_TRACE(c.name);
        const CSTRankInfo* level = BuildingConfig_en::find(c.id)->findLevel(c.level);
        ASSERT_TRUE(level);
        EXPECT_EQ(level->reqWood, c.lumber);
        EXPECT_EQ(level->reqCoin, c.coins);
        EXPECT_EQ(level->info, c.effect);
    }

    EXPECT_EQ(BuildingConfig_en::find(BuildingDefine::Marketplace)->findLevel(11), nullptr);
    EXPECT_EQ(BuildingConfig_en::find(68), nullptr);
}

TEST(ArmsTrainingCampConfig, findsTrainingsByTroop)
{
    const ArmsTrainingInfo& attack =
        *ArmsTrainingCampConfig::getEachArms(101, ArmsTrainingCampConfig::ArmyTechType_Attack);
    // Compares addresses, not contents: both tables must hand out the same record for id 152.
    EXPECT_EQ(BuildingConfig_en::find(152), &attack);
    EXPECT_EQ(attack.name, "Pikeman Attack");
    EXPECT_EQ(attack.basePls[11], 328);

    for (const ArmsTrainingInfo* training : ArmsTrainingCampConfig::config().values())
    {
        // With 101 entries the valid indexes run from 0 to 100. Equal neighbours are allowed, as
        // is_sorted rejects only a drop.
        EXPECT_EQ(training->basePls.size(), 101U) << training->id;
        EXPECT_TRUE(std::is_sorted(training->basePls.begin(), training->basePls.end())) << training->id;
    }
    EXPECT_EQ(ArmsTrainingCampConfig::config().keys().size(), 40U);
    EXPECT_EQ(ArmsTrainingCampConfig::getEachArms(109, 0), nullptr);
    EXPECT_EQ(engine::log::errorCount(), 0);
}

TEST(TreaConfig, sellsSixPiecesForEachPlace)
{
    EXPECT_EQ(TreaConfig::ShopTreaMap().keys().size(), 42U);

    const EquipmentVO& horse = *TreaConfig::ShopTreaMap().get(173);
    EXPECT_EQ(horse.name, "Wild Horse");
    EXPECT_EQ(horse.price, 12000);
    ASSERT_EQ(horse.propertys.size(), 3U);
    EXPECT_EQ(horse.propertys.back().proID, 5);
    EXPECT_EQ(horse.propertys.back().value, 32);
    EXPECT_EQ(engine::log::errorCount(), 0);
}
