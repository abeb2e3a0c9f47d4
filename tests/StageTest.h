#pragma once

#include "core/layer/LayerManager.h"
#include "core/view/View.h"
#include "engine/display/Stage.h"
#include "engine/platform/MainLoop.h"

#include <gtest/gtest.h>

#include <cmath>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>

/// Writes down the events that it hears, as "change:2 ok:text ".
class Listener : public engine::Tracked
{
public:
    void hear(Event& event)
    {
        heard += event.type;
        if (const auto number = event.get<double>())
        {
            heard += ":" + engine::log::text(*number);
        }
        else if (const auto* const words = event.get<std::string>())
        {
            heard += ":" + *words;
        }
        heard += " ";
    }

    std::string take() { return std::exchange(heard, {}); }

private:
    std::string heard;
};

/// A stage with its layers, pictures of one colour, and a finger.
class TestStage
{
protected:
    TestStage()
    {
        View::asset = &pictures;
        LayerManager::ins().init(*stage);
    }

    ~TestStage()
    {
        stage->disposeChildren();
        View::asset = nullptr;
    }

    void addPicture(std::string_view name, float width, float height)
    {
        pictures.addTexture(std::string(name), Texture::fromColor(width, height));
    }

    void touch(TouchPhase phase, Point place, int finger = 1) { stage->touch(finger, phase, place); }

    void tap(Point place)
    {
        touch(TouchPhase::began, place);
        touch(TouchPhase::ended, place);
    }

    void tap(const DisplayObject& widget) { tap(middleOf(widget)); }
    void tap(std::string_view name) { tap(find(name)); }

    /// As if a button were tapped, wherever it lies.
    void press(std::string_view name) { find(name).dispatchEvent(UiEvent::triggered, {}, true); }

    /// Drags what lies in the middle of the stage up by some 90 points, and lets it come to rest.
    void scrollDown()
    {
        touch(TouchPhase::began, {200, 600});
        touch(TouchPhase::moved, {200, 590});
        touch(TouchPhase::moved, {200, 500});
        touch(TouchPhase::ended, {200, 500});
        engine::FrameClock::ins().advance(3);
    }

    Point middleOf(const DisplayObject& widget) const
    {
        const Rect area = widget.bounds(stage.get());
        return {area.x + area.width / 2, area.y + area.height / 2};
    }

    /// How far below the upper edge of the stage a widget begins.
    float topOf(std::string_view name) const { return find(name).bounds(stage.get()).y; }

    std::string textOf(std::string_view name) const { return find<TextField>(name).text(); }

    bool isShown(std::string_view name) const { return stage->findByName(name) != nullptr; }

    /// The widget with that name, wherever it is.
    template<class T = DisplayObject>
    T& find(std::string_view name) const
    {
        DisplayObject* const widget = stage->findByName(name);
        if (!widget)
        {
            throw std::out_of_range("there is no " + std::string(name));
        }
        return dynamic_cast<T&>(*widget);
    }

    engine::AssetManager pictures;
    std::shared_ptr<engine::Stage> stage = engine::make<engine::Stage>(576.0F, 960.0F);
};

/// The same, with time that stands still until it is told to pass.
class StageTest : public testing::Test, protected TestStage
{
protected:
    StageTest() { engine::MainLoop::ins().setSpeed(0); }

    /// In frames, as the application does it.
    static void pass(double seconds, int framesPerSecond = 60)
    {
        const long frames = std::lround(seconds * framesPerSecond);
        std::int64_t passed = 0;
        for (long frame = 1; frame <= frames; ++frame)
        {
            const std::int64_t now = frame * 1000 / framesPerSecond;
            engine::MainLoop::ins().skip(now - std::exchange(passed, now));
            engine::FrameClock::ins().advance(1.0 / framesPerSecond);
        }
    }

    Listener listener;
};
