#include "engine/platform/MainLoop.h"

#include "engine/Guarded.h"
#include "engine/OwnedCall.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <map>
#include <optional>
#include <thread>
#include <utility>

namespace engine
{

namespace
{
using SteadyClock = std::chrono::steady_clock;

} // namespace

struct MainLoop::State
{
    const SteadyClock::time_point start = SteadyClock::now();

    // What has passed until the speed was last changed, and when that was.
    double passedMilliseconds = 0;
    SteadyClock::time_point countedSince = start;
    double speed = 1;
    std::int64_t slept = 0;

    std::vector<OwnedCall> sources;
    std::vector<OwnedCall> posted;
    std::multimap<std::int64_t, OwnedCall> timed; ///< By the moment when they are due.
    std::vector<std::shared_ptr<const void>> kept;

    double now() const
    {
        const std::chrono::duration<double, std::milli> real = SteadyClock::now() - countedSince;
        return passedMilliseconds + real.count() * speed;
    }

    void dropCancelled()
    {
        while (!timed.empty() && timed.begin()->second.owner.expired())
        {
            timed.erase(timed.begin());
        }
    }

    /// Takes out the first call that is due at that moment or earlier.
    std::optional<std::pair<std::int64_t, OwnedCall>> takeDue(std::int64_t moment)
    {
        dropCancelled();
        if (timed.empty() || timed.begin()->first > moment)
        {
            return std::nullopt;
        }
        const auto node = timed.extract(timed.begin());
        return std::pair(node.key(), std::move(node.mapped()));
    }
};

MainLoop::MainLoop() : state(std::make_shared<State>())
{
}

MainLoop& MainLoop::ins()
{
    static MainLoop* const loop = new MainLoop; // Never destroyed: timers may still end after main().
    return *loop;
}

std::int64_t MainLoop::milliseconds() const
{
    return static_cast<std::int64_t>(state->now());
}

std::int64_t MainLoop::millisecondsAhead() const
{
    const std::chrono::duration<double, std::milli> real = SteadyClock::now() - state->start;
    return std::llround(state->now() - real.count()) + state->slept;
}

void MainLoop::addSource(const Tracked& owner, std::function<void()> poll)
{
    state->sources.push_back({owner.lifetime(), std::move(poll)});
}

void MainLoop::post(const Tracked& owner, std::function<void()> call)
{
    state->posted.push_back({owner.lifetime(), std::move(call)});
}

void MainLoop::callAt(std::int64_t moment, std::weak_ptr<const void> owner, std::function<void()> call)
{
    state->timed.emplace(moment, OwnedCall{std::move(owner), std::move(call)});
}

void MainLoop::turn()
{
    std::erase_if(state->sources, [](const OwnedCall& source) { return source.owner.expired(); });
    const std::vector<OwnedCall> sources = state->sources; // A source may add another one.
    for (const OwnedCall& source : sources)
    {
        callGuarded("a source", source);
    }
    for (const OwnedCall& call : std::exchange(state->posted, {}))
    {
        callGuarded("a posted call", call);
    }
    // What becomes due meanwhile waits for the next turn: a timer without a pause must not hold up the rest.
    const std::int64_t now = milliseconds();
    while (const auto due = state->takeDue(now))
    {
        callGuarded("a timer", due->second);
    }
    endTurn();
}

bool MainLoop::turnUntil(const std::function<bool()>& condition, int timeoutMilliseconds)
{
    const auto end = SteadyClock::now() + std::chrono::milliseconds(timeoutMilliseconds);
    while (!condition())
    {
        if (SteadyClock::now() >= end)
        {
            return false;
        }
        turn();
        std::this_thread::sleep_for(std::chrono::milliseconds(1)); // Leaves the processor to who answers.
    }
    return true;
}

void MainLoop::skip(std::int64_t milliseconds)
{
    const double end = state->now() + static_cast<double>(milliseconds);
    while (const auto due = state->takeDue(static_cast<std::int64_t>(end)))
    {
        state->passedMilliseconds += std::max(0.0, static_cast<double>(due->first) - state->now());
        callGuarded("a timer", due->second);
    }
    state->passedMilliseconds += std::max(0.0, end - state->now());
}

void MainLoop::sleep(std::int64_t milliseconds)
{
    state->slept += milliseconds;
}

void MainLoop::setSpeed(double factor)
{
    state->passedMilliseconds = state->now();
    state->countedSince = SteadyClock::now();
    state->speed = factor;
}

std::int64_t MainLoop::untilNextTimer() const
{
    state->dropCancelled();
    if (!state->posted.empty())
    {
        return 0;
    }
    if (state->timed.empty())
    {
        return -1;
    }
    return std::max<std::int64_t>(0, state->timed.begin()->first - milliseconds());
}

void MainLoop::keepForThisTurn(std::shared_ptr<const void> object)
{
    state->kept.push_back(std::move(object));
}

void MainLoop::endTurn()
{
    std::exchange(state->kept, {}).clear();
}

} // namespace engine
