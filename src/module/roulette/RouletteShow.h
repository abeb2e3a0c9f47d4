#pragma once

#include "engine/platform/Timer.h"

#include <functional>

/// The timing of a spin: a runner goes round the prizes, slows down and stops on the one that was drawn.
///
///     RouletteShow show{[this](int slot) { moveRunner(slot); }, [this] { celebrate(); }};
class RouletteShow
{
public:
    RouletteShow(std::function<void(int slot)> onStep, std::function<void()> onComplete);

    /// How many prizes there are.
    void setCount(int prizes) { count = prizes; }

    /// From wherever the runner stands.
    void startByResultIndex(int index);
    void stop();

    int currentIndex() const { return current; }

private:
    void tick();
    void step();

    std::function<void(int slot)> tellStep;
    std::function<void()> tellComplete;
    engine::Timer timer;
    int count = 0;
    int current = 0;
    int result = 0;
    int steps = 0;
    int slowSteps = 0; ///< Once there is one, every further step takes longer.
    int ticksToWait = 0;
    int ticksWaited = 0;
};
