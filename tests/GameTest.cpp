#include "MainAndroid.h"
#include "core/layer/LayerManager.h"
#include "core/notice/Dispatcher.h"
#include "engine/platform/Folders.h"
#include "engine/platform/MainLoop.h"
#include "module/msgBox/MsgChooseBox.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <string>
#include <vector>

using testing::ElementsAre;

namespace
{

/// The whole game in an application folder without a single file.
class GameTest : public testing::Test, public Dispatcher
{
public:
    void onSound(const engine::Event& event)
    {
        news.push_back(std::string(event.type.substr(17)) + " " + *event.get<std::string>());
    }

    void onNews(const engine::Event& event) { news.emplace_back(event.type); }

protected:
    GameTest()
    {
        engine::setAppFolder(engine::dataFolder() / "nothing");
        for (const char* type : {"plug_event_sound_loop", "plug_event_sound_stop", "plug_event_sound_play"})
        {
            addListener(type, this, &GameTest::onSound);
        }
        for (const char* type :
             {"plug_event_sound_stop_all", "plug_event_open_sign", "logic_event_back_stage"})
        {
            addListener(type, this, &GameTest::onNews);
        }
    }

    std::vector<std::string> take() { return std::exchange(news, {}); }

    engine::Application application{{.verticalSync = false}};
    std::vector<std::string> news;
};

} // namespace

TEST_F(GameTest, startsAndRestsWithTheApplication)
{
    const MainAndroid game(application);
    for (int turn = 0; turn < 1000 && (news.empty() || news.back() != "plug_event_open_sign"); ++turn)
    {
        application.turn();
    }
    EXPECT_THAT(take(),
                ElementsAre("loop loading", "stop loading", "play loading_finish", "plug_event_open_sign"));

    application.setActive(false);
    EXPECT_THAT(take(), ElementsAre("plug_event_sound_stop_all"));
    application.setActive(true);
    EXPECT_THAT(take(), ElementsAre("plug_event_sound_stop_all", "loop field"));
    application.pressBackKey();
    EXPECT_THAT(take(), ElementsAre("logic_event_back_stage"));
}

/// A phone may close the game and start it anew in the same process.
TEST(Game, leavesNothingToTheNextOne)
{
    engine::setAppFolder(engine::dataFolder() / "nothing");
    std::weak_ptr<engine::DisplayObject> lastBox;
    for (int run = 1; run <= 2; ++run)
    {
        SCOPED_TRACE(run);
        EXPECT_TRUE(lastBox.expired());
        engine::Application application({.verticalSync = false});
        const MainAndroid game(application);
        for (int turn = 0; turn < 1000 && LayerManager::ins().currentLayer.empty(); ++turn)
        {
            application.turn();
        }
        ASSERT_FALSE(LayerManager::ins().currentLayer.empty());
        EXPECT_EQ(MsgChooseBox::ins().findByName("box_message"), nullptr) << "the box of the game before";
        confirm("The game closes before anybody answers.", [] {});
        lastBox = MsgChooseBox::ins().weak_from_this();
    }
}
