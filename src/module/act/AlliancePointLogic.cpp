/*
 * Fetches the two rankings of the event one after the other. A plug event starts the request for
 * the alliances; their successful reply is stored and triggers the request for the lords.
 * ACT_ALLIANCEPOINT_INFO goes out only after the second reply has been stored too.
 */
#include "module/act/AlliancePointLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

PointRanking::PointRanking(const Message& reply)
    : yesterdayRank(reply.getList("branks")), rank(reply.getList("aranks")),
      onePrize(reply.getList("prizeItemOne")), twoPrize(reply.getList("prizeItemTwo")),
      threePrize(reply.getList("prizeItemThree")), aName(reply.getText("aName")),
      aPoint(reply.getInt("aPoint")), aRank(reply.getInt("aRank"))
{
}

void AlliancePointLogic::listen()
{
    addListener(PlugEventType::OPER_ALLIANCEPOINT, this, &AlliancePointLogic::getAllianceInfo);
    addListener(ServerEventType::ALLIANCEPOINTS, this, &AlliancePointLogic::getIndividualInfo);
    addListener(ServerEventType::INDIVIDUALPOINTS, this, &AlliancePointLogic::updata);
}

void AlliancePointLogic::forget()
{
    allianceRankObj = {};
    individualRankObj = {};
}

void AlliancePointLogic::getAllianceInfo()
{
    MessageSender::ins().getAlliancePointRank();
}

void AlliancePointLogic::getIndividualInfo(const Message& reply)
{
    // A failed reply ends the chain here: the lords aren't asked for, no event is sent, and both
    // rankings stay as they were.
    if (reply.isSuccess())
    {
        allianceRankObj = PointRanking(reply);
        MessageSender::ins().getIndividualPointRank();
    }
}

void AlliancePointLogic::updata(const Message& reply)
{
    if (reply.isSuccess())
    {
        individualRankObj = PointRanking(reply);
        sendEvent(LogicEventType::ACT_ALLIANCEPOINT_INFO);
    }
}
