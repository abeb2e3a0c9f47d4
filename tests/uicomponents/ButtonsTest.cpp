#include "StageTest.h"
#include "uicomponents/BaseItem.h"
#include "uicomponents/Button.h"
#include "uicomponents/ButtonGroup.h"
#include "uicomponents/FrameSkin.h"

#include <stdexcept>

namespace
{

/// Counts how often it is drawn.
class Sketch : public ui::Component
{
public:
    int backgrounds = 0;
    int layouts = 0;

protected:
    void drawBackground() override { ++backgrounds; }
    void drawLayout() override { ++layouts; }
};

class ComponentsTest : public StageTest
{
protected:
    /// A button of 100 x 40 points with a frame for each state.
    template<class T = ui::Button, class... Arguments>
    std::shared_ptr<T> addButton(float y, Arguments&&... arguments)
    {
        auto button = engine::make<T>(std::forward<Arguments>(arguments)...);
        const auto skin = engine::make<ui::FrameSkin>();
        for (int frame = 0; frame < 8; ++frame)
        {
            skin->addFrame(engine::make<Quad>(100.0F, 40.0F));
        }
        button->setSkin(skin);
        button->setSize(100, 40);
        button->setY(y);
        stage->addChild(button);
        return button;
    }

    void drawFrame()
    {
        stage->beginFrame(0.016);
        stage->prepareFrame();
    }

    int frameOf(const ui::Button& button)
    {
        drawFrame();
        return dynamic_cast<const ui::FrameSkin&>(button.childAt(0)).frame();
    }
};

} // namespace

TEST_F(ComponentsTest, drawOnceBeforeAFrameHoweverMuchHasChanged)
{
    const auto sketch = engine::make<Sketch>();
    sketch->invalidate(ui::Component::STATE);
    sketch->setSize(20, 10);
    sketch->setSize(30, 10);
    drawFrame();
    EXPECT_EQ(sketch->backgrounds, 0) << "nobody sees it";

    stage->addChild(sketch);
    drawFrame();
    drawFrame();
    EXPECT_EQ(sketch->backgrounds, 1);
    EXPECT_EQ(sketch->layouts, 1);
    EXPECT_EQ(sketch->width(), 30);
}

TEST_F(ComponentsTest, skinFollowsStateAndSelection)
{
    const auto button = addButton(0, "Large", true);
    EXPECT_EQ(frameOf(*button), 1);
    touch(TouchPhase::began, {50, 20});
    EXPECT_EQ(frameOf(*button), 7) << "pressed, which has selected it";
    touch(TouchPhase::ended, {50, 20});
    EXPECT_EQ(frameOf(*button), 5) << "a finger leaves nothing hovering";
    button->setEnabled(false);
    EXPECT_EQ(frameOf(*button), 8);
    button->setEnabled(true);
    EXPECT_EQ(frameOf(*button), 5);

    button->setSelected(false);
    stage->hover({50, 20});
    EXPECT_EQ(frameOf(*button), 2);
    stage->hover({50, 200});
    EXPECT_EQ(frameOf(*button), 1);
}

TEST_F(ComponentsTest, aLockedButtonCatchesUpWhenItIsUnlocked)
{
    const auto button = addButton(0);
    button->setMouseStateLocked(true);
    button->setEnabled(false);
    button->setEnabled(true);
    button->setMouseStateLocked(false);
    EXPECT_EQ(frameOf(*button), 1);
}

TEST_F(ComponentsTest, aMistakeInOneKeepsNoOtherFromBeingDrawn)
{
    struct Broken : ui::Component
    {
        void drawBackground() override { throw std::runtime_error("a mistake of ours"); }
    };
    stage->addChild<Broken>().invalidate();
    drawFrame();
    auto& sketch = stage->addChild<Sketch>();
    sketch.invalidate();
    drawFrame();
    EXPECT_EQ(sketch.backgrounds, 1);
}

TEST_F(ComponentsTest, disabledButtonIgnoresTheMouse)
{
    const auto button = addButton(0);
    button->setEnabled(false);
    stage->hover({50, 20});
    EXPECT_EQ(frameOf(*button), 4);
    stage->hover({50, 200});
    EXPECT_EQ(frameOf(*button), 4);
}

TEST_F(ComponentsTest, aButtonTakesThePlaceOfAPicture)
{
    const auto picture = engine::make<Container>();
    picture->addChild<Quad>(80.0F, 30.0F);
    auto& caption = picture->addChild<engine::TextField>(80.0F, 30.0F);
    caption.setName("txt_btnlabel");
    picture->setPosition(40, 60);
    stage->addChild(picture);
    const auto place = stage->indexOf(*picture);
    stage->addChild<Quad>(1.0F, 1.0F);

    const auto button = engine::make<ui::Button>(picture, false, nullptr, "March");
    drawFrame();
    EXPECT_EQ(stage->indexOf(*button), place);
    EXPECT_EQ(picture->parent(), button.get());
    EXPECT_EQ(caption.text(), "March");
    button->addEventListener(UiEvent::triggered, &listener, &Listener::hear);
    tap({60, 70});
    EXPECT_EQ(listener.take(), "triggered ");
}

TEST_F(ComponentsTest, heldButtonGoesOnUntilItCannotBePressedAnyMore)
{
    struct Case
    {
        const char* name;
        std::function<void(ui::Button&)> end;
    };
    for (const Case& c :
         {Case{"lifted",
               [this](ui::Button&) {
                   touch(TouchPhase::ended, {50, 20});
               }},
          Case{"left",
               [this](ui::Button&) {
                   touch(TouchPhase::moved, {50, 300});
               }},
          Case{"disabled", [](ui::Button& button) { button.setEnabled(false); }},
          Case{"hidden", [](ui::Button& button) { button.setVisible(false); }},
          Case{"removed", [](ui::Button& button) { button.removeFromParent(); }},
          Case{"in the background", [this](ui::Button&) { stage->dispatchEvent(UiEvent::deactivate); }}})
    {
        SCOPED_TRACE(c.name);
        const auto button = addButton(0);
        button->autoRepeat = true;
        Listener presses;
        button->addEventListener(ui::Button::PRESS, &presses, &Listener::hear);
        touch(TouchPhase::began, {50, 20});
        engine::MainLoop::ins().skip(399);
        EXPECT_EQ(presses.take(), "press ");
        engine::MainLoop::ins().skip(36);
        EXPECT_EQ(presses.take(), "press press ");
        c.end(*button);
        engine::MainLoop::ins().skip(500);
        EXPECT_EQ(presses.take(), "");
        touch(TouchPhase::ended, {50, 300});
        button->dispose();
    }
}

TEST_F(ComponentsTest, ofAGroupOneIsSelected)
{
    const auto first = addButton(0);
    const auto second = addButton(50);
    const std::weak_ptr<ui::ButtonGroup> group = ui::ButtonGroup::groupButtons({first, second});
    group.lock()->addEventListener(UiEvent::change, &listener, &Listener::hear);
    tap({50, 20});
    tap({50, 70});
    tap({50, 70});
    EXPECT_EQ(listener.take(), "change change change ");
    EXPECT_FALSE(first->isSelected());
    EXPECT_EQ(group.lock()->selectedButtonIndex(), 1) << "a second tap leaves it selected";
    group.lock()->setSelectedButtonIndex(2);
    EXPECT_EQ(group.lock()->selectedButton(), second);

    group.lock()->remove(first);
    group.lock()->remove(second);
    EXPECT_TRUE(group.expired()) << "its buttons had kept it";
}

TEST_F(ComponentsTest, rowsTellTheirTextAndHideWithoutOne)
{
    const auto row = engine::make<ui::BaseItem>();
    stage->addChild(row);
    row->show({.label = "Logistics"});
    drawFrame();
    EXPECT_TRUE(row->isVisible());
    EXPECT_EQ(row->width(), 200);
    EXPECT_EQ(row->height(), 20);
    row->setSize(100, 40);
    EXPECT_EQ(row->width(), 100);
    EXPECT_EQ(row->height(), 20) << "all rows are equally high";

    row->setSelectedEvent(std::string(UiEvent::triggered));
    touch(TouchPhase::began, {50, 10});
    touch(TouchPhase::moved, {50, 30});
    touch(TouchPhase::ended, {50, 10});
    EXPECT_FALSE(row->isSelected()) << "the list was dragged";
    tap({50, 10});
    EXPECT_TRUE(row->isSelected());
    row->show({});
    EXPECT_FALSE(row->isVisible());
}

TEST_F(ComponentsTest, iconAndTextStandSideBySide)
{
    struct Case
    {
        const char* name;
        ui::IconLabel::Align side;
        bool isIconFirst;
        bool isColumn;
    };
    for (const Case& c :
         {Case{"left", ui::IconLabel::LEFT, true, false}, Case{"right", ui::IconLabel::RIGHT, false, false},
          Case{"top", ui::IconLabel::TOP, true, true}, Case{"bottom", ui::IconLabel::BOTTOM, false, true}})
    {
        SCOPED_TRACE(c.name);
        const auto label = engine::make<ui::IconLabel>();
        const auto icon = engine::make<Quad>(16.0F, 16.0F);
        label->setLabel("Gold");
        label->setIcon(icon);
        label->setIconAlign(c.side);
        label->setAlign(ui::IconLabel::CENTER);
        label->setSize(200, 80);
        label->validateNow();
        const Rect text = label->textField().bounds(label.get());
        const Rect picture = icon->bounds(label.get());
        const Rect& first = c.isIconFirst ? picture : text;
        const Rect& second = c.isIconFirst ? text : picture;
        const float firstEnd = c.isColumn ? first.bottom() : first.right();
        EXPECT_NEAR(c.isColumn ? second.y : second.x, firstEnd + ui::IconLabel::txtPad, 1);
        EXPECT_TRUE((Rect{0, 0, 200, 80}).contains({picture.x, picture.y}));
        EXPECT_LE(std::max(text.right(), picture.right()), 200);
    }
}
