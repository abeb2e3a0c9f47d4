/*
 * Checks that open pages follow the news of their city instead of keeping what they showed at
 * first. Each test sends a city, opens a page on it, sends a changed city and looks at the page or
 * at the order it gives. News always describes the whole city, so a value a test doesn't name
 * falls back to the default in City rather than to the one sent before. What the player is doing
 * at that moment, such as pressing a row or turning a drum, must survive the news.
 */
#include "config/BuildingDefine.h"
#include "model/ConstructInfo.h"
#include "module/ScreenFixture.h"
#include "module/building/BuildingLogic.h"
#include "module/building/Lots.h"
#include "module/building/Wall/DefenceHero.h"
#include "module/building/technologyPark/RerdanaView.h"
#include "module/building/technologyPark/TechnologyInfView.h"
#include "module/hero/HeroLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/player/QCashLogic.h"
#include "module/sub/InfomationBoxLogic.h"
#include "module/sub/InformationBox.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"

namespace
{

/// Pages that lie open while their city changes.
class CityNewsTest : public ScreenFixture
{
protected:
    static constexpr int academyLot = 2;

    // The defaults describe a rich city, so a hidden button is due to the value a test has
    // changed.
    struct City
    {
        int academy = 3;
        int armor = 0;
        int stock = 10'000'000;
        int defender = 0;
    };

    void SetUp() override
    {
        ScreenFixture::SetUp();
        addPicture("comp_button_blue_230_69_up", 230, 69);
        // Without this the news sent below would not reach the town, and pages would have no city
        // to show.
        TownLogic::ins().listen();
        QCashLogic::ins().setCoin(10'000'000);
    }

    void sendCity(const City& shown)
    {
        constexpr std::size_t armor = BuildingDefine::Armor - BuildingDefine::MinID_KeJi;
        // Levels are stored by the technology's distance from the first id. The list ends with
        // Armor, and those before it stay at level 0.
        std::vector<int> techs(armor + 1);
        techs[armor] = shown.armor;
        const auto building = [](int id, int lot, int level)
        { return Record("buildinfo").set("buildid", id).set("buildpos", lot).set("buildrank", level); };
        Record city = Record::defaults("cityinfo");
        city.set("builds", std::vector{building(BuildingDefine::Academy, academyLot, shown.academy),
                                       building(BuildingDefine::TownHall, Lots::townHall, 20)})
            .set("techs", techs)
            .set("peoplemax", shown.stock)
            .set("citydefheroID", shown.defender);
        for (const char* const resource : {"food", "wood", "iron", "stone"})
        {
            city.set(resource, shown.stock);
        }
        Message reply = Message::reply(ProtocolCode::GetCurrentCityInfo);
        reply.body.set("cityinfo", city);
        sendEvent(ServerEventType::CITY_INFO, reply);
    }

    /// The next of these requests, whatever else the city's news make the game ask for.
    Message request(int code)
    {
        Message request = server.request();
        while (request.head.id != code)
        {
            request = server.request();
        }
        return request;
    }
};

} // namespace

// The page was opened at level 3, but the order must follow the latest news: level 4 asks for rank
// 5. At level 20 there is no button even with a full stock.
TEST_F(CityNewsTest, anUpgradeIsThatOfThePresentLevel)
{
    sendCity({.academy = 3, .stock = 0});
    stage->addChild<InformationBox>(BuildingDefine::Academy);
    EXPECT_FALSE(isShown("button_upgrade"));
    sendCity({.academy = 3});
    EXPECT_TRUE(isShown("button_upgrade"));
    sendCity({.academy = 20});
    EXPECT_FALSE(isShown("button_upgrade"));
    sendCity({.academy = 4});
    press("button_upgrade");
    EXPECT_EQ(request(ProtocolCode::RequestBuilding).getInt("rank"), 5);
    // The press has closed the page, and while it leaves, news no longer changes it; otherwise the
    // button would vanish before the player's eyes.
    sendCity({.academy = 4, .stock = 0});
    EXPECT_TRUE(isShown("button_upgrade")) << "the page leaves as it was";
}

// The page was opened for lot 5, yet the Academy already stands on lot 2. The order has to name
// lot 2, where the building is.
TEST_F(CityNewsTest, whatWasFinishedMeanwhileIsRaisedWhereItStands)
{
    constexpr int freeLot = 5; // The player has chosen the Academy for it just before.
    sendCity({.academy = 1});
    stage->addChild<InformationBox>(BuildingDefine::Academy, freeLot);
    press("button_upgrade");
    EXPECT_EQ(request(ProtocolCode::RequestBuilding).getInt("count"), academyLot);
}

// At Armor 1 the page offers level 2, first out of reach and then allowed by a richer city with a
// higher Academy. When news brings level 2 itself, nothing is left to offer and the page closes.
TEST_F(CityNewsTest, aLevelThatHasBeenReachedIsNotOffered)
{
    sendCity({.armor = 1, .stock = 0});
    const auto page =
        engine::make<TechnologyInfView>(*BuildingLogic::ins().getBuildingInfo(BuildingDefine::Armor));
    stage->addChild(page);
    EXPECT_FALSE(isShown("button_upgrade"));
    sendCity({.academy = 20, .armor = 1});
    EXPECT_TRUE(isShown("button_upgrade"));
    sendCity({.academy = 20, .armor = 2});
    EXPECT_TRUE(page->isLeaving());
}

TEST_F(CityNewsTest, listsShowWhatThereIsByNow)
{
    addPicture("sub_button_information_up", 500, 140);
    sendCity({.armor = 1});
    stage->addChild<RerdanaView>();
    // Looks the row up anew each time, since news may replace what is in the list.
    const auto title = [this]
    { return dynamic_cast<TextField*>(find<Container>("construct_35").findByName("title"))->text(); };
    EXPECT_EQ(title(), "Armor LV1");
    // The finger stays down while the news arrives. The row must change its title and remain
    // pressed, or the tap would be lost.
    touch(TouchPhase::began, middleOf(find("construct_35")));
    sendCity({.armor = 2});
    EXPECT_EQ(title(), "Armor LV2");
    EXPECT_TRUE(find<Button>("construct_35").isDown()) << "a slow tap counts";
}

// The wall shows the defender from the city's news, except while the player is choosing. The
// choice then stands until the server answers: a refusal brings back the city's defender, a
// success keeps the chosen one.
TEST_F(CityNewsTest, theWallShowsTheCitysOwnDefender)
{
    for (const std::string name : {"Falk", "Merle"})
    {
        Record hero = Record::defaults("HeroBaseInfo");
        // Ids follow the order of adding, so Falk gets 1 and Merle 2, provided the list was empty.
        hero.set("heroid", static_cast<int>(HeroLogic::ins().allHero.size()) + 1).set("name", name);
        HeroLogic::ins().allHero.push_back(std::make_shared<HeroBaseInfo>(hero));
    }
    constexpr int merle = 2;
    sendCity({.defender = merle});
    stage->addChild<DefenceHero>();
    const auto chooseFalk = [this]
    {
        tap("field_hero");
        const Point drum = middleOf(find("field_hero"));
        // Drags the drum by 42, which moves it from Merle to Falk. The city news sent before the
        // closing tap still names Merle and must not turn it back.
        touch(TouchPhase::began, drum);
        touch(TouchPhase::moved, {drum.x, drum.y - 42});
        touch(TouchPhase::ended, {drum.x, drum.y - 42});
        sendCity({.defender = merle});
        EXPECT_EQ(textOf("text_hero"), "Falk") << "still being chosen";
        tap(Point{100, 900});
    };
    chooseFalk();
    sendEvent(refusalOf(ProtocolCode::SetDEFHero), Message::refuse(ProtocolCode::SetDEFHero, 1014));
    EXPECT_EQ(textOf("text_hero"), "Merle");
    // Opens and closes the drum without turning it. Had it kept the refused choice, this would
    // choose Falk again.
    tap("field_hero");
    tap(Point{100, 900});
    EXPECT_EQ(textOf("text_hero"), "Merle") << "the drum doesn't remember Falk";
    chooseFalk();
    sendEvent(ServerEventType::SETDEFHERO, Message::reply(ProtocolCode::SetDEFHero));
    EXPECT_EQ(textOf("text_hero"), "Falk");
    // Hero 0 means that nobody defends, so the name is empty.
    sendCity({.defender = 0});
    EXPECT_EQ(textOf("text_hero"), "");
}
