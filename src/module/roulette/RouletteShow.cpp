#include "module/roulette/RouletteShow.h"

#include <utility>

namespace
{

constexpr int TIME_SIZE = 20;        ///< Milliseconds of a tick.
constexpr int STEPS_HIGH_SPEED = 50; ///< At least, before the runner slows down.
constexpr int STEPS_DECAY = 4;       ///< It begins to so far from the result.
constexpr int A = 2;                 ///< By so many ticks each slow step takes longer than the last.

} // namespace

RouletteShow::RouletteShow(std::function<void(int slot)> onStep, std::function<void()> onComplete)
    : tellStep(std::move(onStep)), tellComplete(std::move(onComplete)), timer(TIME_SIZE, [this] { tick(); })
{
}

void RouletteShow::startByResultIndex(int index)
{
    if (count == 0)
    {
        return;
    }
    stop();
    result = index;
    steps = slowSteps = ticksToWait = ticksWaited = 0;
    timer.start();
}

void RouletteShow::stop()
{
    timer.reset();
}

void RouletteShow::tick()
{
    if (ticksWaited >= ticksToWait)
    {
        if (slowSteps > STEPS_DECAY || count == 0) // The prizes may have gone meanwhile.
        {
            stop();
            tellComplete();
            return;
        }
        step();
    }
    ticksWaited += slowSteps > 0 ? 1 : 0;
}

void RouletteShow::step()
{
    current = (current + 1) % count;
    tellStep(current);
    const int distance = (result - current + count) % count;
    if (slowSteps > 0 || (steps >= STEPS_HIGH_SPEED && distance == STEPS_DECAY % count))
    {
        ++slowSteps;
        ticksToWait += A;
        ticksWaited = 0;
    }
    ++steps;
}
