/*
 * Opens the web page for paying, with the buyer, the zone and the price in its address, and asks
 * the server for the player's data once the stage becomes active again.
 */
#include "module/pay/PaymentPage.h"

#include "conf/BootConf.h"
#include "conf/GameDefine.h"
#include "config/QCashPacks.h"
#include "engine/display/Stage.h"
#include "module/msgBox/WebPage.h"
#include "module/player/PlayerInfoLogic.h"

void PaymentPage::open(const QCashPack& pack, engine::Stage& stage)
{
    const std::string buyer = std::to_string(PlayerInfoLogic::ins().playerInfo.id);
    openWebPage(BootConf::SIGN_SERVER + std::string(PaymentPath::page) + "?gameid=2001&userid=" + buyer +
                "&gameZone=" + std::to_string(GameDefine::ZoneID) + "&money=" + std::string(pack.dollars) +
                "&currency=USD");
    // This singleton listens, not the popup, which closes right after the call.
    stage.addEventListener(engine::UiEvent::activate, this, &PaymentPage::onReturn);
}

void PaymentPage::onReturn(engine::Event& event)
{
    // Serves one return only. Otherwise every later activation of the stage would ask the server
    // again.
    event.target->removeEventListener(engine::UiEvent::activate, this, &PaymentPage::onReturn);
    PlayerInfoLogic::ins().reqPlayerInfo(); // Brings the balance with it.
}
