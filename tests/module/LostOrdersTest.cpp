/*
 * Opens dialogs that give an order, cuts the connection before the answer comes, lets the game log
 * in again and looks whether the button of the order is still in sight. The cases run one after
 * another on the same stage. Each goes through loseAnswerTo twice: first with a plain question,
 * which must leave the button where it is, then with the order itself, which must take the button
 * away, as the player can't know whether the order was carried out.
 */
#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/ScreenFixture.h"
#include "module/force/ForceTroopView.h"
#include "module/force/StrongholdInfo.h"
#include "module/furnace/FurnaceTroopView.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/map/field/mission/MissionView.h"
#include "module/market/buyAndSell/AutoTpList.h"
#include "module/market/buyAndSell/AutoTpView.h"
#include "module/msgBox/RandomCityBoxView.h"
#include "net/ServerEventType.h"

namespace
{

/// Dialogs and forms that give an order, and a connection that takes the answer with it.
class LostOrdersTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        addListener(ServerEventType::SIGN_IN, this, &LostOrdersTest::onLogin);
    }

    void onLogin() { isLoggedIn = true; }

    /// The server has done what it was asked for, or never heard of it.
    void loseAnswerTo(int code)
    {
        ask(code);
        int asked = server.request().head.id;
        // An id of 0 ends the loop as well, so a question that was not sent fails the expectation
        // below instead of keeping the test here.
        while (asked != 0 && asked != code) // Some dialogs have asked for the city first.
        {
            asked = server.request().head.id;
        }
        EXPECT_EQ(asked, code);
        loseConnection();
        server.request(); // The game has itself logged in.
        // Cleared before the answer goes out: an earlier login may have left it true, and
        // turnUntil would then return at once.
        isLoggedIn = false;
        server.send(Message::reply(ProtocolCode::UserLogin));
        EXPECT_TRUE(turnUntil([this] { return isLoggedIn; }));
        // The login must not make the game repeat the lost order by itself.
        EXPECT_TRUE(isSilent());
        engine::FrameClock::ins().advance(1);
    }

    // A widget is out of sight when it is not on the stage or when its left edge has reached
    // stageW, as after a slide to the right. Visibility flags are not looked at.
    bool isInSight(const std::string& name) const
    {
        const DisplayObject* const widget = stage->findByName(name);
        return widget && widget->bounds(stage.get()).x < static_cast<float>(View::stageW);
    }

    bool isLoggedIn = false;
    FolderPictures folder{FolderPictures(), &pictures};
};

} // namespace

TEST_F(LostOrdersTest, nobodyGivesAnOrderTwiceUnawares)
{
    struct Case
    {
        int order;
        std::function<void()> open;
        std::string button;
    };
    const auto openMarch = [this]
    {
        // The type is set before the view is made, and the event follows open() because the view
        // has to be there to hear it.
        MissionLogic::ins().currentType = MissionLogic::MISSION_MAP_FIELD_ATTACK;
        open<MissionView>(folder);
        Notifier::ins().sendEvent(PlugEventType::MAP_FIELD_MISSION_NEXT);
        engine::FrameClock::ins().advance(1);
    };
    const auto openTransport = [this]
    {
        stage->addChild<AutoTpView>();
        tap(std::string(AutoTpList::newButton));
        engine::FrameClock::ins().advance(1);
    };
    const auto openCard = [this] { open<StrongholdInfo>(Message::reply(ProtocolCode::ForceLevelInfo)); };
    for (const Case& c :
         {Case{ProtocolCode::ForceResetTimes, openCard, "button_attack"},
          Case{ProtocolCode::ForceAttack, openCard, "button_attack"},
          Case{ProtocolCode::ForceAttack, [this] { open<ForceTroopView>(5); }, "button_start"},
          Case{ProtocolCode::FurnaceAttack, [this] { open<FurnaceTroopView>(); }, "button_start"},
          Case{ProtocolCode::CreatArmy, openMarch, "button_march"},
          Case{ProtocolCode::AttackStrongHold, openMarch, "button_march"},
          Case{ProtocolCode::CreateAutoTraffic, openTransport, "button_create_transport"},
          Case{ProtocolCode::UseMoveCityItem, [this] { open<RandomCityBoxView>(); }, "button_ok"}})
    {
        // Some buttons stand in two cases, so the trace needs the code as well.
        SCOPED_TRACE(c.button + " " + std::to_string(c.order));
        c.open();
        // The counter-check: without it, a dialog that closes at any loss of connection would pass
        // too.
        loseAnswerTo(ProtocolCode::GetUserItems);
        EXPECT_TRUE(isInSight(c.button)) << "nothing was ordered here";
        loseAnswerTo(c.order);
        EXPECT_FALSE(isInSight(c.button));
    }
}
