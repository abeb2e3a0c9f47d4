/*
 * Sends the orders of the mission wizard to the server and passes the answers on as events. Each
 * request walks stepList and lets every open step write its part into a fresh MissionData, so
 * nothing gathered is kept between requests. The mission type and the target are read from
 * currentType and currentData, which have to be set by then.
 */
#include "module/map/field/mission/MissionLogic.h"

#include "conf/LogicEventType.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/field/mission/BaseView.h"
#include "module/map/town/TownLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

namespace
{

constexpr int usualSpeed = 100;

} // namespace

void MissionLogic::listen()
{
    addListener(ServerEventType::WAR_CREATE_ARMY, this, &MissionLogic::ansMarch);
    addListener(ServerEventType::WAR_ATTACK, this, &MissionLogic::ansMarch);
    addListener(ServerEventType::WAR_CALCULATE, this, &MissionLogic::ansCalculate);
}

void MissionLogic::forget()
{
    currentData = {};
}

MissionData MissionLogic::getMissionData() const
{
    // Starts with a zero for each kind, so the list has its full length even if no step fills it.
    MissionData data{.troop = std::vector<int>(armyKinds)};
    for (const mission::BaseView* const step : stepList)
    {
        step->getResult(data);
    }
    return data;
}

void MissionLogic::reqMarch()
{
    const MissionData data = getMissionData();
    // The order says only whether a speed item is used, so an id of 120 becomes true;
    // reqCalculate() sends the id itself.
    MessageSender::ins().GetCreatArmy(currentData.id, currentType, data.troop,
                                      {data.res.begin(), data.res.end()}, usualSpeed, data.speedId != 0,
                                      data.newName, data.hero);
}

void MissionLogic::reqCalculate()
{
    const MissionData data = getMissionData();
    MessageSender::ins().GetMarchInfo(currentData.id, currentType, usualSpeed, data.troop, data.speedId,
                                      data.hero);
}

void MissionLogic::reqSendCoins(const std::string& name, int amount, const std::string& msg)
{
    constexpr int foundByName = 0;
    MessageSender::ins().getGoldMsg(foundByName, name, amount, msg);
}

void MissionLogic::reqAddBookmark(int gridId, const std::string& name)
{
    FieldLogic::ins().reqAddFavorite(gridId, name);
}

void MissionLogic::ansMarch(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(LogicEventType::FIELD_MARCH, reply);
        // The army is asked for again once a march is accepted; a failed reply causes neither the
        // event nor this request.
        TownLogic::ins().reqGetArmy();
    }
}

void MissionLogic::ansCalculate(const Message& reply)
{
    passOn(reply, LogicEventType::FIELD_CALCULATE);
}

std::string MissionLogic::armyName(int kind) const
{
    constexpr int firstText = 150050;
    constexpr int idLength = 7;
    // Kind 3 gives 150053, which is filled up to the seven characters of a text id: "0150053".
    return L(NumUtil::fill(firstText + kind, idLength));
}
