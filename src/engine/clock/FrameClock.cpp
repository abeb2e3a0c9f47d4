#include "engine/clock/FrameClock.h"

#include "engine/Guarded.h"

#include <algorithm>
#include <utility>

namespace engine
{

DelayedCall::DelayedCall(const Tracked& caller, double seconds, std::function<void()> callback)
    : owner(caller.lifetime()), remaining(seconds), call(std::move(callback))
{
}

void DelayedCall::advance(double seconds)
{
    remaining -= seconds;
    if (remaining <= 0 && !isFinished())
    {
        isDone = true;
        call();
    }
}

FrameClock& FrameClock::ins()
{
    static FrameClock* const clock = new FrameClock; // Never destroyed: what moves may outlive main().
    return *clock;
}

void FrameClock::add(std::shared_ptr<Animated> animated)
{
    if (std::ranges::find(running, animated) == running.end())
    {
        running.push_back(std::move(animated));
    }
}

void FrameClock::remove(const Animated& animated)
{
    std::ranges::replace_if(
        running, [&animated](const auto& each) { return each.get() == &animated; }, nullptr);
}

Tween& FrameClock::tween(DisplayObject& target, double seconds, Easing easing)
{
    const auto tween = std::make_shared<Tween>(target, seconds, easing);
    running.push_back(tween);
    return *tween;
}

std::shared_ptr<DelayedCall> FrameClock::delayCall(const Tracked& owner, double seconds,
                                                   std::function<void()> call)
{
    auto delayed = std::make_shared<DelayedCall>(owner, seconds, std::move(call));
    running.push_back(delayed);
    return delayed;
}

void FrameClock::removeTweens(const DisplayObject& target)
{
    for (const auto& animated : running)
    {
        if (auto* const tween = dynamic_cast<Tween*>(animated.get()); tween && tween->moves(target))
        {
            tween->cancel();
        }
    }
}

void FrameClock::advance(double seconds)
{
    // What is added meanwhile begins with the next frame.
    const std::size_t count = running.size();
    for (std::size_t index = 0; index < count; ++index)
    {
        if (const std::shared_ptr<Animated> animated = running[index]; animated && !animated->isFinished())
        {
            callGuarded("an animation", [&] { animated->advance(seconds); });
        }
    }
    std::erase_if(running, [](const auto& animated) { return !animated || animated->isFinished(); });
}

bool FrameClock::isIdle() const
{
    return std::ranges::none_of(running,
                                [](const auto& animated) { return animated && !animated->isFinished(); });
}

} // namespace engine
