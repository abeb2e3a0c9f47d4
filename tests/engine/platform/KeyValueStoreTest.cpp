#include "engine/platform/KeyValueStore.h"

#include "engine/platform/Folders.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include <cstdlib>
#include <fstream>
#include <sstream>

using engine::KeyValueStore;

TEST(KeyValueStore, keepsValuesAndTheirTypes)
{
    {
        KeyValueStore store("settings");
        EXPECT_TRUE(store.get("zone").is_null());
        EXPECT_TRUE(store.set("zone", 7));
        EXPECT_TRUE(store.set("name", "Jörg"));
        EXPECT_TRUE(store.set("muted", true));
        EXPECT_TRUE(store.remove("muted"));
    }
    KeyValueStore store("settings");
    EXPECT_EQ(store.get("zone"), 7);
    EXPECT_EQ(store.get("name"), "Jörg");
    EXPECT_FALSE(store.has("muted"));
    EXPECT_FALSE(KeyValueStore("others").has("zone"));
}

TEST(KeyValueStore, survivesDamageAndRefusedWrites)
{
    constexpr int tooDeep = 100000;
    std::filesystem::path aside = engine::dataFolder() / "settings.json";
    for (const std::string& damage : {std::string("{\"zone\": 7"), "{\"zone\": " + std::string(tooDeep, '[') +
                                                                       std::string(tooDeep, ']') + "}"})
    {
        std::ofstream(engine::dataFolder() / "settings.json") << damage;
        KeyValueStore store("settings");
        EXPECT_FALSE(store.has("zone"));
        EXPECT_TRUE(store.set("zone", 8));

        std::ostringstream kept;
        kept << std::ifstream(aside += ".damaged").rdbuf();
        EXPECT_EQ(kept.str(), damage) << aside;
    }
    std::filesystem::create_directories(engine::dataFolder() / "unreadable.json");
    EXPECT_TRUE(KeyValueStore("unreadable").set("zone", 8));

    KeyValueStore full("not/yet/there");
    EXPECT_FALSE(full.set("zone", 9));
    EXPECT_EQ(full.get("zone"), 9) << "it holds for this run";
    EXPECT_FALSE(full.isSaved("zone"));
    std::filesystem::create_directories(engine::dataFolder() / "not/yet");
    EXPECT_TRUE(full.save());
    EXPECT_TRUE(full.isSaved("zone"));
    EXPECT_EQ(KeyValueStore("not/yet/there").get("zone"), 9);
}

TEST(KeyValueStore, leavesTheCurrentFolderAloneWhenThereIsNoHome)
{
    const std::filesystem::path ownFolder = engine::dataFolder();
    const char* const before = getenv("XDG_DATA_HOME");
    const std::string home = before ? before : "";
    setenv("XDG_DATA_HOME", "/dev/null", 1);
    engine::setDataFolder("");
    KeyValueStore homeless("homeless");
    EXPECT_FALSE(homeless.set("zone", 7));
    EXPECT_EQ(homeless.get("zone"), 7);
    EXPECT_FALSE(std::filesystem::exists("homeless.json"));
    before ? setenv("XDG_DATA_HOME", home.c_str(), 1) : unsetenv("XDG_DATA_HOME");
    engine::setDataFolder(ownFolder);
}
