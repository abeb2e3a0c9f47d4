#include "Assets.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/ScreenFixture.h"
#include "module/force/ForceTroopView.h"
#include "module/force/StrongholdInfo.h"
#include "module/furnace/FurnaceTroopView.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/map/field/mission/MissionView.h"
#include "module/msgBox/RandomCityBoxView.h"

namespace
{

/// Dialogs that give an order, and a connection that takes the answer with it.
class LostOrdersTest : public ScreenFixture
{
protected:
    /// The server has done what it was asked for, or never heard of it.
    void loseAnswerTo(int code)
    {
        const Record body = Record::defaults(*Schema::ins().request(code));
        ProcotolManager::ins().send({.head = {.id = code}, .body = body});
        int asked = server.request().head.id;
        while (asked != 0 && asked != code) // Some dialogs have asked for the city first.
        {
            asked = server.request().head.id;
        }
        EXPECT_EQ(asked, code);
        loseConnection();
        server.request(); // The game has itself logged in.
        Notifier::ins().sendEvent(LogicEventType::CONNECTED);
        server.send(Message::reply(ProtocolCode::UserLogin));
        EXPECT_TRUE(isSilent());
        engine::FrameClock::ins().advance(1);
    }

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
        MissionLogic::ins().currentType = MissionLogic::MISSION_MAP_FIELD_ATTACK;
        open<MissionView>(folder);
        Notifier::ins().sendEvent(PlugEventType::MAP_FIELD_MISSION_NEXT);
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
          Case{ProtocolCode::UseMoveCityItem, [this] { open<RandomCityBoxView>(); }, "button_ok"}})
    {
        SCOPED_TRACE(c.button + " " + std::to_string(c.order));
        c.open();
        loseAnswerTo(ProtocolCode::GetUserItems);
        EXPECT_NE(stage->findByName(c.button), nullptr) << "nothing was ordered here";
        loseAnswerTo(c.order);
        EXPECT_EQ(stage->findByName(c.button), nullptr);
    }
}
