#include "module/optioin/CookieLogic.h"

#include "conf/GameDefine.h"
#include "engine/platform/Folders.h"
#include "engine/platform/Keychain.h"
#include "module/player/PlayerInfoLogic.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include <filesystem>
#include <fstream>
#include <map>

namespace
{

struct MemoryKeychain : engine::Keychain
{
    std::optional<std::string> password(std::string_view account) override
    {
        const auto entry = passwords.find(account);
        return entry == passwords.end() ? std::nullopt : std::optional(entry->second);
    }
    void setPassword(std::string_view account, std::string_view password) override
    {
        passwords[std::string(account)] = password;
    }
    void removePassword(std::string_view account) override { passwords.erase(std::string(account)); }

    std::map<std::string, std::string, std::less<>> passwords;
};

class CookieLogicTest : public testing::Test
{
protected:
    CookieLogicTest()
    {
        engine::setDataFolder(folder);
        restartDevice();
    }

    ~CookieLogicTest() override { std::filesystem::remove_all(folder); }

    static void restartDevice() { engine::Keychain::use(std::make_unique<MemoryKeychain>()); }

    std::string storedText() const
    {
        std::string all;
        for (const auto& entry : std::filesystem::directory_iterator(folder))
        {
            std::ifstream file(entry.path());
            all.append(std::istreambuf_iterator<char>(file), {});
        }
        return all;
    }

    std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("cookies" + std::to_string(getpid()));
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

    restartDevice();
    EXPECT_EQ(cookies.userName(), "konrad");
    EXPECT_EQ(cookies.password(), "");

    cookies.setAccount("guest7", "guest7");
    restartDevice();
    EXPECT_EQ(cookies.password(), "guest7");
}

TEST_F(CookieLogicTest, takesTheOldPasswordOutOfTheStore)
{
    engine::KeyValueStore("com.halvex.tov").set("password", "open sesame");
    EXPECT_EQ(CookieLogic::ins().password(), "open sesame");
    EXPECT_EQ(storedText().find("sesame"), std::string::npos);
}
