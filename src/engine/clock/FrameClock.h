#pragma once

#include "engine/Lifetime.h"
#include "engine/OwnedCall.h"
#include "engine/clock/Easing.h"

#include <functional>
#include <initializer_list>
#include <memory>
#include <vector>

namespace engine
{

class DisplayObject;

/// Something that moves with the frames.
class Animated
{
public:
    virtual ~Animated() = default;
    virtual void advance(double seconds) = 0;
    virtual bool isFinished() const { return false; }
};

/// A call that waits on the frame clock.
class DelayedCall : public Animated
{
public:
    DelayedCall(const Tracked& owner, double seconds, std::function<void()> call);

    void cancel() { isDone = true; }
    void advance(double seconds) override;
    bool isFinished() const override { return isDone || owner.expired(); }

private:
    std::weak_ptr<const void> owner;
    double remaining;
    std::function<void()> call;
    bool isDone = false;
};

/// Changes properties of a display object over time and ends with it.
///
///     clock.tween(panel, 0.3, Easing::easeOut).moveTo(0, 0).fadeTo(1).then(*this, [this] { onOpened(); });
class Tween : public Animated
{
public:
    Tween(DisplayObject& target, double seconds, Easing easing);

    Tween& moveTo(float x, float y) { return moveToX(x).moveToY(y); }
    Tween& moveToX(float x);
    Tween& moveToY(float y);
    Tween& scaleTo(float both) { return scaleTo(both, both); }
    Tween& scaleTo(float horizontal, float vertical);
    Tween& fadeTo(float alpha);
    Tween& rotateTo(float radians);

    /// Any number that the target's owner can set.
    Tween& change(float from, float to, std::function<void(float)> set);

    Tween& after(double delaySeconds);

    /// How often it runs in all, 0 for ever; with `backwards` every second run goes back.
    Tween& repeat(int times, bool backwards = false);

    /// Runs at the end, unless the owner is gone or the tween was cancelled.
    Tween& then(const Tracked& owner, std::function<void()> call);
    Tween& onUpdate(const Tracked& owner, std::function<void()> call);

    bool moves(const DisplayObject& object) const { return &object == target; }

    /// Leaves the target as it is now.
    void cancel() { isDone = true; }

    void advance(double seconds) override;
    bool isFinished() const override { return isDone || targetLifetime.expired(); }

private:
    struct Change
    {
        float from;
        float to;
        std::function<float()> get; ///< Asked when the tween starts moving, after its delay.
        std::function<void(float)> set;
    };

    Tween& add(std::function<float()> get, std::function<void(float)> set, float to);
    void begin();
    void apply(double time);
    void endRun();

    DisplayObject* target;
    std::weak_ptr<const void> targetLifetime;
    double duration;
    Easing easing;
    double delay = 0;
    double elapsed = 0;
    int remainingRuns = 1; ///< With this one; 0: for ever.
    bool turnsBack = false;
    bool goesBack = false;
    bool isStarted = false;
    bool isDone = false;
    std::vector<Change> changes;
    OwnedCall end;
    OwnedCall update;
};

/// Moves everything that moves with the frames. It stands still while the app is in the background.
class FrameClock
{
public:
    static FrameClock& ins();

    /// Adding something twice is harmless.
    void add(std::shared_ptr<Animated> animated);
    void remove(const Animated& animated);

    /// The clock owns the tween and drops it when it ends: set it up in the same statement.
    Tween& tween(DisplayObject& target, double seconds, Easing easing = Easing::linear);
    std::shared_ptr<DelayedCall> delayCall(const Tracked& owner, double seconds, std::function<void()> call);

    /// Cancels every tween of the object.
    void removeTweens(const DisplayObject& target);

    void advance(double seconds);

    /// Whether nothing is moving, so that no frame has to come.
    bool isIdle() const;

private:
    std::vector<std::shared_ptr<Animated>> running; ///< Null: removed since the last frame.
};

} // namespace engine
