/*
 * Checks fixed tables of the game: the experience heroes need for their levels, and the names
 * found by number in the lists.
 */
#include "conf/GameDefine.h"

#include <gtest/gtest.h>

TEST(GameDefine, heroesNeedMoreExperienceWithEveryLevel)
{
    struct Case
    {
        int level;
        int step;
    };
    // The steps do not grow everywhere: they drop from 150 at level 4 to 47 at level 5, and from
    // 195040 at 104 to 193741 at 105.
    for (const Case& c : {Case{0, 20}, Case{4, 150}, Case{5, 47}, Case{10, 278}, Case{97, 189198},
                          Case{104, 195040}, Case{105, 193741}})
    {
        SCOPED_TRACE(c.level);
        EXPECT_EQ(GameDefine::HeroLevelExp[c.level + 1] - GameDefine::HeroLevelExp[c.level], c.step);
    }

    // Starts at 6, because the step before it, 47, is the first after the drop. From there to
    // level 97 each step must be larger than the last.
    for (int level = 6; level <= 97; ++level)
    {
        SCOPED_TRACE(level);
        const auto& exp = GameDefine::HeroLevelExp;
        EXPECT_GT(exp[level + 1] - exp[level], exp[level] - exp[level - 1]);
    }
    EXPECT_EQ(GameDefine::HeroLevelExp.back(), 14862439);
}

TEST(GameDefine, namesStandAtTheirNumbers)
{
    struct Case
    {
        const NameList& list;
        int size;
        int number;
        std::string_view name;
    };
    // NATION has nothing at 0, and the numbers 8 and -1 just outside it give an empty name instead
    // of failing.
    for (const Case& c :
         {Case{GameDefine::NATION, 8, 7, "Moravia"}, Case{GameDefine::OFFICE, 21, 20, "Emperor"},
          Case{GameDefine::EquipmentStatus, 8, 6, "Super"},
          Case{GameDefine::MarchTypeNameArr, 10, GameDefine::WAR_YABIAO, "On Escort"},
          Case{GameDefine::HeroStatus, 5, GameDefine::HeroStatus_Return, "Return"},
          Case{GameDefine::MapEnemyPosName, 16, 15, "Cliff"}, Case{GameDefine::NATION, 8, 0, ""},
          Case{GameDefine::NATION, 8, 8, ""}, Case{GameDefine::NATION, 8, -1, ""}})
    {
        SCOPED_TRACE(c.name);
        EXPECT_EQ(c.list.size(), c.size);
        EXPECT_EQ(c.list[c.number], c.name);
    }
}
