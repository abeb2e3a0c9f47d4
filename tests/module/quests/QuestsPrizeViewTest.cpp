/*
 * Shows rewards through the shared QuestsPrizeView and counts the tiles on the stage, after
 * checking which pictures awardsToShow and pictureOf give for reward ids. The fixture hears
 * CLOSE_PRIZEVIEW, finds tiles by walking the stage and presses the button as a player would. The
 * view outlives a single message: a second reward waits until the first is accepted, and EXIT_GAME
 * clears both. Tiles arrive over time, so the tests let time pass before they count them.
 */
#include "module/quests/QuestsPrizeView.h"

#include "StageTest.h"
#include "conf/PlugEventType.h"
#include "module/quests/PrizeBox.h"
#include "module/quests/QuestAwards.h"

namespace
{

class QuestsPrizeViewTest : public StageTest
{
protected:
    QuestsPrizeViewTest()
    {
        addPicture("comp_item_bg", 102, 102);
        addPicture("comp_button_blue_167_69_up", 167, 69);
        addPicture("comp_button_blue_167_69_down", 167, 69);
        Notifier::ins().addListener(PlugEventType::CLOSE_PRIZEVIEW, &listener, &Listener::hear);
    }

    std::vector<PrizeBox*> tiles() const
    {
        std::vector<PrizeBox*> found;
        collect(*stage, found);
        return found;
    }

    // Presses the button and then waits long enough for the tiles to leave the stage, which
    // manyPrizesStandInTwoRows checks straight afterwards.
    void accept()
    {
        tap(find("button_award_ok"));
        tap({288, 625}); // A second finger on the button does nothing.
        pass(0.4);
    }

private:
    // Goes depth first in the order of the child indexes, and the layout test relies on that order
    // when it picks tiles by index. A PrizeBox is taken whole: its own children are not searched.
    static void collect(Container& container, std::vector<PrizeBox*>& found)
    {
        for (std::size_t index = 0; index < container.childCount(); ++index)
        {
            if (auto* const tile = dynamic_cast<PrizeBox*>(&container.childAt(index)))
            {
                found.push_back(tile);
            }
            else if (auto* const inner = dynamic_cast<Container*>(&container.childAt(index)))
            {
                collect(*inner, found);
            }
        }
    }
};

} // namespace

TEST(QuestAwards, eachHasItsPicture)
{
    struct Case
    {
        const char* name;
        std::vector<int> ids;
        std::string pictures;
    };
    for (const Case& c : {Case{"all resources",
                               {1},
                               "comp_res_icon_food_3s comp_res_icon_iron_3s comp_res_icon_stone_3s "
                               "comp_res_icon_wood_3s "},
                          Case{"food and coins", {87, 11}, "comp_res_icon_food_3s comp_res_icon_coin_3s "},
                          Case{"items by both of their numbers", {32, 121}, "item112 item137 "},
                          Case{"hero, prestige, alliance points",
                               {88, 137, 144},
                               "comp_card_hero comp_icon_prestige "
                               "comp_card_alliance "},
                          Case{"soldiers", {145}, "soild_101 "}, Case{"a kind without a picture", {143}, " "},
                          Case{"unknown ids", {99999, 0}, ""}})
    {
        SCOPED_TRACE(c.name);
        std::string pictures;
        for (const QuestAward& award : awardsToShow(c.ids))
        {
            // The trailing space tells an award without a picture from no award at all: id 143
            // gives " ", the unknown ids give "".
            pictures += pictureOf(award) + " ";
        }
        EXPECT_EQ(pictures, c.pictures);
    }
}

TEST_F(QuestsPrizeViewTest, manyPrizesStandInTwoRows)
{
    // Id 1 brings four resources and id 11 brings coins, so five tiles stand as three above and
    // two below.
    QuestsPrizeView::ins().showMsg({1, 11});
    EXPECT_FALSE(find("button_award_ok").isVisible());
    pass(2);

    const std::vector<PrizeBox*> shown = tiles();
    ASSERT_EQ(shown.size(), 5U);
    const float upper = shown[0]->y();
    EXPECT_EQ(shown[2]->y(), upper);
    EXPECT_EQ(shown[3]->y(), upper + 116);
    EXPECT_EQ(shown[1]->x(), 288) << "the middle of three";
    EXPECT_EQ(shown[1]->x() - shown[0]->x(), 121);
    EXPECT_EQ(find("button_award_ok").y(), 620);
    accept();
    EXPECT_TRUE(tiles().empty());
    EXPECT_EQ(listener.take(), "plug_event_close_prizeview ");
}

TEST_F(QuestsPrizeViewTest, theSecondRewardWaits)
{
    QuestsPrizeView::ins().showMsg({11});
    QuestsPrizeView::ins().showMsg({11, 137});
    pass(2);
    // Still the one tile of the first message; both messages together would make three.
    EXPECT_EQ(tiles().size(), 1U);
    accept();
    pass(2);
    EXPECT_EQ(tiles().size(), 2U);
    // One closing so far, although the second reward is already on show. take() also empties the
    // listener, so the next check starts afresh.
    EXPECT_EQ(listener.take(), "plug_event_close_prizeview ");
    accept();
    EXPECT_EQ(listener.take(), "plug_event_close_prizeview ");
}

TEST_F(QuestsPrizeViewTest, theNextPlayerSeesOnlyTheirOwn)
{
    QuestsPrizeView::ins().showMsg({11});
    QuestsPrizeView::ins().showMsg({11});
    // Must drop the reward on show and the one waiting behind it. If the second {11} survived, one
    // tile would stand below instead of two.
    Notifier::ins().sendEvent(PlugEventType::EXIT_GAME);
    pass(1);
    EXPECT_TRUE(tiles().empty());
    QuestsPrizeView::ins().showMsg({11, 137});
    pass(2);
    EXPECT_EQ(tiles().size(), 2U);
}
