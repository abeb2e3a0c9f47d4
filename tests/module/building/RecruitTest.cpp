/*
 * Plays the recruiting screen against city news that the tests make up, and checks that the amount
 * stays within what the city has. Each city goes out through Notifier, and the open screen adjusts
 * its entry and its button. TownLogic has to listen, and a first city has to arrive, before the
 * screen is added. Shorter tests look at an item of the training camp and at its picture.
 */
#include "StageTest.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "config/ArmsTrainingCampConfig.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/building/barracks/SubBarracksRecruit.h"
#include "module/building/trainCamp/SoldierItem.h"
#include "module/comp/TextInput.h"
#include "module/comp/ValueBar.h"
#include "module/map/town/TownLogic.h"
#include "module/player/QCashLogic.h"
#include "module/sub/ConstructPicture.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

namespace
{

/// Where pikemen are recruited, with an academy and barracks that are good enough.
class RecruitTest : public StageTest
{
protected:
    RecruitTest()
    {
        addPicture("comp_valuebar_bar", 300, 14);
        for (const std::string name : {"minus", "plus", "pointer"})
        {
            addPicture("comp_valuebar_" + name + "_up", 42, 42);
        }
        TownLogic::ins().listen();
        QCashLogic::ins().setCoin(100'000);
        sendCity(12);
        stage->addChild<SubBarracksRecruit>(*BuildingLogic::ins().getBuildingInfo(101));
    }

    static void sendCity(int freePeople)
    {
        // Far more than the tests can use up, so that the number of people alone decides the
        // largest amount.
        constexpr int plenty = 10'000'000;
        const auto building = [](int id, int lot)
        { return Record("buildinfo").set("buildid", id).set("buildpos", lot).set("buildrank", 9); };
        Message reply = Message::reply(1003);
        Record city = Record::defaults("cityinfo");
        city.set("builds", std::vector{building(8, 1), building(10, 2)}).set("peoplemax", freePeople);
        for (const char* const resource : {"food", "wood", "iron", "stone"})
        {
            city.set(resource, plenty);
        }
        reply.body.set("cityinfo", city);
        Notifier::ins().sendEvent(ServerEventType::CITY_INFO, reply);
    }

    std::string amount() const { return find<TextInput>("input_amount").text(); }
};

} // namespace

TEST_F(RecruitTest, theAmountFollowsWhatTheCityHas)
{
    auto& entry = find<TextInput>("input_amount");
    // Typed amounts are cut to the limit: 5000 becomes 12 here, and 99 becomes 30 further down.
    entry.enterText("5000");
    EXPECT_EQ(amount(), "12");
    entry.enterText("7");
    sendCity(30);
    EXPECT_EQ(amount(), "7") << "typed amounts have not moved the slider";
    entry.enterText("99");
    EXPECT_EQ(amount(), "30");
    sendCity(4);
    EXPECT_EQ(amount(), "4");
    EXPECT_TRUE(find("button_recruit").isTouchable());

    // The number of free people may be negative. The amount then stops at 0 and the button is
    // shut.
    sendCity(-120);
    EXPECT_EQ(amount(), "0");
    EXPECT_FALSE(find("button_recruit").isTouchable());
    sendCity(5);
    tap(find("button_plus"));
    EXPECT_EQ(amount(), "1");
}

TEST_F(RecruitTest, nobodyIsOrderedTwiceAfterALostConnection)
{
    find<TextInput>("input_amount").enterText("7");
    // A mere reconnection keeps the typed 7. The loss of a building request sets it to 0, since
    // the order may have reached the server before the line broke.
    Notifier::ins().sendEvent(LogicEventType::CONNECTED);
    EXPECT_EQ(amount(), "7") << "nobody was ordered";
    Notifier::ins().sendEvent(lossOf(ProtocolCode::RequestBuilding));
    EXPECT_EQ(amount(), "0");
}

TEST_F(StageTest, aTrainingOpensForAFingerThatKeepsStill)
{
    addPicture("sub_button_information_up", 500, 140);
    Notifier::ins().addListener(PlugEventType::OPEN_SUB_TRAIN_CAMP_SECOND, &listener, &Listener::hear);
    stage->addChild<SoldierItem>(*ArmsTrainingCampConfig::getEachArms(104, 3));
    touch(TouchPhase::began, {200, 70});
    // Three points sideways already make this a drag, so nothing opens. The same spot touched
    // without moving opens the training.
    touch(TouchPhase::moved, {203, 70});
    touch(TouchPhase::ended, {203, 70});
    EXPECT_EQ(listener.take(), "");
    tap(Point{200, 70});
    EXPECT_EQ(listener.take(), "plug_event_open_sub_train_camp_second:169 ");
}

TEST(ConstructPicture, aTrainingShowsWhoIsTrained)
{
    EXPECT_EQ(constructPicture(ArmsTrainingCampConfig::getEachArms(104, 3)->id), constructPicture(104));
}
