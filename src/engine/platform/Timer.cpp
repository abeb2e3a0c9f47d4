/*
 * Builds repeating timers on the main loop's callAt(), booking the next firing each time one
 * happens. The State holds the token `run` that a booking depends on: dropping it cancels the
 * booking, and its presence means that the timer runs. Timer itself only steers this State.
 */
#include "engine/platform/Timer.h"

#include "engine/platform/MainLoop.h"

#include <algorithm>
#include <cstdint>
#include <utility>

namespace engine
{

struct Timer::State : std::enable_shared_from_this<State>
{
    int interval;
    std::function<void()> call;
    int repeats;
    int fired = 0;
    std::int64_t due = 0;
    std::shared_ptr<const void> run; ///< What the main loop waits for on our behalf; gone when stopped.

    // An interval of 0 or less becomes 1, so the next firing lies ahead.
    State(int milliseconds, std::function<void()> callback, int times)
        : interval(std::max(1, milliseconds)), call(std::move(callback)), repeats(times)
    {
    }

    bool isUsedUp() const { return repeats > 0 && fired >= repeats; }

    void waitUntil(std::int64_t moment)
    {
        due = moment;
        // Replacing the token also cancels an earlier booking, which setInterval() relies on.
        run = std::make_shared<char>();
        MainLoop::ins().callAt(due, run, [self = weak_from_this()] { fire(self.lock()); });
    }

    /// Holds the timer for as long as its call runs: the call may well destroy it.
    static void fire(const std::shared_ptr<State>& self)
    {
        // Counting and booking come before the call, so that the call can stop() or change the
        // timer; booked afterwards, a stopped timer would start again.
        ++self->fired;
        if (self->isUsedUp())
        {
            self->run.reset();
        }
        else
        {
            // Keeps the beat when a call was a little late, and leaves out what was missed altogether.
            const std::int64_t next = self->due + self->interval;
            // With interval 100 and due 1000, a firing at 1030 books 1100, but one at 1250 books
            // 1350.
            const std::int64_t now = MainLoop::ins().milliseconds();
            self->waitUntil(next > now ? next : now + self->interval);
        }
        self->call();
    }
};

Timer::Timer(int milliseconds, std::function<void()> call, int repeats)
    : state(std::make_shared<State>(milliseconds, std::move(call), repeats))
{
}

Timer::~Timer()
{
    // Null after the timer was moved from.
    if (state)
    {
        stop();
    }
}

Timer::Timer(Timer&&) noexcept = default;

Timer& Timer::operator=(Timer&& other) noexcept
{
    // The timer held here before lives on in `other` and ends with it.
    std::swap(state, other.state);
    return *this;
}

void Timer::start()
{
    if (!isRunning() && !state->isUsedUp())
    {
        // A whole interval again, even after a pause in the middle of one.
        state->waitUntil(MainLoop::ins().milliseconds() + state->interval);
    }
}

void Timer::stop()
{
    state->run.reset();
}

void Timer::reset()
{
    stop();
    state->fired = 0;
}

bool Timer::isRunning() const
{
    return state->run != nullptr;
}

int Timer::fired() const
{
    return state->fired;
}

void Timer::setInterval(int milliseconds)
{
    state->interval = std::max(1, milliseconds);
    if (isRunning())
    {
        state->waitUntil(MainLoop::ins().milliseconds() + state->interval);
    }
}

void Timer::once(const Tracked& owner, int milliseconds, std::function<void()> call)
{
    MainLoop& loop = MainLoop::ins();
    loop.callAt(loop.milliseconds() + std::max(0, milliseconds), owner.lifetime(), std::move(call));
}

} // namespace engine
