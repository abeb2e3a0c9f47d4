#include "engine/display/Image.h"
#include "engine/display/Stage.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <numbers>

using namespace engine;
using testing::ElementsAre;

namespace
{

/// Writes down what it hears, with the name of the object where it is.
class DisplayTreeTest : public testing::Test, public Tracked
{
public:
    void hear(Event& event) { heard.push_back(std::string(event.type) + " " + event.currentTarget->name()); }

    void stop(Event& event) { event.stop(); }
    void leave(Event& event) { event.currentTarget->removeFromParent(); }

protected:
    DisplayTreeTest()
    {
        group.setName("group");
        quad.setName("quad");
    }

    std::vector<std::string> take() { return std::exchange(heard, {}); }

    std::shared_ptr<Stage> stage = make<Stage>(576.0F, 960.0F);
    std::shared_ptr<Container> kept = make<Container>();
    Container& group = *kept;
    Quad& quad = group.addChild<Quad>(10.0F, 20.0F);
    std::vector<std::string> heard;
};

} // namespace

TEST_F(DisplayTreeTest, tellsWhoComesAndGoes)
{
    for (const auto type :
         {UiEvent::added, UiEvent::removed, UiEvent::addedToStage, UiEvent::removedFromStage})
    {
        group.addEventListener(type, this, &DisplayTreeTest::hear);
        quad.addEventListener(type, this, &DisplayTreeTest::hear);
    }
    stage->addChild(kept);
    EXPECT_THAT(take(), ElementsAre("added group", "addedToStage group", "addedToStage quad"));
    stage->addChild(kept); // Already there: it only moves to the top.
    EXPECT_THAT(take(), ElementsAre());
    group.removeFromParent();
    EXPECT_THAT(take(), ElementsAre("removed group", "removedFromStage group", "removedFromStage quad"));

    group.addEventListener(UiEvent::addedToStage, this, &DisplayTreeTest::leave);
    stage->addChild(kept);
    EXPECT_FALSE(quad.isOnStage()) << "who leaves at once takes everything along";
    EXPECT_EQ(stage->childCount(), 0U);
}

TEST_F(DisplayTreeTest, eventsRiseUntilSomebodyStopsThem)
{
    stage->addChild(kept);
    stage->setName("stage");
    for (DisplayObject* const object : std::initializer_list<DisplayObject*>{&quad, &group, stage.get()})
    {
        object->addEventListener(UiEvent::change, this, &DisplayTreeTest::hear);
    }
    quad.dispatchEvent(UiEvent::change);
    EXPECT_THAT(take(), ElementsAre("change quad"));
    quad.dispatchEvent(UiEvent::change, {}, true);
    EXPECT_THAT(take(), ElementsAre("change quad", "change group", "change stage"));
    group.addEventListener(UiEvent::change, this, &DisplayTreeTest::stop);
    quad.dispatchEvent(UiEvent::change, {}, true);
    EXPECT_THAT(take(), ElementsAre("change quad", "change group"));
}

TEST_F(DisplayTreeTest, measuresInAnySpace)
{
    stage->addChild(kept);
    auto& other = stage->addChild<Container>();
    other.setPosition(100, 0);
    group.setPosition(50, 50);
    group.setScale(2);
    quad.setPosition(1, 2);
    EXPECT_EQ(quad.bounds(&group), (Rect{1, 2, 10, 20}));
    EXPECT_EQ(quad.bounds(stage.get()), (Rect{52, 54, 20, 40}));
    EXPECT_EQ(quad.bounds(&other), (Rect{-48, 54, 20, 40}));
    EXPECT_EQ(quad.toLocal({54, 58}), (Point{1, 2}));

    quad.setRotation(std::numbers::pi_v<float> / 2);
    EXPECT_NEAR(quad.width(), 20, 0.001);
    EXPECT_NEAR(quad.height(), 10, 0.001);

    quad.setRotation(0);
    quad.setWidth(30);
    EXPECT_EQ(quad.scaleX(), 3);
    quad.setWidth(0);
    quad.setWidth(10);
    EXPECT_EQ(quad.scaleX(), 1) << "it comes back from nothing";
}

TEST_F(DisplayTreeTest, keepsItsOrder)
{
    auto& second = group.addChild<Quad>(1.0F, 1.0F);
    auto& third = group.addChild<Quad>(1.0F, 1.0F);
    group.setChildIndex(third, 0);
    EXPECT_EQ(&group.childAt(0), &third);
    group.addChild(quad.shared_from_this());
    EXPECT_EQ(&group.childAt(2), &quad);
    group.sortChildren([](const DisplayObject& a, const DisplayObject& b) { return a.width() > b.width(); });
    EXPECT_EQ(&group.childAt(0), &quad);
    EXPECT_EQ(group.indexOf(second), 2U);
    EXPECT_EQ(group.indexOf(*stage), std::nullopt);
}
