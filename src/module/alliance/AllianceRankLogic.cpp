#include "module/alliance/AllianceRankLogic.h"

#include "module/shopAndBackpack/TurnPageLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

namespace
{

constexpr int pageSize = 10;

} // namespace

void AllianceRankLogic::listen()
{
    addListener(ServerEventType::GETALLIANCELIST, this, &AllianceRankLogic::onPage);
    addListener(HOMEPAGE, this, &AllianceRankLogic::onFirst);
    addListener(PREVIOUSPAGE, this, &AllianceRankLogic::onPrevious);
    addListener(NEXTPAGE, this, &AllianceRankLogic::onNext);
    addListener(LASTPAGE, this, &AllianceRankLogic::onLast);
}

void AllianceRankLogic::reqFirstPage()
{
    turnTo(1);
}

void AllianceRankLogic::reqSamePage()
{
    turnTo(currPage);
}

/// The server names a page by the rank that it begins with.
void AllianceRankLogic::turnTo(int page)
{
    constexpr int allAlliances = 0;
    currPage = page;
    MessageSender::ins().GetAllianceList(allAlliances, (page - 1) * pageSize + 1);
}

void AllianceRankLogic::onPage(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    currPage = reply.getInt("pagenum") + 1; // The server counts from 0.
    topPage = std::max(1, (reply.getInt("total") + pageSize - 1) / pageSize);
    sendEvent(RANKINFO_BACE, AlliancePage{currPage, topPage, reply.getList("items")});
}

void AllianceRankLogic::onFirst()
{
    turnTo(1);
    shutStart();
}

void AllianceRankLogic::onLast()
{
    turnTo(topPage);
    shutEnd();
}

void AllianceRankLogic::onNext()
{
    if (currPage < topPage)
    {
        turnTo(currPage + 1);
        sendEvent(TurnPageLogic::RIGHTDO);
    }
    if (currPage >= topPage)
    {
        shutEnd();
    }
}

void AllianceRankLogic::onPrevious()
{
    if (currPage > 1)
    {
        turnTo(currPage - 1);
        sendEvent(TurnPageLogic::LEFTDO);
    }
    if (currPage <= 1)
    {
        shutStart();
    }
}

void AllianceRankLogic::shutStart()
{
    sendEvent(TurnPageLogic::LEFTHAND);
    sendEvent(TurnPageLogic::LEFTDO);
}

void AllianceRankLogic::shutEnd()
{
    sendEvent(TurnPageLogic::RIGHTHAND);
    sendEvent(TurnPageLogic::RIGHTDO);
}
