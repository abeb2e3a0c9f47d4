#include "Tour.h"

#include <set>

class QuestTour : public Tour
{
protected:
    void openQuests()
    {
        tap("button_quests");
        waitFor("Quests");
        wait(1);
    }

    /// Goes where the quick tasks lead.
    void go(const char* name)
    {
        tap("button_quest_info");
        waitFor("QuickTaskView");
        picture(name);
        tap("button_quick_task");
        waitUntilGone("QuickTaskView");
        wait(1);
    }

    void acceptReward(const char* name)
    {
        waitFor("QuestsPrizeView");
        wait(2);
        picture(name);
        tap("button_award_ok");
        waitUntilGone("QuestsPrizeView");
        wait(1);
    }

    /// Where the arrows of a quest point, by the names of the lots and buildings.
    std::set<std::string> arrows() const
    {
        std::set<std::string> places;
        collectArrows(*eyes().find("TownView"), places);
        return places;
    }

private:
    static void collectArrows(const engine::DisplayObject& object, std::set<std::string>& places)
    {
        const auto* const container = dynamic_cast<const engine::Container*>(&object);
        for (std::size_t index = 0; container && index < container->childCount(); ++index)
        {
            if (container->childAt(index).name() == "quest_arrow")
            {
                places.insert(object.name());
            }
            collectArrows(container->childAt(index), places);
        }
    }
};

TEST_F(QuestTour, buildsTheFirstCottage)
{
    enterTown();
    openQuests();
    picture("first quest");
    tap("quest_1");
    wait(1);
    picture("in progress");
    tap("button_quest_back");
    waitUntilGone("SubQuests");
    tap("tab_daily");
    wait(0.5);
    picture("daily quests");
    tap("tab_of_alliance");
    wait(0.5);
    picture("quests of the alliance");
    tap("button_home");
    wait(1);

    go("one target");
    EXPECT_EQ(arrows().size(), 13U) << "on every lot of the empty town";
    snapshot("arrows on empty lots");
    tap("lot_1");
    waitFor("InformationBoxView");
    wait(1);
    snapshot("the cottage");
    tapText("Build");
    waitForText("Cottage Lv.1 completed!");
    wait(3);
    picture("a reward waits");
    openQuests();
    tap("quest_1");
    wait(1);
    picture("to collect");
    tap("button_quest_action");
    acceptReward("reward");
    picture("new quests");
    tap("button_home");
    wait(1);
    picture("home");
}
