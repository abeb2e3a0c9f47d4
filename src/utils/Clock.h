#pragma once

#include "engine/platform/Timer.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Alarm;

/// A clock of whole seconds that can be started at any time. It corrects its own drift without ever leaving
/// out a second, so every alarm goes off.
class Clock : public std::enable_shared_from_this<Clock>
{
public:
    using AlarmPtr = std::shared_ptr<Alarm>;
    using Callback = std::function<void()>;

    /// Starts a clock, which is the one of getInstance() from then on.
    static Clock& initialClock(int startTime);
    static Clock* getInstance();

    int start_time() const { return startTime; }
    int current_time() const;

    /// Calls back once, when that second comes; at once when it is now. A second that is over never comes.
    AlarmPtr addAlarm(int time, const Callback& callback);

    /// Calls back every second, and `complete` in place of it at the end second and later.
    AlarmPtr addTimer(int time, Callback callback, Callback complete = nullptr);

    void removeAlarm(Alarm& alarm);
    void resetAlarm(Alarm& alarm, int newTime);

    /// Stands still for ever, without alarms.
    void destroy();

    /// A half second by the counter of milliseconds.
    void tick(std::int64_t milliseconds);

    /// A time in seconds since 1970, in the device's time zone.
    static std::string TimeStampToDateString(std::int64_t timeStamp,
                                             std::string_view format = "yyyy/mm/dd   jj:nn");

private:
    Clock(int time, std::int64_t milliseconds);

    void advance();
    void ringAlarms();
    void runTimers();
    void unlist(const Alarm& alarm);

    int startTime;
    int clockTime;
    std::int64_t startedAt; ///< Milliseconds.
    std::int64_t tickDueAt; ///< Milliseconds.
    int halfSeconds = 0;    ///< Not yet turned into a second.
    std::map<int, std::vector<AlarmPtr>> alarms;
    std::vector<AlarmPtr> timers;
    engine::Timer ticker;
};

/// A call that waits on a Clock.
class Alarm : public std::enable_shared_from_this<Alarm>
{
public:
    enum class Type
    {
        alarm, ///< Calls once.
        timer  ///< Calls every second until its end.
    };

    void stop();
    void resetTime(int newTime);

    Type type() const { return kind; }
    int time() const { return when; }
    bool active() const { return isActive; }

private:
    friend class Clock;

    Alarm(std::weak_ptr<Clock> owner, Type alarmType, int second, Clock::Callback onTime,
          Clock::Callback onEnd);

    std::weak_ptr<Clock> clock;
    Type kind;
    int when;
    Clock::Callback callback;
    Clock::Callback complete;
    bool isActive = true;
};
