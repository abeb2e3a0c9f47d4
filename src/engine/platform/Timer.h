#pragma once

#include "engine/Lifetime.h"

#include <functional>
#include <memory>

namespace engine
{

/// Calls back every so many milliseconds from start() on, also while the app is in the background. It ends
/// with its destruction, so a member never outlives its owner.
class Timer
{
public:
    /// `repeats`: how often it fires, 0 for ever.
    Timer(int milliseconds, std::function<void()> call, int repeats = 0);
    ~Timer();
    Timer(Timer&&) noexcept;
    Timer& operator=(Timer&&) noexcept;

    /// Begins, or goes on counting; does nothing while it runs or when it has fired as often as it may.
    void start();

    /// Pauses; the count of firings stays.
    void stop();

    /// Stops and counts from 0 again.
    void reset();

    bool isRunning() const;
    int fired() const;

    /// A running timer waits the new time from now on.
    void setInterval(int milliseconds);

    /// One call after a while, unless the owner is gone by then.
    static void once(const Tracked& owner, int milliseconds, std::function<void()> call);

private:
    struct State;
    std::shared_ptr<State> state;
};

} // namespace engine
