#include "MainAndroid.h"

#include "conf/BootConf.h"
#include "conf/Settings.h"
#include "net/ErrorTexts.h"

MainAndroid::MainAndroid(engine::Application& application, std::string_view signServer)
    : main((setBootConf(signServer), application))
{
}

void MainAndroid::setBootConf(std::string_view signServer)
{
    BootConf::UDID = "";
    BootConf::CLIENT_TYPE = 2;
    BootConf::PAY_TYPE = BootConf::PAY_WEB_PAGE;
    BootConf::IS_NEW_PLAYER = true;
    BootConf::SIGN_SERVER = signServer.empty() ? Settings::text("signServer") : signServer;
    ErrorTexts::ins().setOfficialSite(Settings::text("officialSite"));
    BootConf::SIGN_ENABLE = !Settings::has("testStart");
    BootConf::GAME_SERVER = Settings::text("testStart/gameServer");
    BootConf::USER_ID = Settings::number("testStart/userId");
}
