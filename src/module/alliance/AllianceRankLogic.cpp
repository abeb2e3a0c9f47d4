#include "module/alliance/AllianceRankLogic.h"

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
    pages.turnTo(1);
}

void AllianceRankLogic::reqSamePage()
{
    pages.turnTo(pages.page);
}

/// The server names a page by the rank that it begins with.
void AllianceRankLogic::request(int page)
{
    constexpr int allAlliances = 0;
    MessageSender::ins().GetAllianceList(allAlliances, (page - 1) * pageSize + 1);
}

void AllianceRankLogic::onPage(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    pages.page = reply.getInt("pagenum") + 1; // The server counts from 0.
    pages.lastPage = std::max(1, (reply.getInt("total") + pageSize - 1) / pageSize);
    sendEvent(RANKINFO_BACE, AlliancePage{pages.page, pages.lastPage, reply.getList("items")});
}
