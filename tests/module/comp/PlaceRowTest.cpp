#include "module/comp/PlaceRow.h"

#include "StageTest.h"

namespace
{

class PlaceRowTest : public StageTest
{
protected:
    static std::vector<Place> birds(std::string_view names)
    {
        std::vector<Place> places;
        for (const char name : names)
        {
            places.push_back({.name = std::string(1, name)});
        }
        return places;
    }

    PlaceRow& row = stage->addChild<PlaceRow>();
};

} // namespace

TEST_F(PlaceRowTest, whatComesAgainKeepsPageAndChoice)
{
    struct Case
    {
        const char* name;
        std::string_view now;
        int chosen;
        int page;
    };
    for (const Case& c : {Case{"nothing new", "abcdef", 5, 1}, Case{"one more at the front", "xabcdef", 6, 1},
                          Case{"the chosen one is gone", "abcde", 0, 1}, Case{"the page is gone", "fb", 0, 0},
                          Case{"all are gone", "", 0, 0}})
    {
        SCOPED_TRACE(c.name);
        row.fill(birds("abcdef"));
        press("button_next");
        row.choose(5);
        EXPECT_EQ(row.update(birds(c.now)), c.chosen);
        EXPECT_EQ(row.page(), c.page);
    }
}

TEST_F(PlaceRowTest, anOrderLeadsBackToTheStart)
{
    row.fill(birds("abcdef"));
    press("button_next");
    row.choose(5);
    row.startOver();
    EXPECT_EQ(row.update(birds("abcdef")), 0);
    EXPECT_EQ(row.page(), 0);
    EXPECT_TRUE(find<Button>("button_next").isEnabled());
}

TEST_F(PlaceRowTest, newsOfNothingNewTakeNothingFromTheFinger)
{
    row.fill(birds("abcdef"));
    const auto touched = find<Button>("a").shared_from_this();
    row.update(birds("abcdef"));
    EXPECT_TRUE(touched->isOnStage());
    row.update(birds("bcdef"));
    EXPECT_FALSE(touched->isOnStage());
}
