#pragma once

#include "engine/Lifetime.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

namespace engine
{

/// Delivers everything that happens, one thing after another on the one thread: due timers, network data,
/// finished downloads. Tests and the tour let its time run by hand or faster than the wall clock.
class MainLoop
{
public:
    static MainLoop& ins();

    /// Milliseconds since the start, for measuring. Time that was skipped counts.
    std::int64_t milliseconds() const;

    /// How far the device's clocks are ahead of the real ones.
    std::int64_t millisecondsAhead() const;

    /// Asked in every turn: sockets, transfers and the like. It ends with its owner.
    void addSource(const Tracked& owner, std::function<void()> poll);

    /// Runs in the next turn.
    void post(const Tracked& owner, std::function<void()> call);

    /// One turn: sources, posted calls, due timers.
    void turn();

    /// Turns until the condition holds or the time is over, and says whether it holds. For tests.
    bool turnUntil(const std::function<bool()>& condition, int timeoutMilliseconds = 5000);

    /// Lets timers believe that so much time has passed, in one go, and runs those that became due in order.
    void skip(std::int64_t milliseconds);

    /// Lets the device believe that it has slept so long: its clocks have gone on, timers haven't. For tests.
    void sleep(std::int64_t milliseconds);

    /// How many milliseconds pass in a real one; 0 leaves time to skip() alone.
    void setSpeed(double factor);

    /// Milliseconds until the next timer or posted call is due; -1 without one. The application sleeps so
    /// long when nothing moves.
    std::int64_t untilNextTimer() const;

    /// Keeps something alive until the running event has been dealt with.
    void keepForThisTurn(std::shared_ptr<const void> object);

    /// Lets go of that; every turn ends so.
    void endTurn();

private:
    friend class Timer;
    struct State;

    MainLoop();

    /// Calls at that moment, unless the owner is gone by then.
    void callAt(std::int64_t moment, std::weak_ptr<const void> owner, std::function<void()> call);

    std::shared_ptr<State> state;
};

} // namespace engine
