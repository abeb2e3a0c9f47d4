/*
 * Joins a prefix, the value, the further values and a closing bracket into one line for the
 * engine's log at trace, warning or error level.
 */
#include "utils/Logger.h"

void Logger::log(const LogValue& data, const std::vector<LogValue>& more)
{
    engine::log::trace("{}", line("Info :[", data, more));
}

void Logger::logWarn(const LogValue& data, const std::vector<LogValue>& more)
{
    engine::log::warning("{}", line("Warnning# :[", data, more));
}

void Logger::logError(const LogValue& data, const std::vector<LogValue>& more)
{
    engine::log::error("{}", line("Error## :[", data, more));
}

std::string LogValue::join(const std::vector<LogValue>& values)
{
    std::string result;
    for (const LogValue& value : values)
    {
        // Comparing addresses finds the first place in the list, even when a later value has the
        // same text.
        result += (&value == &values.front() ? "" : ",") + value.content;
    }
    return result;
}

std::string Logger::line(std::string_view prefix, const LogValue& data, const std::vector<LogValue>& more)
{
    return std::string(prefix) + " " + data.text() + " " + LogValue::join(more) + " ]";
}
