/*
 * Fills the static boot configuration from the arguments and the settings, then constructs the
 * game's main object, which may read it from its first line on. When the device's store is the way
 * to pay, practice products and a web-based store are installed as well.
 */
#include "MainAndroid.h"

#include "conf/Settings.h"
#include "config/QCashPacks.h"
#include "engine/platform/WebDeviceStore.h"
#include "module/apple/PurchaseLogic.h"
#include "net/ErrorTexts.h"

#include <memory>

namespace
{

// Products and packs are paired by index, so there must be a product to write to for each pack.
void openPracticeStore()
{
    for (std::size_t pack = 0; pack < qcashPacks.size(); ++pack)
    {
        *PurchaseLogic::products[pack] = practiceProduct(qcashPacks[pack]);
    }
    engine::DeviceStore::use(std::make_unique<engine::WebDeviceStore>(BootConf::SIGN_SERVER + "/store"));
}

} // namespace

// The comma operator runs setBootConf before the member's constructor gets the application. A call
// in the constructor's body would come too late, as members are built before it.
MainAndroid::MainAndroid(engine::Application& application, std::string_view signServer,
                         BootConf::PayType payType)
    : main((setBootConf(signServer, payType), application))
{
}

void MainAndroid::setBootConf(std::string_view signServer, BootConf::PayType payType)
{
    BootConf::UDID = "";
    BootConf::CLIENT_TYPE = 2;
    BootConf::PAY_TYPE = payType;
    BootConf::IS_NEW_PLAYER = true;
    // Must be set before openPracticeStore, which appends "/store" to it.
    BootConf::SIGN_SERVER = signServer.empty() ? Settings::text("signServer") : signServer;
    ErrorTexts::ins().setOfficialSite(Settings::text("officialSite"));
    BootConf::SIGN_ENABLE = !Settings::has("testStart");
    BootConf::GAME_SERVER = Settings::text("testStart/gameServer");
    BootConf::USER_ID = Settings::number("testStart/userId");
    if (payType == BootConf::PAY_DEVICE_STORE)
    {
        openPracticeStore();
    }
}
