#pragma once

#include <array>
#include <ctime>
#include <string>
#include <string_view>

/// Writes a date by a mask, in English:
///
///     d 5, dd 05, ddd Mon, dddd Monday · m 1, mm 01, mmm Jan, mmmm January · y 5, yy 05, yyyy 2005
///     jj hour, nn minute, ss second, always with two digits
///
/// "short", "medium", "long" and "full" stand for common masks; everything else is copied.
struct DateFormatter
{
    static constexpr std::array<std::string_view, 12> months{"January",   "February", "March",    "April",
                                                             "May",       "June",     "July",     "August",
                                                             "September", "October",  "November", "December"};

    static std::string formatTo(const std::tm& date, std::string_view mask);
};
