#include "StageTest.h"
#include "core/view/TouchBlocker.h"
#include "uicomponents/Button.h"
#include "uicomponents/FocusManager.h"

using engine::Key;

namespace
{

/// Three buttons, A to C, each of which writes down its clicks.
class FocusTest : public StageTest, public engine::Tracked
{
protected:
    void SetUp() override
    {
        for (const char* const name : {"A", "B", "C"})
        {
            auto& button = page->addChild<ui::Button>(name);
            button.setName(name);
            button.setSize(100, 40);
            button.setY(static_cast<float>(page->childCount()) * 50);
            button.addEventListener(UiEvent::triggered, this, &FocusTest::onClick);
        }
        stage->addChild(page);
    }

    void onClick(Event& event) { clicks += event.target->name(); }

    std::string focusAfter(Key key, bool withShift = false)
    {
        stage->pressKey({.key = key, .withShift = withShift});
        stage->releaseKey({.key = key, .withShift = withShift});
        return stage->focus() ? stage->focus()->name() : "";
    }

    std::string walk(int steps)
    {
        std::string way;
        for (int step = 0; step < steps; ++step)
        {
            way += focusAfter(Key::tab);
        }
        return way;
    }

    std::shared_ptr<ui::Button> button(std::string_view name)
    {
        return std::dynamic_pointer_cast<ui::Button>(page->childByName(name)->shared_from_this());
    }

    std::shared_ptr<Container> page = engine::make<Container>();
    std::string clicks;
};

} // namespace

TEST_F(FocusTest, tabGoesRound)
{
    EXPECT_EQ(walk(4), "ABCA");
    EXPECT_EQ(focusAfter(Key::tab, true), "C");

    button("B")->setEnabled(false);
    EXPECT_EQ(walk(3), "ACA");
    button("B")->setEnabled(true);
    ui::setTabSettings(*button("C"), {.isEnabled = true, .index = 1});
    EXPECT_EQ(walk(3), "BCA") << "those without a number come first";

    const auto list = engine::make<Container>();
    list->addChild<ui::Button>("D").setName("D");
    page->addChild(list);
    ui::setTabSettings(*list, {.letsIn = false});
    ui::setTabSettings(*button("C"), {.isEnabled = true});
    EXPECT_EQ(walk(3), "BCA");
    ui::setTabSettings(*list, {.letsIn = true});
    EXPECT_EQ(walk(4), "BCDA");
}

TEST_F(FocusTest, whoLeavesLosesTheKeyboard)
{
    walk(2);
    const auto gone = button("B");
    page->removeChild(*gone);
    EXPECT_EQ(stage->focus(), nullptr);
    EXPECT_EQ(focusAfter(Key::space), "");
    EXPECT_EQ(clicks, "");
    EXPECT_EQ(walk(1), "A");
}

TEST_F(FocusTest, keysClickOnceAndOnlyWhereATapWould)
{
    const auto manager = ui::FocusManager::of(*stage);
    manager->setDefaultButton(button("C"));
    focusAfter(Key::enter);
    walk(1);
    focusAfter(Key::enter);
    EXPECT_EQ(std::exchange(clicks, ""), "CA") << "the default one, then the focused one";

    stage->pressKey({.key = Key::space});
    stage->pressKey({.key = Key::space, .isRepeated = true});
    stage->pressKey({.key = Key::enter, .isRepeated = true});
    stage->releaseKey({.key = Key::space});
    EXPECT_EQ(std::exchange(clicks, ""), "A");

    stage->pressKey({.key = Key::space});
    walk(1);
    stage->releaseKey({.key = Key::space});
    EXPECT_EQ(clicks, "") << "the keyboard had gone on";
    walk(2);

    auto& cover = stage->addChild<TouchBlocker>(576.0F, 960.0F);
    focusAfter(Key::space);
    focusAfter(Key::enter);
    EXPECT_EQ(clicks, "") << "a dialog lies above";
    cover.removeFromParent();
    focusAfter(Key::enter);
    EXPECT_EQ(clicks, "A");
}

TEST_F(FocusTest, aTouchBringsTheKeyboardWithoutAMark)
{
    const auto manager = ui::FocusManager::of(*stage);
    tap(*button("B"));
    EXPECT_EQ(stage->focus(), button("B").get());
    EXPECT_FALSE(manager->showFocusIndicator);
    EXPECT_EQ(walk(1), "C");
    EXPECT_TRUE(manager->showFocusIndicator);
}

TEST_F(FocusTest, aStageOwnsItsManager)
{
    std::weak_ptr<ui::FocusManager> manager;
    {
        const auto other = engine::make<engine::Stage>(100.0F, 100.0F);
        other->addChild<ui::Button>("alone");
        manager = ui::FocusManager::of(*other);
        EXPECT_FALSE(manager.expired());
    }
    EXPECT_TRUE(manager.expired());
}
