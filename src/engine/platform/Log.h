#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <type_traits>

namespace engine::log
{

enum class Level
{
    trace,   ///< For developers; release builds may drop it.
    warning, ///< Something is missing, the game goes on.
    error    ///< A mistake; the tour fails when it finds one.
};

void write(Level level, std::string_view text);

/// How many errors have been written in this run.
int errorCount();

/// Tells somebody else about errors, too; nobody by an empty function.
void hearErrors(std::function<void(std::string_view)> listener);

/// Fills each "{}" with the next value.
std::string join(std::string_view pattern, std::initializer_list<std::string> values);

inline std::string text(std::string_view value)
{
    return std::string(value);
}

/// The shortest decimal form that reads back as the same number.
std::string decimal(double value);

template<class T>
requires requires(T value)
{
    std::to_string(value);
}
std::string text(T value)
{
    if constexpr (std::is_floating_point_v<T>)
    {
        return decimal(value);
    }
    else
    {
        return std::to_string(value);
    }
}

template<class... Values>
void trace(std::string_view pattern, const Values&... values)
{
    write(Level::trace, join(pattern, {text(values)...}));
}

template<class... Values>
void warning(std::string_view pattern, const Values&... values)
{
    write(Level::warning, join(pattern, {text(values)...}));
}

template<class... Values>
void error(std::string_view pattern, const Values&... values)
{
    write(Level::error, join(pattern, {text(values)...}));
}

} // namespace engine::log
