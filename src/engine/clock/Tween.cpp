#include "engine/clock/FrameClock.h"
#include "engine/display/DisplayObject.h"

#include <algorithm>
#include <utility>

namespace engine
{

Tween::Tween(DisplayObject& object, double seconds, Easing curve)
    : target(&object), targetLifetime(object.lifetime()), duration(std::max(seconds, 0.0)), easing(curve)
{
}

Tween& Tween::moveToX(float x)
{
    return add([this] { return target->x(); }, [this](float value) { target->setX(value); }, x);
}

Tween& Tween::moveToY(float y)
{
    return add([this] { return target->y(); }, [this](float value) { target->setY(value); }, y);
}

Tween& Tween::scaleTo(float horizontal, float vertical)
{
    add([this] { return target->scaleX(); },
        [this](float value) { target->setScale(value, target->scaleY()); }, horizontal);
    return add([this] { return target->scaleY(); },
               [this](float value) { target->setScale(target->scaleX(), value); }, vertical);
}

Tween& Tween::fadeTo(float alpha)
{
    return add([this] { return target->alpha(); }, [this](float value) { target->setAlpha(value); }, alpha);
}

Tween& Tween::rotateTo(float radians)
{
    return add([this] { return target->rotation(); }, [this](float value) { target->setRotation(value); },
               radians);
}

Tween& Tween::change(float from, float to, std::function<void(float)> set)
{
    return add([from] { return from; }, std::move(set), to);
}

Tween& Tween::add(std::function<float()> get, std::function<void(float)> set, float to)
{
    changes.push_back({.from = 0, .to = to, .get = std::move(get), .set = std::move(set)});
    return *this;
}

Tween& Tween::after(double delaySeconds)
{
    delay = delaySeconds;
    return *this;
}

Tween& Tween::repeat(int times, bool backwards)
{
    remainingRuns = times;
    turnsBack = backwards;
    return *this;
}

Tween& Tween::then(const Tracked& owner, std::function<void()> call)
{
    end = {owner.lifetime(), std::move(call)};
    return *this;
}

Tween& Tween::onUpdate(const Tracked& owner, std::function<void()> call)
{
    update = {owner.lifetime(), std::move(call)};
    return *this;
}

void Tween::advance(double seconds)
{
    elapsed += seconds;
    if (isFinished() || elapsed < delay)
    {
        return;
    }
    if (!isStarted)
    {
        begin();
    }
    const double time = duration > 0 ? std::min((elapsed - delay) / duration, 1.0) : 1.0;
    apply(time);
    update();
    if (time >= 1 && !isFinished())
    {
        endRun();
    }
}

void Tween::begin()
{
    isStarted = true;
    for (Change& change : changes)
    {
        change.from = change.get();
    }
}

void Tween::apply(double time)
{
    const auto done = static_cast<float>(ease(easing, goesBack ? 1 - time : time));
    for (const Change& change : changes)
    {
        // Mixed from both ends, so that the last value is exactly the one that was asked for.
        change.set(change.from * (1 - done) + change.to * done);
    }
}

void Tween::endRun()
{
    if (remainingRuns == 1)
    {
        isDone = true;
        end();
        return;
    }
    remainingRuns -= remainingRuns > 0 ? 1 : 0;
    goesBack = turnsBack && !goesBack;
    elapsed = duration > 0 ? delay + std::fmod(elapsed - delay, duration) : delay;
}

} // namespace engine
