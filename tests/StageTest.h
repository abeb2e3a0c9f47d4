#pragma once

#include "core/layer/LayerManager.h"
#include "core/view/View.h"
#include "engine/display/Stage.h"
#include "engine/platform/MainLoop.h"

#include <gtest/gtest.h>

#include <cmath>
#include <memory>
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

/// Drags what lies in the middle of the stage up by some 90 points, and lets it come to rest.
inline void scrollDown(engine::Stage& stage)
{
    for (const auto& [phase, y] : {std::pair(TouchPhase::began, 600.F),
                                   {TouchPhase::moved, 590.F},
                                   {TouchPhase::moved, 500.F},
                                   {TouchPhase::ended, 500.F}})
    {
        stage.touch(1, phase, {200, y});
    }
    engine::FrameClock::ins().advance(3);
}

/// A stage with its layers, pictures of one colour, a finger, and time that stands still until it is told to
/// pass.
class StageTest : public testing::Test
{
protected:
    StageTest()
    {
        engine::MainLoop::ins().setSpeed(0);
        View::asset = &pictures;
        LayerManager::ins().init(*stage);
    }

    ~StageTest() override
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

    Point middleOf(const DisplayObject& widget) const
    {
        const Rect area = widget.bounds(stage.get());
        return {area.x + area.width / 2, area.y + area.height / 2};
    }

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

    /// The widget with that name, wherever it is.
    template<class T = DisplayObject>
    T& find(std::string_view name) const
    {
        return dynamic_cast<T&>(*stage->findByName(name));
    }

    engine::AssetManager pictures;
    std::shared_ptr<engine::Stage> stage = engine::make<engine::Stage>(576.0F, 960.0F);
    Listener listener;
};
