#pragma once

#include "Main.h"
#include "conf/BootConf.h"

#include <string_view>

/// What the platform starts: says what kind of client this is, then starts the game.
class MainAndroid
{
public:
    /// `signServer`: where the sign-in service answers; empty: where the settings say. What the device's
    /// store would sell comes from the same address.
    explicit MainAndroid(engine::Application& application, std::string_view signServer = "",
                         BootConf::PayType payType = BootConf::PAY_WEB_PAGE);

private:
    static void setBootConf(std::string_view signServer, BootConf::PayType payType);

    Main main;
};
