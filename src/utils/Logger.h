#pragma once

#include "core/Singleton.h"
#include "engine/platform/Log.h"

#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

/// A value as it reads in a line of the log: a text or number, a list, a class, or nothing.
class LogValue
{
public:
    LogValue() = default;
    LogValue(std::nullptr_t) {}

    template<class T>
    requires requires(T value) { engine::log::text(value); }
    LogValue(const T& value) : isAbsent(false), content(engine::log::text(value)) {}

    template<class T>
    LogValue(const std::vector<T>& list) : LogValue(join({list.begin(), list.end()}))
    {
    }

    static LogValue ofClass(std::string_view name) { return "[class " + std::string(name) + "]"; }

    /// The values with commas between them; an absent one leaves a gap.
    static std::string join(const std::vector<LogValue>& values);

    std::string text() const { return isAbsent ? "null" : content; }

private:
    bool isAbsent = true;
    std::string content;
};

/// Diagnostics for developers, one line each: a value in brackets, and more values behind it.
class Logger : public Singleton<Logger>
{
public:
    void log(const LogValue& data = {}, const std::vector<LogValue>& more = {});
    void logWarn(const LogValue& data = {}, const std::vector<LogValue>& more = {});
    void logError(const LogValue& data = {}, const std::vector<LogValue>& more = {});

private:
    static std::string line(std::string_view prefix, const LogValue& data, const std::vector<LogValue>& more);
};
