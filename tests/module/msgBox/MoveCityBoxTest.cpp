#include "StageTest.h"
#include "module/msgBox/MovieCityBoxView.h"
#include "module/msgBox/MsgTips.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

class MoveCityBoxTest : public StageTest
{
};

TEST_F(MoveCityBoxTest, onlyASuccessMovesTheCity)
{
    const auto box = engine::make<MovieCityBoxView>();
    box->show();
    const auto hear = [](std::string_view event, const Message& reply)
    {
        Notifier::ins().sendEvent(event, reply);
        return MsgTips::ins().isOnStage();
    };
    constexpr int unknownPlayer = 1001001; // The server has been started anew.
    EXPECT_FALSE(
        hear(ServerEventType::TESTMAPGRID, Message::refuse(ProtocolCode::TestMapGrid, unknownPlayer)));
    EXPECT_FALSE(
        hear(ServerEventType::CITYMOVIE, Message::refuse(ProtocolCode::UseMoveCityItem, unknownPlayer)));
    EXPECT_TRUE(box->isOnStage()) << "with its choices";
    EXPECT_TRUE(hear(ServerEventType::CITYMOVIE, Message::reply(ProtocolCode::UseMoveCityItem)));
    EXPECT_FALSE(box->isOnStage());
}
