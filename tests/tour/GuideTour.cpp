/*
 * Plays a new player who obeys the guide, and checks that its light falls on the control it speaks
 * of. listen answers signs that only talk, and followLight those that point at something; the
 * tests string them together in the guide's own order, so a step left out leaves the next wait
 * without its sign. Other tests disturb that course with a refusal, a silent server, a lost
 * connection or a lot already taken, then look where the guide goes on. The last one leaves the
 * guide behind and visits the lessons of single screens.
 */
#include "Tour.h"
#include "engine/display/Container.h"
#include "model/lang/UITextConf.h"
#include "net/ProtocolCode.h"
#include "server/features/Guide.h"

#include <algorithm>

namespace
{

/// Does what the guide says.
class GuideTour : public Tour
{
protected:
    // Has to be settled before enterTown; screensHaveLessonsOfTheirOwn takes it back just before
    // that call.
    GuideTour() { isLed = true; }

    /// Looks at a sign that only has something to say.
    void listen(std::string_view textId)
    {
        waitForText(uiText(textId));
        snapshot(textId);
        tap("button_guide");
    }

    /// What a finger would find if nobody was led.
    engine::DisplayObject* findBelowGuide(engine::Point point)
    {
        // Climbs from the guide to the root and, at each level, tries the siblings below, the
        // nearest first. With the guide's branch at index 3, children 2, 1 and 0 are asked in
        // turn, so neither the guide itself nor anything above it can be the answer. The guide has
        // to be on the stage.
        for (const engine::DisplayObject* above = eyes().find("NewGuideView"); above->parent();
             above = above->parent())
        {
            const engine::Container& layer = *above->parent();
            for (std::size_t index = *layer.indexOf(*above); index > 0; --index)
            {
                engine::DisplayObject& lower = layer.childAt(index - 1);
                // The point is given in the stage's coordinates, while each child tests in its
                // own.
                if (engine::DisplayObject* const found = lower.hitTest(lower.toLocal(point)))
                {
                    return found;
                }
            }
        }
        return nullptr;
    }

    void checkLight(std::string_view control)
    {
        // The light may reach over the edge, so it is cut to the stage before its middle is taken.
        // A light from -40 to 60 is cut to 0 to 60, and its middle moves from 10 to 30.
        const engine::Rect light = app()
                                       .stage()
                                       .findByName("guide_light")
                                       ->bounds(&app().stage())
                                       .intersection(app().stage().ownBounds());
        const engine::DisplayObject* lit =
            findBelowGuide({light.x + light.width / 2, light.y + light.height / 2});
        // The touch may find a label or picture inside the control, so its parents are searched
        // too. Reaching the root without the name leaves null, which means that the light lies
        // elsewhere.
        while (lit && lit->name() != control)
        {
            lit = lit->parent();
        }
        EXPECT_TRUE(lit) << "the light misses " << control;
        if (lit && control.starts_with("button_"))
        {
            // Dividing by the scale gives the width at rest: a button of 100 that has grown to 1.1
            // measures 110, and counts as 100 again. Lots, tabs and other names without "button_"
            // aren't held to the frame.
            const float width = lit->width() / lit->scaleX(); // It may be beating.
            EXPECT_GE(app().stage().findByName("button_guide")->width(), width)
                << "the frame cuts through " << control;
        }
    }

    void followLight(std::string_view control)
    {
        waitFor("button_guide");
        wait(0.4); // The screen may still slide in.
        snapshot(control);
        // Checked before the tap, which moves the guide on. The tap goes to the guide's button and
        // not to the control, so it alone wouldn't show a light in the wrong place.
        checkLight(control);
        tap("button_guide");
    }

    void hearWelcome()
    {
        for (const char* const words : {"0120001", "0120002", "0120003", "0120004"})
        {
            listen(words);
        }
    }

    // Ends with the order to build and doesn't wait for what comes of it, so callers can follow it
    // with the next sign, a refusal or silence.
    void buildCottage()
    {
        hearWelcome();
        followLight("lot_1");
        followLight("construct_15");
        followLight("button_upgrade");
    }

    /// The server does what the light leads to, but its answer is lost with the connection.
    void followLightAndLoseTheAnswer()
    {
        waitFor("button_guide");
        wait(0.4);
        // The answer is held back for a minute, the order gets a second to arrive, and then the
        // connection goes. The delay is lifted before the drop, so that it doesn't slow down the
        // next connection.
        server.game.trouble.delayMilliseconds = 60'000;
        tap("button_guide");
        wait(1);
        server.game.trouble = {};
        server.game.drop();
    }

    // The guide's gift is due after the last sign here, so a test that wants to disturb the gift
    // must do so before the call.
    void collectQuickTask()
    {
        followLight("button_quest_info");
        waitFor("QuickTaskView");
        wait(0.5);
        snapshot("quick task");
        tap("button_quick_task");
        tap("button_award_ok");
        listen("0120018");
    }

    /// Is sent away by the server, and comes back.
    void signInAgain()
    {
        // Tests also use this after operate, to make the app start from what has been changed on
        // the server.
        server.world.push(lord(), Message::reply(ProtocolCode::Title));
        tap("button_msg_ok");
        tap("sign_play_now");
        waitFor("TownView");
    }
};

} // namespace

TEST_F(GuideTour, leadsToAGrowingTown)
{
    enterTown();
    buildCottage();
    listen("0120005");
    listen("0120006");
    followLight("button_quests");
    followLight("quest_1");
    followLight("button_quest_action");
    tap("button_award_ok");
    followLight("button_home");
    followLight("button_map");

    followLight("lot_51");
    followLight("construct_2");
    followLight("button_upgrade");
    followLight("back_to_town");
    followLight("building_7");
    followLight("button_upgrade");
    // These four signs pass without a tap: each is only awaited, checked and left to give way to
    // the next.
    for (const auto& [tab, words] : {std::pair("queue_0101008", "0120034"),
                                     {"queue_0101009", "0120035"},
                                     {"queue_0101010", "0120036"},
                                     {"queue_0101011", "0120037"}})
    {
        waitForText(uiText(words));
        wait(0.5);
        snapshot(tab);
        checkLight(tab);
    }
    listen("0120012");
    collectQuickTask();

    waitFor("AwardView");
    wait(2);
    snapshot("gift");
    tap("button_award_ok");
    waitFor("NewGuideTips");
    picture("farewell");
    tap("button_thanks");
    waitUntilGone("NewGuideTips");
    EXPECT_FALSE(isSeen("NewGuideView"));
    ASSERT_EQ(lord().heroes.size(), 3U);
    EXPECT_EQ(lord().heroes.back().picture, 200) << "the hero on the picture";
    // Six steps marked as done are the whole guide: goesOnAtItsChapter sets the same number to see
    // it stay away.
    EXPECT_EQ(std::ranges::count(practice::guideStepsOf(lord()), 1), 6);
}

TEST_F(GuideTour, goesOnAtItsChapter)
{
    struct Case
    {
        int done;
        const char* words;
    };
    enterTown();
    // Pairs the number of finished chapters with the first words expected after signing in. With 2
    // done, 0120030 has to appear, and the snapshot is called chapter 3.
    for (const Case& c : {Case{0, "0120001"}, Case{1, "0120005"}, Case{2, "0120030"}, Case{3, "0120011"},
                          Case{4, "0120037"}, Case{5, "0120029"}})
    {
        SCOPED_TRACE(c.done);
        operate("guide", {{"done", std::to_string(c.done)}});
        signInAgain();
        waitForText(uiText(c.words));
        snapshot("chapter " + std::to_string(c.done + 1));
    }
    operate("guide", {{"done", "6"}});
    signInAgain();
    // Nothing can be waited for when nothing should come, so the guide gets five seconds in which
    // it might still appear.
    wait(5);
    EXPECT_FALSE(isSeen("NewGuideView"));
}

TEST_F(GuideTour, aRefusalSetsThePlayerFree)
{
    enterTown();
    refuse(ProtocolCode::RequestBuilding, practice::Refusal::queueFull);
    buildCottage();
    waitFor("button_msg_ok");
    picture("refused");
    tap("button_msg_ok");
    // A building that opens at a plain tap shows that the guide no longer holds the player.
    tap("building_7");
    waitFor("InformationBoxView");
    // The refused order has finished no chapter, so the guide starts again from its first words.
    server.game.trouble = {};
    signInAgain();
    waitForText(uiText("0120001"));
}

TEST_F(GuideTour, aLostOrderIsGivenAgain)
{
    enterTown();
    server.game.trouble.silences.insert(ProtocolCode::RequestBuilding);
    buildCottage();
    expectTrouble(true);
    // Gives the app time to stop waiting for the answer; by then the guide has to be gone.
    wait(25);
    EXPECT_FALSE(isSeen("NewGuideView"));
    // Lifted before the drop, or the order given again would get no answer either.
    server.game.trouble = {};
    server.game.drop();
    tap("button_msg_ok"); // The order may have been carried out.
    waitForText(uiText("0120001"));
    expectTrouble(false);
    // The same lot is used again, so the unanswered order must not have built anything there.
    buildCottage();
    waitForText(uiText("0120005"));
}

TEST_F(GuideTour, whatIsDoneAlreadyIsPassedOver)
{
    enterTown();
    hearWelcome();
    followLight("lot_1");
    followLight("construct_15");
    followLightAndLoseTheAnswer();
    tap("button_msg_ok"); // The player is told so.
    // The order was carried out, so the guide goes on to the next words and doesn't ask for the
    // Cottage again.
    listen("0120005");
    listen("0120006");
    followLight("button_quests");
    followLight("quest_1");
    followLightAndLoseTheAnswer();
    waitForText(uiText("0120030"));
    // The way back over button_home, which leadsToAGrowingTown takes, is left out here.
    followLight("button_map");
    followLight("lot_51");
    followLight("construct_2");
    followLightAndLoseTheAnswer();
    tap("button_msg_ok");
    followLight("building_7"); // As soon as the Farm is finished.
    followLight("button_upgrade");
    waitForText(uiText("0120034"));
}

TEST_F(GuideTour, aLostGiftIsAskedForAgain)
{
    enterTown();
    operate("guide", {{"done", "5"}});
    signInAgain();
    server.game.trouble.silences.insert(ProtocolCode::NewGuidePrize);
    collectQuickTask();
    expectTrouble(true);
    // Time for the request to go out unanswered. After the drop no button is tapped, so the app
    // has to ask again by itself.
    wait(2);
    server.game.trouble = {};
    server.game.drop();
    waitFor("AwardView");
    expectTrouble(false);
}

TEST_F(GuideTour, buildsOnAFreeLot)
{
    enterTown();
    operate("build", {{"id", "13"}, {"level", "1"}}); // On the lot that the guide has in mind.
    signInAgain();
    hearWelcome();
    // The test doesn't know which lot the guide will choose, so it follows without checkLight. The
    // counter hides the method of the same name, hence Tour::tap below.
    for (int tap = 0; tap < 3; ++tap) // The lot, the Cottage, and its building.
    {
        waitFor("button_guide");
        wait(0.4);
        snapshot("tap " + std::to_string(tap));
        Tour::tap("button_guide");
    }
    waitForText(uiText("0120005"));
    const auto& buildings = lord().cities.front().buildings;
    EXPECT_EQ(std::ranges::count(buildings, 15, &practice::Building::id), 1);
}

TEST_F(GuideTour, screensHaveLessonsOfTheirOwn)
{
    isLed = false;
    enterTown();
    // With all six chapters done, the signs that follow belong to the screens alone.
    operate("guide", {{"done", "6"}});
    for (const char* const building : {"20", "13", "12"}) // The Embassy stands at the screen's edge.
    {
        operate("build", {{"id", building}, {"level", "1"}});
    }

    visit("heroes",
          [&]
          {
              tap("button_hero");
              listen("0120032");
              followLight("training_1");
              followLight("button_train");
              followLight("tab_equipment");
              // The name comes from the server's record, so the light must be on the first piece
              // that the lord owns.
              followLight("piece_" + std::to_string(lord().equipment.front().id));
              followLight("button_wear");
              listen("0120027");
              EXPECT_EQ(lord().equipment.front().heroId, lord().heroes.front().id);
          });
    visit("inn",
          [&]
          {
              tap("building_20");
              tap("tab_heroes");
              listen("0120038");
              followLight("button_refresh");
              tap("button_msg_ok"); // "Refresh hero success"
          });
    visit("smith",
          [&]
          {
              tap("building_12");
              tap("tab_workshop");
              listen("0120040");
              followLight("button_enhance");
              wait(1);
              EXPECT_FALSE(isSeen("NewGuideView"));
          });
}
