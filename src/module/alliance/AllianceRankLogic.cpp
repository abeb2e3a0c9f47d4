#include "module/alliance/AllianceRankLogic.h"

#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

namespace
{

void request(int place)
{
    constexpr int allAlliances = 0;
    MessageSender::ins().GetAllianceList(allAlliances, place);
}

} // namespace

AllianceRankLogic::AllianceRankLogic() : pages(pagesName, request)
{
}

void AllianceRankLogic::listen()
{
    addListener(ServerEventType::GETALLIANCELIST, this, &AllianceRankLogic::onPage);
}

void AllianceRankLogic::reqFirstPage()
{
    pages.turnTo(1);
}

void AllianceRankLogic::reqSamePage()
{
    pages.turnTo(pages.page);
}

void AllianceRankLogic::onPage(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(RANKINFO_BACE, pages.read(reply));
    }
}
