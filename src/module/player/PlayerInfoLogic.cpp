#include "module/player/PlayerInfoLogic.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/hero/HeroLogic.h"
#include "module/item/ItemLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/material/MaterialLogic.h"
#include "module/quests/QuestsLogic.h"
#include "module/sign/SignPlug.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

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
        playerInfo = {};
        GameDefine::isSignOne = 0; // Their own belongings are asked for again.
        ItemLogic::ins().clear();
        MaterialLogic::ins().clear();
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
    takeMainCity(record.getInt("maincityid"));
    sendEvent(LogicEventType::PLAYER_INFO);

    TownLogic::ins().reqCityInfo();
    QuestsLogic::ins().reqGetAllTaskList();
    reqGetNewGuidSteps();
    if (GameDefine::isSignOne == 0)
    {
        askForBelongings();
        ++GameDefine::isSignOne;
    }
    reqVip();
    MessageSender::ins().GetJunLin();
}

void PlayerInfoLogic::takeMainCity(int mainCity)
{
    // A city that the player has chosen stays, until they come back from the sign-in screen.
    bool& isBack = SignPlug::ins().isSignAgin;
    if (playerInfo.currentCityID == 0 || isBack)
    {
        playerInfo.setCurrentCity(mainCity);
        isBack = false;
    }
}

void PlayerInfoLogic::askForBelongings()
{
    ItemLogic::ins().reqItemInfo();
    EquipmentLogic::ins().reqEquipmentInfo();
    MaterialLogic::ins().reqMaterialInfo();
    HeroLogic::ins().reqHeroInfo();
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
    if (CityInfo* const current = TownLogic::ins().cityInfo())
    {
        const auto renamed =
            std::ranges::find(playerInfo.cityArr, static_cast<int>(current->cityid), &SimpleCity::id);
        current->cityname = renamed == playerInfo.cityArr.end() ? current->cityname : renamed->name;
    }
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
