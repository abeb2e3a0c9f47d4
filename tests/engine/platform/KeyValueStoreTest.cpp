#include "engine/platform/KeyValueStore.h"

#include "engine/platform/Folders.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include <fstream>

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
    std::ofstream(engine::dataFolder() / "settings.json") << "{\"zone\": 7";
    KeyValueStore store("settings");
    EXPECT_FALSE(store.has("zone"));
    EXPECT_TRUE(store.set("zone", 8));

    KeyValueStore homeless("no/such/folder");
    EXPECT_FALSE(homeless.set("zone", 9));
    EXPECT_EQ(homeless.get("zone"), 9) << "it holds for this run";
}
