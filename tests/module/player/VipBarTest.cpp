#include "module/player/VipBar.h"

#include <gtest/gtest.h>

TEST(VipBar, progressWithinLevel)
{
    struct Case
    {
        int paidCents;
        int level;
        float width;
    };
    for (const Case& c : {Case{0, 0, 0}, Case{999, 0, 403.596F}, Case{1000, 1, 0}, Case{20000, 2, 202},
                          Case{349999, 5, 403.998F}, Case{350000, 6, 404}, Case{9000000, 6, 404}})
    {
        SCOPED_TRACE(c.paidCents);
        const VipBar::Progress now = VipBar::progress(c.paidCents);
        EXPECT_EQ(now.level, c.level);
        EXPECT_NEAR(now.width, c.width, 0.001);
    }
}
