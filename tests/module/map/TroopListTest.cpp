#include "module/map/field/mission/TroopList.h"

#include "StageTest.h"
#include "display/RowList.h"
#include "module/actionClip/LoadingMCWaiting.h"
#include "module/comp/TextInput.h"
#include "module/hero/HeroField.h"
#include "module/map/field/mission/AmountItem.h"
#include "module/map/town/TownLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

using testing::ElementsAre;

namespace
{

/// A city with 250 Workers, 3 Scouts and 40 Pikemen, and a list of those who fight.
class TroopListTest : public StageTest
{
protected:
    TroopListTest()
    {
        addPicture("comp_valuebar_bar", 300, 14);
        addPicture("comp_input_bg_148_44", 148, 44);
        addPicture("comp_input_up_44_44", 44, 44);
        for (const std::string name : {"minus", "plus", "pointer"})
        {
            addPicture("comp_valuebar_" + name + "_up", 42, 42);
        }
        TownLogic::ins().listen();
        bringCity({250, 0, 3, 0, 40});
        list = &stage->addChild<TroopList>(fightingKinds, Picture(), 500.0F);
    }

    static void bringCity(const std::vector<int>& soldiers)
    {
        Message city = Message::reply(1003);
        city.body.set("cityinfo", Record::defaults("cityinfo").set("armys", soldiers));
        Notifier::ins().sendEvent(ServerEventType::CITY_INFO, city);
    }

    DisplayObject& inRow(int troop, std::string_view name)
    {
        return *find<Container>("troop_" + std::to_string(troop)).findByName(name);
    }

    void type(int troop, const std::string& digits)
    {
        dynamic_cast<TextInput&>(inRow(troop, "text_amount")).enterText(digits);
    }

    TroopList* list = nullptr;
};

} // namespace

TEST_F(TroopListTest, whoeverFightsCanBeChosen)
{
    EXPECT_EQ(stage->findByName("troop_99"), nullptr);
    EXPECT_EQ(find<TextField>("text_total").text(), "0");
    for (const int expected : {100, 200, 250, 250})
    {
        tap(inRow(97, "button_plus"));
        EXPECT_EQ(list->total(), expected);
    }
    tap(inRow(97, "button_minus"));
    type(101, "99999999999");
    EXPECT_THAT(list->soldiers(), ElementsAre(100, 0, 0, 0, 40, 0, 0, 0, 0, 0, 0, 0, 0));
    type(101, "");
    EXPECT_EQ(list->total(), 100);
}

TEST_F(TroopListTest, newsOfTheCityLeaveTheRowsInWhichSomebodyTypes)
{
    type(97, "200");
    const auto entry = std::static_pointer_cast<TextInput>(inRow(101, "text_amount").shared_from_this());
    bringCity({120, 5, 3, 0, 30});
    list->update();
    entry->enterText("40");
    EXPECT_THAT(list->soldiers(), ElementsAre(120, 0, 0, 0, 30, 0, 0, 0, 0, 0, 0, 0, 0));
    EXPECT_LT(find("troop_97").y(), find("troop_98").y()) << "came home meanwhile";
    EXPECT_LT(find("troop_98").y(), find("troop_101").y());
}

TEST_F(TroopListTest, aFingerOnASliderDoesNotScroll)
{
    auto& rows = find<RowList>("list_troops");
    for (int row = 0; row < 5; ++row)
    {
        rows.addRow<Quad>(528.0F, 148.0F);
    }
    const auto drag = [this](Point from)
    {
        touch(TouchPhase::began, from);
        touch(TouchPhase::moved, from + Point{50, -60});
        touch(TouchPhase::moved, from + Point{60, -90});
    };
    drag(middleOf(inRow(97, "slider")));
    EXPECT_EQ(rows.contentPosition().y, 0);
    EXPECT_GT(list->total(), 0);
    touch(TouchPhase::ended, {});
    drag({60, 200});
    EXPECT_LT(rows.contentPosition().y, 0);
}

TEST_F(TroopListTest, theDrumOfHeroesOpensOnItsFieldOnly)
{
    const Record record = Record::defaults("HeroBaseInfo").set("heroid", 7).set("name", "Odo");
    auto& field =
        stage->addChild<HeroField>("Nobody", std::vector{std::make_shared<const HeroBaseInfo>(record)});
    field.setPosition(100, 600);
    DisplayObject& drum = find("drum_heroes");
    tap(Point{50, 50});
    EXPECT_FALSE(drum.isVisible());
    tap(Point{120, 620});
    EXPECT_TRUE(drum.isVisible());

    touch(TouchPhase::began, {120, 620});
    touch(TouchPhase::moved, {120, 578});
    touch(TouchPhase::ended, {120, 578});
    EXPECT_EQ(field.heroId(), 7);
    EXPECT_EQ(find<TextField>("text_hero").text(), "Odo");
    EXPECT_TRUE(drum.isVisible());
    LoadingMCWaiting::ins().init();
    tap(Point{50, 900});
    EXPECT_TRUE(drum.isVisible()) << "an answer is still awaited";
    LoadingMCWaiting::ins().closeView();
    tap(Point{50, 50});
    EXPECT_FALSE(drum.isVisible());
}
