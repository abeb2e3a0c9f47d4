/*
 * Checks the inn's list of heroes for hire: when the game asks for a new one, what a hire or a
 * refusal does to it, and how the pages show it. The clock is set by hand, so that a test can step
 * to the very second that matters. An offer is known by its place in the list, which therefore
 * keeps its length when somebody is hired.
 */
#include "conf/LogicEventType.h"
#include "core/logic/LocalLogic.h"
#include "module/ScreenFixture.h"
#include "module/building/lnn/LnnLogic.h"
#include "module/building/lnn/OfferItem.h"
#include "module/building/lnn/RecruitView.h"
#include "module/hero/HeroLogic.h"
#include "module/item/ItemLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"

using testing::SizeIs;

namespace
{

constexpr int city = 5;

Record offer(int kind, const std::string& name)
{
    return Record::defaults("innheroinfo").set("configid", kind).set("name", name);
}

/// Two Ottos and a Berta, until the clock shows 1100. It is 1000 now.
class InnTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        // Keeps time from running on by itself; the tests move serverTime instead.
        engine::MainLoop::ins().setSpeed(0);
        LocalLogic::ins().serverTime = 1000;
        PlayerInfoLogic::ins().playerInfo.currentCityID = city;
        // Has to come before the offers are sent, or nobody would take them in.
        inn.listen();
        Notifier::ins().sendEvent(ServerEventType::LNN_REFRESH, offers());
    }

    static Message offers(int item = 0)
    {
        Message reply = Message::reply(ProtocolCode::GetInnHeroList);
        reply.body.set("cityid", city).set("refreshtime", 1100).set("itemID", item);
        reply.body.set("herolist", std::vector{offer(204, "Otto"), offer(202, "Berta"), offer(204, "Otto")});
        return reply;
    }

    LnnLogic& inn = LnnLogic::ins();
};

} // namespace

// Two equal Ottos are on offer, and one hire empties just the first. His place stays with kind 0,
// so the third is still the third.
TEST_F(InnTest, whoeverIsHiredLeavesTheList)
{
    Message hired = Message::reply(ProtocolCode::RecruitInnHero);
    hired.body.set("configid", 204).set("name", std::string("Otto"));
    Notifier::ins().sendEvent(ServerEventType::LNN_RECRUIT_HERO, hired);
    ASSERT_THAT(inn.getHeroList(), SizeIs(3));
    EXPECT_EQ(inn.getHeroList()[0].configid, 0);
    EXPECT_EQ(inn.getHeroList()[2].configid, 204);
}

TEST_F(InnTest, theHeadCountsWhoeverHasJustArrived)
{
    stage->addChild<RecruitView>();
    EXPECT_EQ(textOf("text_heroes"), "0/8");
    // Adds three empty entries, which is enough because the head shows the number of heroes, not
    // the heroes.
    HeroLogic::ins().allHero.resize(3);
    Notifier::ins().sendEvent(LogicEventType::HERO_INFO_REFRESH);
    EXPECT_EQ(textOf("text_heroes"), "3/8");
}

TEST_F(InnTest, refusalsAndOtherCitiesChangeNothing)
{
    Notifier::ins().sendEvent(ServerEventType::LNN_REFRESH,
                              Message::refuse(ProtocolCode::GetInnHeroList, 1001001));
    EXPECT_THAT(inn.getHeroList(), SizeIs(3));
    EXPECT_EQ(inn.secondsLeft(), 100);

    // The offers belong to the city they were sent for; in another one the list is empty and no
    // time is left.
    PlayerInfoLogic::ins().playerInfo.currentCityID = city + 1;
    EXPECT_THAT(inn.getHeroList(), SizeIs(0)) << "their places count in the other city only";
    EXPECT_EQ(inn.secondsLeft(), 0);
}

// The list is due at 1100. An unanswered question is not repeated a second later, but it is after
// a minute, at 1160.
TEST_F(InnTest, anUnansweredQuestionIsRepeatedLater)
{
    inn.reqDueHeroes();
    EXPECT_TRUE(isSilent()) << "nobody new is due";
    LocalLogic::ins().serverTime = 1100;
    inn.reqDueHeroes();
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetInnHeroList);
    LocalLogic::ins().serverTime = 1101;
    inn.reqDueHeroes();
    EXPECT_TRUE(isSilent());
    LocalLogic::ins().serverTime = 1160;
    inn.reqDueHeroes();
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetInnHeroList);
}

// The answer names 1100 again, which has already come. Asking at once would go on without pause,
// so the next question waits until 1101.
TEST_F(InnTest, whileNobodyNewComesAQuestionASecondIsEnough)
{
    LocalLogic::ins().serverTime = 1100;
    Notifier::ins().sendEvent(ServerEventType::LNN_REFRESH, offers());
    inn.reqDueHeroes();
    EXPECT_TRUE(isSilent());
    LocalLogic::ins().serverTime = 1101;
    inn.reqDueHeroes();
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetInnHeroList);
}

// Opening the page asks for no offers, as the list is still good for 100 seconds. A new connection
// asks regardless of that.
TEST_F(InnTest, thePageAsksAgainWhenTheConnectionIsBack)
{
    stage->addChild<RecruitView>();
    EXPECT_EQ(server.request().head.id, ProtocolCode::SetNewGuidSteps);
    sendEvent(LogicEventType::CONNECTED);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetInnHeroList);
}

TEST_F(InnTest, nobodyOwnsLessThanNothing)
{
    constexpr int horn = 179;
    ItemLogic::ins().setItemCount(horn, 1);
    for (int time = 0; time < 2; ++time)
    {
        // The item named in the answer is the one used up. The first answer takes the only horn,
        // the second must leave 0 and not -1.
        Notifier::ins().sendEvent(ServerEventType::LNN_REFRESH, offers(horn));
        EXPECT_EQ(ItemLogic::ins().getUserItemCount(horn), 0);
    }
}

// The finger moves by 40 and is lifted inside the 500 by 140 picture, so the movement alone tells
// a scroll from a tap. A turned offer hides its summary, and the next tap turns it back.
TEST_F(StageTest, aScrollDoesNotTurnAnOffer)
{
    addPicture("sub_button_information_up", 500, 140);
    addPicture("comp_button_green_153_69_up", 153, 69);
    stage->addChild<OfferItem>(InnHero(offer(204, "Otto")), 0);
    const auto isTurned = [this] { return !find("summary").isVisible(); };
    touch(TouchPhase::began, {200, 70});
    touch(TouchPhase::moved, {200, 30});
    touch(TouchPhase::ended, {200, 30});
    EXPECT_FALSE(isTurned());
    tap(Point{200, 70});
    EXPECT_TRUE(isTurned());
    tap(Point{200, 70});
    EXPECT_FALSE(isTurned());
}
