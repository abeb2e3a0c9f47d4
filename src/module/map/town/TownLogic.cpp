#include "module/map/town/TownLogic.h"

#include "conf/LogicEventType.h"
#include "core/logic/LocalLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void TownLogic::listen()
{
    addListener(ServerEventType::CITY_INFO, this, &TownLogic::onCityInfo);
}

void TownLogic::reqCityInfo()
{
    MessageSender::ins().GetMineCity(0);
}

void TownLogic::onCityInfo(const Message& reply)
{
    if (reply.isSuccess())
    {
        LocalLogic::ins().setServerTime(static_cast<std::uint32_t>(reply.getNumber("svrtime")));
        cityInfo = CityInfo(reply.getRecord("cityinfo"));
        sendEvent(LogicEventType::CITY_INFO);
    }
}
