/*
 * Drives the hero screen with buttons while the hero list is replaced underneath it. SetUp brings
 * six heroes, opens the screen and turns to the sixth. Each later call of bringHeroes() stands for
 * news from the server, and the orders sent by the training button show which hero and which
 * training the screen still holds.
 */
#include "module/hero/HeroInfo.h"

#include "conf/LogicEventType.h"
#include "module/ScreenFixture.h"
#include "module/hero/HeroLogic.h"
#include "net/ServerEventType.h"

namespace
{

/// Odo and five others, of whom the last is on show.
class HeroInfoTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        bringHeroes(0);
        stage->addChild<HeroInfo>(150.F);
        press("button_next");
        press("hero_6");
    }

    /// The first one may be in training.
    static void bringHeroes(int trainingOfFirst)
    {
        // The list is filled with new objects each time, so the screen can keep its hero only by
        // id, not by pointer.
        std::vector<HeroPtr>& heroes = HeroLogic::ins().allHero;
        heroes.clear();
        for (int id = 1; id <= 6; ++id)
        {
            heroes.push_back(
                std::make_shared<const HeroBaseInfo>(Record::defaults("HeroBaseInfo")
                                                         .set("heroid", id)
                                                         .set("trainmode", id == 1 ? trainingOfFirst : 0)));
        }
        Notifier::ins().sendEvent(LogicEventType::HERO_INFO_REFRESH);
    }
};

} // namespace

TEST_F(HeroInfoTest, newsOfOthersLeaveTheHeroAndTheirTraining)
{
    tap("training_3");
    // The news concerns hero 1 alone. The screen must stay with hero 6 and keep the training 3
    // that was chosen but not yet ordered.
    bringHeroes(1);
    press("button_train");
    const Message order = server.request();
    EXPECT_EQ(order.getInt("heroid"), 6);
    EXPECT_EQ(order.getInt("trainmode"), 3);

    // The confirmation comes before the new list, and it makes that list lead back to hero 1.
    Notifier::ins().sendEvent(ServerEventType::HERO_TRAINNING, Message::reply(ProtocolCode::startTrain));
    bringHeroes(0);
    press("button_train");
    EXPECT_EQ(server.request().getInt("heroid"), 1) << "an order leads back to the first";
}

TEST_F(HeroInfoTest, whoeverDeclinesAFasterTrainingIsAskedAgain)
{
    bringHeroes(1);
    press("button_previous");
    press("hero_1");
    tap("training_2");
    tap("button_choose_cancel");
    // Gives the declined dialog time to go, so that the button found at the end belongs to a new
    // one.
    engine::FrameClock::ins().advance(1);
    bringHeroes(1);
    tap("training_2");
    EXPECT_NE(stage->findByName("button_choose_ok"), nullptr);
}
