#include "Assets.h"

#include "core/notice/Dispatcher.h"
#include "engine/platform/Folders.h"
#include "engine/platform/MainLoop.h"
#include "engine/texture/Bitmap.h"
#include "net/LinkView.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <string>

namespace
{

struct Overlay : LinkView
{
    void showWaiting(const std::string&) override { isShown = true; }
    void hideWaiting() override { isShown = false; }
    void showMessage(const std::string&) override {}

    inline static bool isShown = false;
};

/// Waits for pictures as a screen's controller does.
struct Controller : Dispatcher
{
    Controller() { addListener("LoadFinish", this, &Controller::onLoaded); }

    void onLoaded(const std::string& tag) { tags += tag + (Overlay::isShown ? " too early " : " "); }

    std::string waitForTags(std::size_t length)
    {
        engine::MainLoop::ins().turnUntil([&] { return tags.size() >= length; });
        return std::exchange(tags, "");
    }

    std::string tags;
};

void paint(const std::string& file)
{
    const auto path = engine::appFolder() / file;
    std::filesystem::create_directories(path.parent_path());
    engine::Bitmap(2, 2).writePng(path);
}

} // namespace

TEST(Assets, comeAndGoWithTheirScreen)
{
    engine::setAppFolder(engine::dataFolder() / "app");
    paint("asset/playerinfo/player.png");
    paint("asset/playerinfo/vip/crown.png");
    LinkView::use(std::make_unique<Overlay>());
    Controller controller;

    LinkView::ins().showWaiting("");
    Assets::getPlayerInfoAtlas();
    EXPECT_EQ(controller.waitForTags(15), "tag_playerInfo ");
    EXPECT_TRUE(Assets::getTexture("crown"));

    Assets::getVipAtlas();
    Assets::getChatAtlas(); // Has no folder here; its screen opens all the same.
    EXPECT_EQ(controller.waitForTags(17).size(), std::string("tag_vip tag_chat ").size());

    Assets::disposePlayerInfoAtlas();
    EXPECT_FALSE(Assets::getTexture("player"));
    EXPECT_FALSE(Assets::getTexture("crown"));

    engine::AssetManager shared;
    paint("asset/texture/reg/seal.png");
    Assets::getRegAtlas(shared);
    EXPECT_TRUE(Overlay::isShown);
    EXPECT_EQ(controller.waitForTags(8), "tag_reg ");
    EXPECT_TRUE(shared.hasTexture("seal"));
    EXPECT_FALSE(Assets::getTexture("seal"));
}
