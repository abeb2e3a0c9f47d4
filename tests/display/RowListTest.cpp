/*
 * Checks that a list keeps its scroll position when its rows are cleared and filled again.
 */
#include "display/RowList.h"

#include "StageTest.h"

namespace
{

class RowListTest : public StageTest
{
protected:
    void fill(int count)
    {
        for (int row = 0; row < count; ++row)
        {
            last = &list.addRow<Quad>(200.0F, 50.0F);
        }
    }

    RowList& list = stage->addChild<RowList>(Point{200, 100});
    Quad* last = nullptr;
};

} // namespace

TEST_F(RowListTest, filledAnewItStaysWhereThePlayerIs)
{
    fill(10);
    EXPECT_EQ(last->y(), 450);
    list.setContentPosition({0, -120});
    pass(1);
    list.clearRows();
    fill(8);
    pass(1);
    EXPECT_EQ(last->y(), 350);
    EXPECT_EQ(list.contentPosition().y, -120);

    list.clearRows();
    fill(3);
    pass(2);
    // Three rows of 50 are 150 high and the window shows 100, so -50 is the furthest scroll.
    EXPECT_EQ(list.contentPosition().y, -50) << "there is nothing further down any more";
}
