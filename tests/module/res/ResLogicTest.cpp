/*
 * Feeds server events to ResLogic and TownLogic and checks that game state changes when the server
 * agrees and stays as it was when it refuses. The link has to be logged in before the logics may
 * send requests. Purchases show in the cash of QCashLogic, the defending hero in the city that
 * TownLogic holds.
 */
#include "module/res/ResLogic.h"

#include "module/map/town/TownLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/player/QCashLogic.h"
#include "net/LinkFixture.h"
#include "net/ServerEventType.h"

namespace
{

class ResLogicTest : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        server.send(Message::reply(ProtocolCode::UserLogin)); // Nobody may ask for anything before.
        ResLogic::ins().listen();
        TownLogic::ins().listen();
        QCashLogic::ins().setQcash(50);
    }
};

} // namespace

TEST_F(ResLogicTest, aPurchaseFillsTheStoresAndARefusalDoesNot)
{
    Notifier::ins().sendEvent(ServerEventType::USER_BUY_RES_ITEM,
                              Message::refuse(ProtocolCode::BuyResource, 1001001));
    EXPECT_TRUE(isSilent());
    EXPECT_EQ(QCashLogic::ins().qcash(), 50);

    Message bought = Message::reply(ProtocolCode::BuyResource);
    bought.body.set("rcash", 45);
    // The new cash, 45, is taken from the reply, and the city is asked for again to learn its new
    // stores.
    Notifier::ins().sendEvent(ServerEventType::USER_BUY_RES_ITEM, bought);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetCurrentCityInfo);
    EXPECT_EQ(QCashLogic::ins().qcash(), 45);
}

TEST_F(ResLogicTest, onlyAnAcceptedHeroDefendsTheCity)
{
    constexpr int city = 5;
    PlayerInfoLogic::ins().playerInfo.currentCityID = city;
    Message reply = Message::reply(ProtocolCode::GetCurrentCityInfo);
    reply.body.set("cityinfo", Record::defaults("cityinfo").set("cityid", city));
    Notifier::ins().sendEvent(ServerEventType::CITY_INFO, reply);

    TownLogic::ins().reqDefenceHero(77);
    Notifier::ins().sendEvent(ServerEventType::SETDEFHERO,
                              Message::refuse(ProtocolCode::SetDEFHero, 1001001));
    EXPECT_EQ(TownLogic::ins().cityInfo()->citydefheroID, 0);
    // This reply names no hero, so 77 has to come from the request, which the refusal before must
    // not have wiped.
    Notifier::ins().sendEvent(ServerEventType::SETDEFHERO, Message::reply(ProtocolCode::SetDEFHero));
    EXPECT_EQ(TownLogic::ins().cityInfo()->citydefheroID, 77);
}
