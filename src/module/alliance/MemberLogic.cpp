#include "module/alliance/MemberLogic.h"

#include "module/alliance/AllianceLogic.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void MemberLogic::getMemberList(int allianceId)
{
    MessageSender::ins().GetAllianceMembers(allianceId);
}

std::optional<std::vector<AllianceMember>> MemberLogic::ownMembers(const Message& reply)
{
    if (!reply.isSuccess() || !AllianceLogic::isOwn(reply.getInt("id")))
    {
        return std::nullopt;
    }
    const std::vector<std::string>& texts = reply.getTexts("usernames");
    return std::vector<AllianceMember>(texts.begin(), texts.end());
}
