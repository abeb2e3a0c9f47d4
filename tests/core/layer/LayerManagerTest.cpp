/*
 * Checks how views shown on a layer enter, replace one another and leave. The fixture builds a
 * stage, lets LayerManager set up its layers on it, and moves time by hand through FrameClock, so
 * a slide can be looked at halfway. A view names its layer in layerType, show() brings it there,
 * and LayerLogic tells which layer is current.
 */
#include "core/layer/LayerManager.h"

#include "conf/LogicEventType.h"
#include "core/layer/LayerLogic.h"
#include "core/layer/LayerType.h"
#include "core/view/View.h"
#include "engine/display/Stage.h"

#include <gtest/gtest.h>

namespace
{

class Screen : public View
{
public:
    explicit Screen(std::string_view layer) { layerType = layer; }
};

/// Counts how often it asks.
class Curious : public Screen
{
public:
    using Screen::Screen;
    void askServer() override { ++questions; }

    int questions = 0;
};

class LayerManagerTest : public testing::Test
{
protected:
    std::shared_ptr<View> show(std::string_view layer)
    {
        const auto view = engine::make<Screen>(layer);
        view->show();
        return view;
    }

    Container& layer(int index) { return dynamic_cast<Container&>(root->childAt(index)); }
    static void pass(double seconds) { engine::FrameClock::ins().advance(seconds); }

    static std::shared_ptr<engine::Stage> makeRoot()
    {
        auto stage = engine::make<engine::Stage>(576, 960);
        LayerManager::ins().init(*stage);
        return stage;
    }

    // Members are initialized in declaration order: root has to stay first, because layer() reads
    // its children for the references below.
    std::shared_ptr<engine::Stage> root = makeRoot();
    Container& home = layer(0);
    Container& sub = layer(1);
    Container& popups = layer(2);
};

} // namespace

TEST_F(LayerManagerTest, aSubScreenHidesTheHomeScreenUntilItComesBack)
{
    EXPECT_EQ(LayerLogic::ins().getCurrentLayer(), "");
    const auto town = show(LayerType::HOME);
    const auto market = show(LayerType::SUB);
    EXPECT_FALSE(home.isVisible());
    EXPECT_EQ(market->y(), 960);
    // The way in takes 0.3 seconds, from y 960 to 0. At half of that time one eighth is left, 960
    // * 0.125 = 120, because the view slows down towards its end.
    pass(0.15);
    EXPECT_NEAR(market->y(), 960 * 0.125, 0.01);
    pass(0.15);
    EXPECT_EQ(market->y(), 0);

    town->show();
    EXPECT_TRUE(home.isVisible());
    EXPECT_EQ(LayerLogic::ins().getCurrentLayer(), LayerType::HOME);
    // Leaving takes about a quarter of a second: the old view is still alive at 0.24 and disposed
    // at 0.26.
    pass(0.24);
    EXPECT_FALSE(market->isDisposed());
    pass(0.02);
    EXPECT_TRUE(market->isDisposed());
    EXPECT_EQ(sub.childCount(), 0U);
}

TEST_F(LayerManagerTest, quickChangesLeaveOneSubScreen)
{
    const auto first = show(LayerType::SUB);
    first->show();
    pass(0.1);
    const auto second = show(LayerType::SUB);
    pass(0.1);
    const auto third = show(LayerType::SUB);
    second->show(); // Turns back on its way out.
    pass(1);
    EXPECT_TRUE(first->isDisposed());
    EXPECT_TRUE(third->isDisposed());
    ASSERT_EQ(sub.childCount(), 1U);
    EXPECT_EQ(&sub.childAt(0), second.get());
    EXPECT_EQ(second->y(), 0);
    EXPECT_EQ(second->alpha(), 1);

    show(LayerType::HOME);
    show(LayerType::HOME);
    pass(1);
    EXPECT_EQ(sub.childCount(), 0U);
    // A newer home view does not replace the one before, unlike a sub-screen, so both stay.
    EXPECT_EQ(home.childCount(), 2U);
}

TEST_F(LayerManagerTest, aSubScreenMayCloseByItself)
{
    const auto market = show(LayerType::SUB);
    market->removeFromParent();
    market->dispose();
    // Coming home would send the sub-screen away; here it is already gone and disposed, and the
    // change has to cope with that.
    show(LayerType::HOME);
    pass(1);
    EXPECT_EQ(sub.childCount(), 0U);
}

TEST_F(LayerManagerTest, whatIsOnShowAsksAgainAfterEachLoginAndOnEachDay)
{
    const auto market = engine::make<Curious>(LayerType::SUB);
    // Nested two levels down and without a layer of its own, to show that the question reaches
    // views inside other containers.
    auto& list = market->addChild<Container>().addChild<Curious>("");
    market->show();
    EXPECT_EQ(market->questions, 1);
    Notifier::ins().sendEvent(LogicEventType::CONNECTED);
    EXPECT_EQ(market->questions, 2);
    EXPECT_EQ(list.questions, 2);
    Notifier::ins().sendEvent(LogicEventType::NEW_DAY);
    EXPECT_EQ(market->questions, 3);

    show(LayerType::HOME); // The market slides out.
    Notifier::ins().sendEvent(LogicEventType::CONNECTED);
    // A view on its way out is asked no more.
    EXPECT_EQ(market->questions, 3);
}

TEST_F(LayerManagerTest, popupsLieAboveEverythingButTheLog)
{
    const auto market = show(LayerType::SUB);
    const auto question = show(LayerType::POPUP);
    const auto answer = show(LayerType::POPUP);
    EXPECT_EQ(popups.indexOf(*question), 0U);
    EXPECT_EQ(popups.indexOf(*answer), 1U);
    EXPECT_FALSE(market->isDisposed());
    answer->removeFromParent();
    EXPECT_EQ(LayerLogic::ins().getCurrentLayer(), LayerType::POPUP);

    show(LayerType::LOG);
    EXPECT_EQ(root->childCount(), 4U);
    Notifier::ins().sendEvent(LayerType::HOME, 7); // No view: nothing happens.
    // Showing the log has left the current layer as it was.
    EXPECT_EQ(LayerLogic::ins().getCurrentLayer(), LayerType::POPUP);
}
