#pragma once

#include <string>

/// How this build of the game starts; the platform's entry sets it before anything else runs.
struct BootConf
{
    /// How players buy Q-Cash.
    enum PayType
    {
        PAY_DEVICE_STORE = 2,
        PAY_WEB_PAGE = 3
    };

    inline static std::string UDID = "NULL"; ///< The device's id, for the sign-in service.
    inline static int CLIENT_TYPE = 0;
    inline static int PAY_TYPE = 1;
    inline static bool IS_NEW_PLAYER = true; ///< Whether the new player's guide may run.
    inline static bool SIGN_ENABLE = true;   ///< Without it the game enters a test server at once.
    inline static std::string SIGN_SERVER;   ///< Where the sign-in service answers.
    inline static std::string GAME_SERVER;   ///< Of the test start, like USER_ID.
    inline static int USER_ID = 0;
};
