/*
 * Copies the gathered web parameters into the game's globals, hands the user on, and then opens
 * the connection. The copying must come first, because the address and port are read back from
 * those globals.
 */
#include "module/sign/ConnectGamesvr.h"

#include "conf/GameDefine.h"
#include "conf/WebParamter.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ProcotolManager.h"
#include "net/requests/MessageSender.h"

void ConnectGamesvr::connect()
{
    takeConnectionValues();
    takePlayer();
    ProcotolManager::ins().connect(GameDefine::IP, static_cast<std::uint16_t>(GameDefine::Port));
}

void ConnectGamesvr::takeConnectionValues()
{
    const WebParamter& web = WebParamter::ins();
    GameDefine::ZoneID = web.ZoneID;
    // A positive test network takes precedence; zero or less leaves the regular one.
    GameDefine::NetWork = web.TestNetWork > 0 ? web.TestNetWork : static_cast<int>(web.NetWork);
    GameDefine::WebUrl = web.WebUrl;
    GameDefine::ResUrl = web.ResUrl;
    GameDefine::HttpUrl = web.HttpUrl();
    GameDefine::Language = web.Language;
    GameDefine::HashKey = web.HashKey;
    GameDefine::ExpireTime = web.ExpireTime;
    GameDefine::IP = web.IP;
    GameDefine::Port = web.Port;
    GameDefine::Cport = web.Cport;
    // This is an address, not a copy: later changes to the parameters show through.
    GameDefine::GamePar = &web.param;
}

void ConnectGamesvr::takePlayer()
{
    const WebParamter& web = WebParamter::ins();
    PlayerInfoLogic::ins().welcome(web.UserID, web.UserKey);
    MessageSender::ins().setUser(web.UserID);
}
