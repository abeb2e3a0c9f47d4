#include "module/optioin/CookieLogic.h"

#include "StageTest.h"
#include "conf/GameDefine.h"
#include "core/GameEnd.h"
#include "engine/platform/Folders.h"
#include "engine/platform/MemoryKeychain.h"
#include "model/lang/UITextConf.h"
#include "module/player/PlayerInfoLogic.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include <filesystem>
#include <fstream>

namespace
{

/// One that outlives the game.
class Keyring : public engine::MemoryKeychain
{
public:
    bool setPassword(std::string_view account, std::string_view password) override
    {
        MemoryKeychain::setPassword(account, password);
        return true;
    }
};

class CookieLogicTest : public StageTest
{
protected:
    /// Passwords that only memory holds are gone then.
    template<class Passwords = engine::MemoryKeychain>
    static void restart()
    {
        GameEnd::run();
        engine::Keychain::use(std::make_unique<Passwords>());
    }

    static void storeAsBefore(const std::string& userName, const std::string& password)
    {
        engine::KeyValueStore store("com.halvex.tov");
        store.set("user_name", userName);
        store.set("password", password);
    }

    static std::string storedText()
    {
        std::string all;
        for (const auto& entry : std::filesystem::directory_iterator(engine::dataFolder()))
        {
            std::ifstream file(entry.path());
            all.append(std::istreambuf_iterator<char>(file), {});
        }
        return all;
    }
};

} // namespace

TEST_F(CookieLogicTest, remembersEachLordApart)
{
    CookieLogic& cookies = CookieLogic::ins();
    EXPECT_EQ(cookies.zoneId(), 0);
    EXPECT_FALSE(cookies.soundLoop());

    GameDefine::ZoneID = 3;
    PlayerInfoLogic::ins().playerInfo.id = 12003;
    cookies.setForceMapId(7);
    cookies.setSoundLoop(true);
    EXPECT_EQ(cookies.forceMapId(), 7);
    EXPECT_TRUE(engine::KeyValueStore("com.halvex.tov").has("12006map_id"));

    PlayerInfoLogic::ins().playerInfo.id = 12004;
    EXPECT_EQ(cookies.forceMapId(), 0);
    EXPECT_FALSE(cookies.soundLoop());
}

TEST_F(CookieLogicTest, aGuestHearsOnceThatTheDeviceForgetsThem)
{
    UITextConf::ins().addLang("0135016", "no room");
    addPicture("comp_button_blue_167_69_up", 167, 69);
    CookieLogic& cookies = CookieLogic::ins();
    const std::filesystem::path folder = engine::dataFolder();
    std::filesystem::remove_all(folder); // Nothing can be written any more.
    cookies.setGuest("guest7");
    EXPECT_EQ(find<TextField>("box_message").text(), "no room");
    press("button_msg_ok");
    pass(0.3);
    cookies.setGuest("guest8");
    EXPECT_FALSE(stage->findByName("box_message"));

    std::filesystem::create_directories(folder);
    pass(60);
    EXPECT_EQ(engine::KeyValueStore("com.halvex.tov").get("user_name"), "guest8");
}

TEST_F(CookieLogicTest, writesNoPasswordIntoTheStore)
{
    CookieLogic::ins().setAccount("konrad", "open sesame");
    EXPECT_EQ(CookieLogic::ins().password(), "open sesame");
    EXPECT_EQ(storedText().find("sesame"), std::string::npos);

    restart();
    EXPECT_EQ(CookieLogic::ins().userName(), "konrad");
    EXPECT_EQ(CookieLogic::ins().password(), "");

    CookieLogic::ins().setGuest("guest7");
    restart();
    EXPECT_EQ(CookieLogic::ins().password(), "guest7");
}

TEST_F(CookieLogicTest, anOldPasswordLeavesTheStoreOnceAKeyringHasIt)
{
    storeAsBefore("konrad", "open sesame");
    EXPECT_EQ(CookieLogic::ins().password(), "open sesame");
    EXPECT_NE(storedText().find("sesame"), std::string::npos) << "nothing else keeps it";

    restart<Keyring>();
    EXPECT_EQ(CookieLogic::ins().password(), "open sesame");
    EXPECT_EQ(storedText().find("sesame"), std::string::npos);
}

TEST_F(CookieLogicTest, anOldPasswordGoesWithItsAccount)
{
    storeAsBefore("konrad", "open sesame");
    CookieLogic::ins().setAccount("matilda", "secret77");
    restart();
    EXPECT_EQ(CookieLogic::ins().password(), "");
}

TEST_F(CookieLogicTest, aGuestFindsTheTownAgain)
{
    storeAsBefore("guest7", "guest7");
    for (int run = 0; run < 3; ++run)
    {
        restart();
        EXPECT_EQ(CookieLogic::ins().password(), "guest7") << run;
    }
    restart<Keyring>();
    engine::Keychain::ins().setPassword("com.halvex.tov", "of an earlier account");
    EXPECT_EQ(CookieLogic::ins().password(), "guest7");
}
