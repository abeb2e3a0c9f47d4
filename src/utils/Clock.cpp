/*
 * Counts whole seconds with a half-second ticker and calls back what waits for them. tick()
 * compares the time with when it was due and gathers half seconds; two of them make advance() move
 * on by one second, ring that second's alarms and then run the timers. Alarms are listed by their
 * second, timers in one common list. An Alarm holds its clock weakly, so stopping or resetting it
 * does nothing once the clock is gone.
 */
#include "utils/Clock.h"

#include "engine/platform/MainLoop.h"
#include "engine/platform/WallClock.h"
#include "utils/DateFormatter.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr int halfSecond = 500;

std::shared_ptr<Clock>& instance()
{
    static std::shared_ptr<Clock> clock;
    return clock;
}

} // namespace

// Drops the shared pointer to the previous clock, so a reference from an earlier call must not be
// used afterwards.
Clock& Clock::initialClock(int startTime)
{
    instance().reset(new Clock(startTime, engine::MainLoop::ins().milliseconds()));
    return *instance();
}

// Null until initialClock() has been called.
Clock* Clock::getInstance()
{
    return instance().get();
}

// `ticker` is the last member, so it is built after the values its call reads and destroyed before
// them.
Clock::Clock(int time, std::int64_t milliseconds)
    : startTime(time), clockTime(time), startedAt(milliseconds), tickDueAt(milliseconds),
      ticker(halfSecond, [this] { tick(engine::MainLoop::ins().milliseconds()); })
{
    ticker.start();
}

int Clock::current_time() const
{
    const auto elapsed = engine::MainLoop::ins().milliseconds() - startedAt;
    return clockTime == 0 ? startTime + static_cast<int>(elapsed / 1000) : clockTime;
}

Clock::AlarmPtr Clock::addAlarm(int time, const Callback& callback)
{
    AlarmPtr alarm(new Alarm(weak_from_this(), Alarm::Type::alarm, time, callback, nullptr));
    if (time == clockTime)
    {
        alarm->isActive = false;
        callback();
    }
    else
    {
        alarms[time].push_back(alarm);
    }
    return alarm;
}

Clock::AlarmPtr Clock::addTimer(int time, Callback callback, Callback complete)
{
    if (!complete)
    {
        // Without an end call of its own, a timer calls `callback` at the end second too. The copy
        // has to be made before `callback` is moved away below.
        complete = callback;
    }
    AlarmPtr timer(new Alarm(weak_from_this(), Alarm::Type::timer, time, std::move(callback), complete));
    if (time == clockTime)
    {
        timer->isActive = false;
        complete();
    }
    else
    {
        timers.push_back(timer);
    }
    return timer;
}

void Clock::removeAlarm(Alarm& alarm)
{
    if (alarm.isActive)
    {
        alarm.isActive = false;
        unlist(alarm);
    }
}

// The order matters: unlist() searches under the old second, so `when` changes last. `kept` holds
// the alarm while the list drops its pointer. A timer that is still active is in its list already
// and just gets a new end.
void Clock::resetAlarm(Alarm& alarm, int newTime)
{
    const AlarmPtr kept = alarm.shared_from_this();
    if (alarm.kind == Alarm::Type::alarm)
    {
        unlist(alarm);
        alarms[newTime].push_back(kept);
    }
    else if (!alarm.isActive)
    {
        timers.push_back(kept);
    }
    alarm.when = newTime;
}

void Clock::unlist(const Alarm& alarm)
{
    const auto isIt = [&alarm](const AlarmPtr& other) { return other.get() == &alarm; };
    std::erase_if(timers, isIt);
    if (const auto list = alarms.find(alarm.when); list != alarms.end())
    {
        std::erase_if(list->second, isIt);
        if (list->second.empty())
        {
            alarms.erase(list);
        }
    }
}

void Clock::destroy()
{
    ticker.stop();
    alarms.clear();
}

// Makes up for at most one half second per call, so a long delay is caught up over several ticks
// and no second is left out. With a start at 0, a first tick at 1000 was due at 500: the drift of
// 500 adds a half second, the tick itself another, and the clock advances. A tick that is a half
// second early cancels itself out.
void Clock::tick(std::int64_t milliseconds)
{
    tickDueAt += halfSecond;
    const std::int64_t drift = milliseconds - tickDueAt;
    if (drift >= halfSecond)
    {
        tickDueAt += halfSecond;
        ++halfSeconds;
    }
    else if (drift <= -halfSecond)
    {
        tickDueAt -= halfSecond;
        --halfSeconds;
    }

    if (++halfSeconds >= 2)
    {
        halfSeconds -= 2;
        advance();
    }
}

void Clock::advance()
{
    const std::shared_ptr<Clock> kept = shared_from_this(); // A call may start another clock.
    ++clockTime;
    ringAlarms();
    runTimers();
}

void Clock::ringAlarms()
{
    const int now = clockTime;
    // Looks the list up anew each time, because a callback may add, stop or reset alarms and so
    // change or erase it. The alarm is removed before its call, which lets it reset itself there.
    for (auto list = alarms.find(now); list != alarms.end(); list = alarms.find(now))
    {
        const AlarmPtr alarm = list->second.front();
        removeAlarm(*alarm);
        alarm->callback();
    }
}

void Clock::runTimers()
{
    // Works on a copy, because the calls may change `timers`. A timer added by one of them is
    // first called in the next second.
    const std::vector<AlarmPtr> running = timers;
    for (const AlarmPtr& timer : running)
    {
        if (!timer->isActive)
        {
            continue; // Another one has stopped it just now.
        }
        // Also ends a timer whose end was already over when it was added or reset.
        if (timer->when <= clockTime)
        {
            removeAlarm(*timer);
            timer->complete();
        }
        else
        {
            timer->callback();
        }
    }
}

std::string Clock::TimeStampToDateString(std::int64_t timeStamp, std::string_view format)
{
    return DateFormatter::formatTo(engine::localTime(timeStamp), format);
}

Alarm::Alarm(std::weak_ptr<Clock> owner, Type alarmType, int second, Clock::Callback onTime,
             Clock::Callback onEnd)
    : clock(std::move(owner)), kind(alarmType), when(second), callback(std::move(onTime)),
      complete(std::move(onEnd))
{
}

void Alarm::stop()
{
    if (const auto owner = clock.lock())
    {
        owner->removeAlarm(*this);
    }
}

void Alarm::resetTime(int newTime)
{
    if (const auto owner = clock.lock())
    {
        owner->resetAlarm(*this, newTime);
        // Set only now, since resetAlarm() needs the old state to tell whether a timer is still
        // listed.
        isActive = true;
    }
}
