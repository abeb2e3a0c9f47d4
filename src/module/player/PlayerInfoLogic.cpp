#include "module/player/PlayerInfoLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <array>
#include <utility>

namespace
{

/// The player's record and what is asked for when it has come. Ordinary play may not need it for hours.
constexpr std::array comesWithRecord{
    ProtocolCode::GetUserInfo,       ProtocolCode::GetCurrentCityInfo, ProtocolCode::GetAllTaskList,
    ProtocolCode::GetNewGuidSteps,   ProtocolCode::GetUserItems,       ProtocolCode::GetUserWeapons,
    ProtocolCode::GetMaterial,       ProtocolCode::GetHeroInfo,        ProtocolCode::ACTIVITY_STATE,
    ProtocolCode::GetPlayerPayQcash, ProtocolCode::GetJunLin,
};

} // namespace

PlayerInfoLogic::PlayerInfoLogic()
{
    MessageSender::ins().setPlayer(&playerInfo);
}

PlayerInfoLogic::~PlayerInfoLogic()
{
    MessageSender::ins().setPlayer(nullptr);
}

void PlayerInfoLogic::listen()
{
    addListener(ServerEventType::PLAYER_INFO, this, &PlayerInfoLogic::onPlayerInfo);
    addListener(ServerEventType::PLAYER_DETAIL_INFO, this, &PlayerInfoLogic::onPlayerDetailInfo);
    addListener(ServerEventType::CHANGE_CITY_NAME, this, &PlayerInfoLogic::onRename);
    addListener(ServerEventType::GET_NEWGUID_STEPS, this, &PlayerInfoLogic::onGuideSteps);
    addListener(ServerEventType::PLAYER_LEVEL_UP, this, &PlayerInfoLogic::onLevelUp);
    addListener(ServerEventType::OPENCHEST, this, &PlayerInfoLogic::onChestOpened);
    addListener(ServerEventType::GETPLAYERPAYQCASH, this, &PlayerInfoLogic::onPaid);
    addListener(ServerEventType::GET_JUN_LIN, this, &PlayerInfoLogic::onTokens);
    addListener(LogicEventType::CONNECTED, this, &PlayerInfoLogic::onLogin);
    addListener(LogicEventType::CITY_INFO, this, &PlayerInfoLogic::reqPlayerDetailInfo);
    addListener(PlugEventType::EXIT_GAME, this, &PlayerInfoLogic::onExitGame);
    addListener(LayerType::SUB, this, &PlayerInfoLogic::askForMissed);
    for (const int code : comesWithRecord)
    {
        addListener(refusalOf(code), this, &PlayerInfoLogic::onRefused);
    }
}

void PlayerInfoLogic::forget()
{
    playerInfo = {};
    arrNewGuidSteps.clear();
    payNum = 0;
    token = 0;
}

void PlayerInfoLogic::reqPlayerInfo()
{
    MessageSender::ins().GetMineInfo();
}

void PlayerInfoLogic::reqPlayerDetailInfo()
{
    MessageSender::ins().getTaskList(ProtocolCode::GetUserDetailsInfo);
}

void PlayerInfoLogic::switchCity(int cityId)
{
    playerInfo.setCurrentCity(cityId);
    reqPlayerInfo();
}

void PlayerInfoLogic::reqGetNewGuidSteps()
{
    MessageSender::ins().getNewGuidSteps();
}

void PlayerInfoLogic::reqSetNewGuidSteps(int iStep)
{
    MessageSender::ins().setNewGuidSteps(iStep);
}

bool PlayerInfoLogic::isGuideStepOpen(int iStep) const
{
    const auto index = static_cast<std::size_t>(iStep - 1);
    return index < arrNewGuidSteps.size() && arrNewGuidSteps[index] == 0;
}

void PlayerInfoLogic::finishGuideStep(int iStep)
{
    if (isGuideStepOpen(iStep))
    {
        arrNewGuidSteps[iStep - 1] = 1;
        reqSetNewGuidSteps(iStep);
    }
}

void PlayerInfoLogic::reqPlayerRename(int cid, const std::string& str)
{
    MessageSender::ins().GetChCityName(cid, str);
}

void PlayerInfoLogic::reqVip()
{
    MessageSender::ins().GetPlayerPayQcash();
}

void PlayerInfoLogic::welcome(std::uint32_t id, const std::string& key)
{
    if (playerInfo.id != id)
    {
        sendEvent(LogicEventType::ANOTHER_PLAYER);
    }
    playerInfo.id = id;
    playerInfo.key = key;
}

void PlayerInfoLogic::onPlayerInfo(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const Record& record = reply.getRecord("playerinfo");
    playerInfo.update(record);
    if (playerInfo.currentCityID == 0) // Otherwise the city stays that the player has chosen.
    {
        playerInfo.setCurrentCity(record.getInt("maincityid"));
    }

    // Every feature hears this and asks for its own data. The server is used to this order.
    sendEvent(LogicEventType::PLAYER_INFO);
    reqGetNewGuidSteps();
    if (std::exchange(areBelongingsDue, false))
    {
        sendEvent(LogicEventType::PLAYER_BELONGINGS);
    }
    reqVip();
    MessageSender::ins().GetJunLin();
}

/// The news that a lost connection has swallowed may be of orders that were carried out.
void PlayerInfoLogic::onLogin()
{
    areBelongingsDue = true;
    nextTry.reset();
}

void PlayerInfoLogic::onRefused()
{
    if (playerInfo.currentCityID != 0) // Otherwise the refusal has led back to the sign-in screen.
    {
        areBelongingsDue = true;
        nextTry.start();
    }
}

/// After a while, and when a screen opens: it may show what was refused.
void PlayerInfoLogic::askForMissed()
{
    if (areBelongingsDue)
    {
        reqPlayerInfo();
    }
}

void PlayerInfoLogic::onExitGame()
{
    areBelongingsDue = false;
    playerInfo.currentCityID = 0; // Whoever comes back begins in the main city.
    arrNewGuidSteps.clear();      // They may have gone on elsewhere.
}

void PlayerInfoLogic::onPlayerDetailInfo(const Message& reply)
{
    if (reply.isSuccess())
    {
        playerInfo.setDetails(reply.getRecord("playerinfo"));
        sendEvent(LogicEventType::PLAYER_DETAIL_INFO);
    }
}

void PlayerInfoLogic::onRename(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    playerInfo.setCities(reply.getList("citys"));
    sendEvent(LogicEventType::PLAYER_REFRESH_CITY_INFO, playerInfo.cityArr);
}

void PlayerInfoLogic::onGuideSteps(const Message& reply)
{
    if (reply.isSuccess())
    {
        arrNewGuidSteps = reply.getInts("arrSteps");
        sendEvent(LogicEventType::PLAYER_GET_NEW_STEPS);
    }
}

void PlayerInfoLogic::onLevelUp(const Message& push)
{
    playerInfo.setLevel(push.getInt("userlevel"));
    sendEvent(LogicEventType::PLAYER_LEVEL_UP, push);
}

void PlayerInfoLogic::onChestOpened(const Message& reply)
{
    if (!reply.isRefused())
    {
        reqPlayerInfo();
    }
}

void PlayerInfoLogic::onPaid(const Message& reply)
{
    if (reply.isSuccess())
    {
        payNum = reply.getInt("cent");
        sendEvent(PlugEventType::PAYNUMCHANGE);
    }
}

void PlayerInfoLogic::onTokens(const Message& reply)
{
    if (reply.isSuccess())
    {
        token = reply.getInt("tokenNum");
        sendEvent(LogicEventType::PLAYER_TOKEN);
    }
}
