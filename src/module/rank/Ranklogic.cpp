/*
 * Requests pages of the rankings and passes on those that arrive. openHand() stores each
 * successful reply in current before sending it out, and turnTo() takes the ranking and its order
 * from there, so a turn stays within the ranking that came last. A failed reply changes nothing
 * and is not announced.
 */
#include "module/rank/Ranklogic.h"

#include "conf/LogicEventType.h"
#include "module/rank/RankKind.h"
#include "net/ProtocolCode.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void Ranklogic::listen()
{
    for (const RankKind& kind : RankKind::all())
    {
        addListener("server_event_" + std::to_string(kind.code), this, &Ranklogic::openHand);
    }
}

void Ranklogic::openHand(const Message& reply)
{
    if (reply.isSuccess())
    {
        current = pages.read(reply);
        sendEvent(LogicEventType::RANKINFO_BACE, current);
    }
}

void Ranklogic::reqPage(int code, int order, int place)
{
    constexpr int byPlace = 101;
    const RankKind* const kind = RankKind::find(code);
    if (code == ProtocolCode::GetAllianceList)
    {
        constexpr int allAlliances = 0;
        MessageSender::ins().GetAllianceList(allAlliances, place);
    }
    else if (kind)
    {
        // Rankings of lords are requested with 101 whatever order the caller gave. A code that
        // RankKind doesn't know sends nothing.
        MessageSender::ins().GetUserRank(code, kind->isAboutLords ? byPlace : order, place, "");
    }
}

/// Before the first page has come, and in a ranking without anybody, there is nowhere to turn to.
void Ranklogic::turnTo(int place) const
{
    if (!current.currArrByArr.empty())
    {
        reqPage(current.type, current.rankType, place);
    }
}
