#pragma once

#include "Main.h"

#include <string_view>

/// What the platform starts: says what kind of client this is, then starts the game.
class MainAndroid
{
public:
    /// `signServer`: where the sign-in service answers; empty: where the settings say.
    explicit MainAndroid(engine::Application& application, std::string_view signServer = "");

private:
    static void setBootConf(std::string_view signServer);

    Main main;
};
