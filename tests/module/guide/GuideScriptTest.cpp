/*
 * Runs guide scripts on a stage and records what they do in one string. Each row made by lit()
 * appends its name when it is left, and the callback given to run() appends " end", so a single
 * comparison shows which rows ran, in what order and whether the script finished. Time moves only
 * through pass(), which lets a test stop between a row's conditions. The last test leaves the
 * stage aside and checks the step list that the server keeps.
 */
#include "module/guide/GuideScript.h"

#include "StageTest.h"
#include "conf/PlugEventType.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/PlayerInfoLogic.h"

namespace
{

constexpr Rect light{100, 100, 50, 50};
constexpr Point beside{400, 400};

class GuideScriptTest : public StageTest
{
protected:
    void run(std::vector<GuideRow> rows)
    {
        script.run(std::move(rows), [this] { taps += " end"; });
    }

    /// A row that the player leaves by a tap on the light.
    GuideRow lit(const std::string& name)
    {
        return {.sign = {.light = light}, .callFunction = [this, name] { taps += " " + name; }};
    }

    // The tap lands at x = 85, 15 to the left of the light's edge at 100, so it also checks that
    // the light has a margin.
    void tapLight() { tap(Point{light.x - 15, light.y}); } // Close enough.

    bool isLed() const { return stage->findByName("button_guide") != nullptr; }

    GuideScript script;
    std::string taps;
};

} // namespace

TEST_F(GuideScriptTest, onlyTheLightLeadsOn)
{
    GuideRow known = lit("known");
    // A row that is already done is skipped without running its function, so "known" must not turn
    // up in the string.
    known.isDone = [] { return true; };
    GuideRow comment = lit("comment");
    // Such a row needs no tap of its own: it runs along with the tap that leaves the row before
    // it, hence " first comment" after one tap.
    comment.goesOn = true;
    run({lit("first"), known, comment, lit("last")});
    tap(beside);
    EXPECT_EQ(taps, "");
    tapLight();
    EXPECT_EQ(taps, " first comment");
    tapLight();
    EXPECT_EQ(taps, " first comment last end");
    EXPECT_FALSE(isLed());
}

TEST_F(GuideScriptTest, waitsForWhatComes)
{
    bool isReady = false;
    GuideRow late = lit("late");
    late.isReady = [&] { return isReady; };
    // Both conditions must hold. The row is ready first and the event comes later, so a tap in
    // between must do nothing.
    late.event = "falcon_landed";
    run({late});
    isReady = true;
    pass(1);
    tapLight();
    EXPECT_EQ(taps, "") << "it has not landed yet";
    Notifier::ins().sendEvent("falcon_landed");
    pass(1);
    tapLight();
    EXPECT_EQ(taps, " late end");
}

TEST_F(GuideScriptTest, givesTheGameBackWhenNothingComes)
{
    GuideRow never = lit("never");
    never.isReady = [] { return false; };
    run({never});
    // An open message box stops the count, so these 60 seconds do not use up the script's
    // patience. After it closes, 19 seconds are still too few and 24 are enough.
    MsgBox::ins().showMsg("Read this at your leisure.");
    pass(60);
    EXPECT_TRUE(isLed());
    MsgBox::ins().close(Animation::none);
    pass(19);
    EXPECT_TRUE(isLed());
    pass(5);
    EXPECT_FALSE(isLed());
    EXPECT_TRUE(script.isWaiting()) << "a new connection may bring it";
}

TEST_F(GuideScriptTest, dialogsStayAboveIt)
{
    GuideRow soon = lit("soon");
    // The row falls due while the box is open. It must neither cover the box nor take the tap, and
    // it appears only once the box is gone.
    soon.after = 1;
    run({soon});
    MsgBox::ins().showMsg("Are you sure?");
    pass(2);
    tapLight();
    EXPECT_EQ(taps, "");
    MsgBox::ins().close(Animation::none);
    pass(1);
    tapLight();
    EXPECT_EQ(taps, " soon end");
}

TEST_F(GuideScriptTest, endsWhenThePlayerLeavesTheGame)
{
    GuideRow soon = lit("soon");
    soon.after = 1;
    run({soon});
    // Leaving ends the script for good, unlike a row that never came, after which isWaiting()
    // stays true.
    Notifier::ins().sendEvent(PlugEventType::EXIT_GAME);
    pass(2);
    EXPECT_FALSE(isLed());
    EXPECT_FALSE(script.isWaiting());
}

TEST(GuideSteps, whatTheServerDoesNotKnowIsDone)
{
    PlayerInfoLogic& player = PlayerInfoLogic::ins();
    // Steps count from 1, so step 1 is done and step 2 is open. Step 12 lies beyond the list and
    // counts as done. Finishing it must not lengthen the list, since the zeros filled in for steps
    // 3 to 11 would open them.
    player.arrNewGuidSteps = {1, 0};
    EXPECT_FALSE(player.isGuideStepOpen(1));
    EXPECT_TRUE(player.isGuideStepOpen(2));
    EXPECT_FALSE(player.isGuideStepOpen(12));
    player.finishGuideStep(12);
    player.finishGuideStep(2);
    EXPECT_EQ(player.arrNewGuidSteps, (std::vector{1, 1})) << "no others may have become open";
}
