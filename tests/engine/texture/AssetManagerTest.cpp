#include "engine/texture/AssetManager.h"

#include "engine/platform/Folders.h"
#include "engine/platform/MainLoop.h"

#include <gmock/gmock.h>
#include <pugixml.hpp>

#include <fstream>

using engine::AssetManager;
using engine::Bitmap;
using engine::Texture;
using testing::ElementsAre;
namespace fs = std::filesystem;

namespace
{
struct Owner : engine::Tracked
{
};

class AssetManagerTest : public testing::Test
{
protected:
    AssetManagerTest()
    {
        engine::setAppFolder(engine::dataFolder());
        fs::create_directories(folder / "below");
    }

    void write(const char* name, const char* text) const { std::ofstream(folder / name) << text; }

    std::vector<double> load()
    {
        std::vector<double> progress;
        assets.enqueue("pictures/");
        assets.load(owner, [&progress](double ratio) { progress.push_back(ratio); });
        EXPECT_TRUE(
            engine::MainLoop::ins().turnUntil([&] { return !progress.empty() && progress.back() >= 1; }));
        return progress;
    }

    const fs::path folder = engine::dataFolder() / "pictures";
    Owner owner;
    AssetManager assets;
};
} // namespace

TEST_F(AssetManagerTest, cutsAtlasesByThePixelsOfTheirPage)
{
    Bitmap(64, 32).writePng(folder / "ui_0.png");
    write("ui.xml", R"(<atlas picture="ui_0.png" scale="2">
        <region name="trimmed" x="16" y="8" width="32" height="16" left="4" top="2" fullWidth="40" fullHeight="20"/>
        <region name="plain" x="0" y="0" width="8" height="8" scale="1"/>
    </atlas>)");
    load();

    const auto trimmed = assets.texture("trimmed");
    ASSERT_TRUE(trimmed);
    EXPECT_EQ(trimmed->width(), 20);
    EXPECT_EQ(trimmed->height(), 10);
    EXPECT_THAT(trimmed->pieces(), ElementsAre(Texture::Piece{{2, 1, 16, 8}, {0.25F, 0.25F, 0.5F, 0.5F}}));
    EXPECT_EQ(assets.texture("plain")->width(), 8);
    EXPECT_FALSE(assets.hasTexture("ui_0")) << "a page is no picture of its own";
}

TEST_F(AssetManagerTest, takesTheSharperOfTwoPicturesAndListsClipsInOrder)
{
    Bitmap(10, 10).writePng(folder / "run_2.png");
    Bitmap(20, 20).writePng(folder / "run_2@2x.png");
    Bitmap(14, 14).writePng(folder / "below" / "Run_1.png");
    Bitmap(6, 6).writePng(folder / "below" / "run_10@2x.png");
    load();

    EXPECT_EQ(assets.texture("run_2")->width(), 10);
    EXPECT_EQ(assets.texture("run_10")->width(), 3);
    EXPECT_THAT(assets.textureNames("run_"), ElementsAre("run_10", "run_2"));
    EXPECT_THAT(assets.textureNames(""), ElementsAre("Run_1", "run_10", "run_2"));
    EXPECT_EQ(assets.texture("gone"), nullptr);
}

TEST_F(AssetManagerTest, endsAtOneWhateverIsBroken)
{
    write("broken.png", "no picture");
    write("broken.xml", "<atlas");
    write("homeless.xml", R"(<atlas picture="missing.png"/>)");
    write("texts.xml", "<texts><text id='1'/></texts>");
    Bitmap(4, 4).writePng(folder / "fine.png");

    EXPECT_THAT(load(), testing::Contains(1).Times(1));
    EXPECT_TRUE(assets.hasTexture("fine"));
    ASSERT_TRUE(assets.xml("texts"));
    EXPECT_TRUE(assets.xml("texts")->child("texts").child("text"));

    double empty = 0;
    assets.enqueue("no such folder");
    assets.load(owner, [&empty](double ratio) { empty = ratio; });
    EXPECT_EQ(empty, 1) << "at once, when there is nothing to load";
}
