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
    bool isWaiting() const override { return isShown; }
    void showMessage(const std::string&) override {}
    void warn(const std::string&) override {}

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

    FolderPictures closing;
    Assets::loadThen(Assets::playerInfo, [&](const FolderPictures& pictures) { closing = pictures; });
    EXPECT_TRUE(Overlay::isShown);
    EXPECT_EQ(controller.waitForTags(15), "tag_playerInfo ");
    EXPECT_TRUE(Assets::getTexture("crown"));

    FolderPictures opened;
    Assets::loadThen(Assets::playerInfo, [&](const FolderPictures& pictures) { opened = pictures; });
    Assets::loadThen(Assets::vip, [](const FolderPictures&) {});
    Assets::loadThen(Assets::chat,
                     [](const FolderPictures&) {}); // Has no folder here; its screen opens all the same.
    EXPECT_EQ(controller.waitForTags(32).size(), std::string("tag_playerInfo tag_vip tag_chat ").size());

    closing = nullptr;
    EXPECT_TRUE(Assets::getTexture("player"));
    EXPECT_TRUE(Assets::getTexture("crown")) << "though the folder inside has been given back";
    opened = nullptr;
    EXPECT_FALSE(Assets::getTexture("player"));
    EXPECT_FALSE(Assets::getTexture("crown"));
    EXPECT_FALSE(Assets::hold(Assets::playerInfo));
}

TEST(Assets, ofTheSignInScreenGoBackToWhereTheyWere)
{
    engine::setAppFolder(engine::dataFolder() / "app");
    paint("asset/texture/reg/seal.png");
    LinkView::use(std::make_unique<Overlay>());
    Controller controller;
    engine::AssetManager shared;
    Assets::getRegAtlas(shared);
    EXPECT_TRUE(Overlay::isShown);
    EXPECT_EQ(controller.waitForTags(8), "tag_reg ");
    EXPECT_TRUE(shared.hasTexture("seal"));
    EXPECT_FALSE(Assets::getTexture("seal"));
}

TEST(Assets, ofWhoeverHasLeftOpenNothing)
{
    LinkView::use(std::make_unique<Overlay>());
    Controller controller;
    engine::AssetManager shared;
    int opened = 0;
    const auto open = [&opened](const FolderPictures&) { ++opened; };
    Assets::loadThen(Assets::chat, open);
    Assets::getRegAtlas(shared);
    EXPECT_EQ(controller.waitForTags(8), "tag_reg ");
    EXPECT_EQ(opened, 0);

    Assets::loadThen(Assets::chat, open); // The next player wants to chat, too.
    EXPECT_EQ(controller.waitForTags(9), "tag_chat ");
    EXPECT_EQ(opened, 1);
}
