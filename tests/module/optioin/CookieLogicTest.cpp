#include "module/optioin/CookieLogic.h"

#include "conf/GameDefine.h"
#include "engine/platform/Folders.h"
#include "engine/platform/MemoryKeychain.h"
#include "module/player/PlayerInfoLogic.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include <filesystem>
#include <fstream>

namespace
{

class CookieLogicTest : public testing::Test
{
protected:
    /// Passwords that only memory holds are gone then.
    static void restart() { engine::Keychain::use(std::make_unique<engine::MemoryKeychain>()); }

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

TEST_F(CookieLogicTest, writesNoPasswordIntoTheStore)
{
    CookieLogic& cookies = CookieLogic::ins();
    cookies.setAccount("konrad", "open sesame");
    EXPECT_EQ(cookies.password(), "open sesame");
    EXPECT_EQ(storedText().find("sesame"), std::string::npos);

    restart();
    EXPECT_EQ(cookies.userName(), "konrad");
    EXPECT_EQ(cookies.password(), "");

    cookies.setAccount("guest7", "guest7");
    restart();
    EXPECT_EQ(cookies.password(), "guest7");
}

TEST_F(CookieLogicTest, takesTheOldPasswordOutOfTheStore)
{
    engine::KeyValueStore("com.halvex.tov").set("password", "open sesame");
    EXPECT_EQ(CookieLogic::ins().password(), "open sesame");
    EXPECT_EQ(storedText().find("sesame"), std::string::npos);
}
