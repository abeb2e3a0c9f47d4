#include "module/alliance/AllianceLogic.h"

#include "conf/PlugEventType.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void AllianceLogic::listen()
{
    addListener(ServerEventType::DELALLIANCE, this, &AllianceLogic::onDissolved);
}

void AllianceLogic::allianceInfo(std::uint32_t id, const std::string& name)
{
    const int alliance = static_cast<int>(id);
    MessageSender::ins().GetAllianceInfo(alliance, name);
    MessageSender::ins().GetAllianceSkills(alliance);
    MessageSender::ins().GetAllianceDesc(alliance);
}

void AllianceLogic::reqOwnInfo()
{
    const PlayerInfo& player = PlayerInfoLogic::ins().playerInfo;
    allianceInfo(player.familyID, player.familyName);
}

int AllianceLogic::ownId()
{
    return static_cast<int>(PlayerInfoLogic::ins().playerInfo.familyID);
}

int AllianceLogic::ownRole()
{
    return PlayerInfoLogic::ins().playerInfo.frank;
}

void AllianceLogic::reqMembership()
{
    PlayerInfoLogic::ins().reqPlayerInfo();
    PlayerInfoLogic::ins().reqPlayerDetailInfo();
}

void AllianceLogic::giveItem(int itemID)
{
    Record one("sendallianceitem");
    one.set("id", itemID).set("count", 1);
    MessageSender::ins().SendAllianceItem(ownId(), {one});
}

void AllianceLogic::onDissolved(const Message& reply)
{
    if (reply.isSuccess())
    {
        PlayerInfoLogic::ins().reqPlayerInfo();
        sendEvent(PlugEventType::OPEN_HOME);
    }
}
