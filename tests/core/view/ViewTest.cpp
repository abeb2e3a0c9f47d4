/*
 * Checks what a view does when it enters and leaves the stage, and how it fills texts, delays
 * calls and listens to the stage. DiaryView overrides the steps of View and writes them down, so
 * the diary shows their order: initUI once, then addListeners and initData at each arrival, and
 * removeListeners on leaving.
 */
#include "core/view/View.h"

#include "core/notice/Dispatcher.h"
#include "engine/display/Stage.h"
#include "model/lang/UITextConf.h"

#include <gtest/gtest.h>

#include <string>

namespace
{

/// Writes down what happens to it.
class DiaryView : public View
{
public:
    explicit DiaryView(std::string& commonDiary) : diary(commonDiary) {}

    using View::buildText;
    using View::L;

protected:
    void initUI() override
    {
        View::initUI();
        diary += "init ";
    }

    void addListeners() override
    {
        View::addListeners();
        addListener("fed", this, &DiaryView::onFed);
        diary += "add ";
    }

    void initData() override { diary += "data "; }

    void removeListeners() override
    {
        View::removeListeners();
        diary += "remove ";
    }

private:
    void onFed() { diary += "fed "; }

    std::string& diary;
};

class ViewTest : public testing::Test
{
protected:
    std::string diary;
    std::shared_ptr<engine::Stage> stage = engine::make<engine::Stage>(576.0F, 960.0F);
    std::shared_ptr<DiaryView> view = engine::make<DiaryView>(diary);
};

} // namespace

TEST_F(ViewTest, listensWhileItIsOnTheStage)
{
    const auto feed = [] { Notifier::ins().sendEvent("fed"); };
    feed();
    stage->addChild(view);
    feed();
    view->removeFromParent();
    feed();
    stage->addChild(view);
    // Only the second of the three events is heard, and the second arrival has no "init".
    EXPECT_EQ(diary, "init add data fed remove add data ");
}

TEST_F(ViewTest, hearsNothingOnceItHasLeft)
{
    struct Doorman : Dispatcher
    {
        void closeView() { view->removeFromParent(); }
        View* view = nullptr;
    } doorman;
    doorman.view = view.get();
    // Registered before the view, so it hears the event first and takes the view away; the view
    // must then miss the event that is already being sent.
    doorman.addListener("fed", &doorman, &Doorman::closeView);
    stage->addChild(view);
    Notifier::ins().sendEvent("fed");
    EXPECT_EQ(diary, "init add data remove ");
}

TEST_F(ViewTest, fillsThePlaceholdersOfATextUntilNoneIsLeft)
{
    UITextConf::ins().addLang("feed", "{0} of {0} birds ate {1}");
    UITextConf::ins().addLang("empty", "");
    EXPECT_EQ(view->L("feed", 3, 5), "3 of 3 birds ate 5");
    // Placeholders beyond the given arguments stay in the text.
    EXPECT_EQ(view->L("feed", 3), "3 of 3 birds ate {1}");
    EXPECT_EQ(view->L("empty", 3), "");
    EXPECT_EQ(view->L("unknown"), "");
}

TEST_F(ViewTest, isShownOnlyWithALayer)
{
    // The view has no layerType, so there is no layer for show() to use, and it throws.
    EXPECT_THROW(view->show(), std::logic_error);
}

TEST_F(ViewTest, delayedCallsEndWithTheView)
{
    int calls = 0;
    view->delayCall(1, [&] { ++calls; });
    engine::FrameClock::ins().advance(1.5);
    // This call is due after one second, but the view is disposed before that; if it still ran,
    // calls would be 2.
    view->delayCall(1, [&] { ++calls; });
    view->dispose();
    engine::FrameClock::ins().advance(1.5);
    EXPECT_EQ(calls, 1);
}

TEST_F(ViewTest, hearsTheWholeStageUntilItLeaves)
{
    struct Watcher : View
    {
        void addListeners() override
        {
            View::addListeners();
            listenToStage(UiEvent::touch, this, &Watcher::onTouch);
        }

        void onTouch()
        {
            ++touches;
            // Leaving inside the handler drops the listener, so the release of the same touch is
            // not counted. The neighbour must still hear the press, and coming back for round 2
            // must listen once, not twice.
            removeFromParent();
        }

        int touches = 0;
    };
    const auto watcher = engine::make<Watcher>();
    const auto neighbour = engine::make<Watcher>();
    for (const int round : {1, 2})
    {
        stage->addChild(watcher);
        stage->addChild(neighbour);
        stage->touch(1, TouchPhase::began, {5, 5});
        stage->touch(1, TouchPhase::ended, {5, 5});
        EXPECT_EQ(watcher->touches, round);
        EXPECT_EQ(neighbour->touches, round);
    }
}
