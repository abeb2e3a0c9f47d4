/*
 * Writes a date by a mask of letters. formatTo() first replaces a named mask such as "medium" by
 * its letters, then cuts the result into runs of one repeated character. field() turns each run
 * into a part of the date by its letter and length, and returns a character without a meaning as
 * it stands.
 */
#include "utils/DateFormatter.h"

#include <array>
#include <utility>

namespace
{

constexpr std::array<std::string_view, 7> weekdays{"Sunday",   "Monday", "Tuesday", "Wednesday",
                                                   "Thursday", "Friday", "Saturday"};
constexpr std::array<std::pair<std::string_view, std::string_view>, 4> namedMasks{
    {{"short", "m/d/y"},
     {"medium", "mmm d, yyyy"},
     {"long", "mmmm d, yyyy"},
     {"full", "dddd, mmmm d, yyyy"}}};

std::string twoDigits(int number)
{
    return (number < 10 ? "0" : "") + std::to_string(number);
}

/// One or two letters give the number, three the short name, more the full one.
std::string numberOrName(std::size_t letters, int number, std::string_view name)
{
    switch (letters)
    {
    case 1:
        return std::to_string(number);
    case 2:
        return twoDigits(number);
    case 3:
        return std::string(name.substr(0, 3));
    default:
        return std::string(name);
    }
}

// For 2005, "y" gives "5", "yy" gives "05" and a longer run "2005".
std::string year(std::size_t letters, int number)
{
    if (letters > 2)
    {
        return std::to_string(number);
    }
    return letters == 1 ? std::to_string(number % 100) : twoDigits(number % 100);
}

std::string field(const std::tm& date, char letter, std::size_t letters)
{
    switch (letter)
    {
    case 'd':
        // The name is looked up even when just the number is wanted, so a weekday outside 0 to 6
        // throws std::out_of_range in either case.
        return numberOrName(letters, date.tm_mday, weekdays.at(date.tm_wday));
    case 'm':
        return numberOrName(letters, date.tm_mon + 1, DateFormatter::months.at(date.tm_mon));
    case 'y':
        return year(letters, date.tm_year + 1900);
    // Hours, minutes and seconds have two digits however long the run is.
    case 'j':
        return twoDigits(date.tm_hour);
    case 'n':
        return twoDigits(date.tm_min);
    case 's':
        return twoDigits(date.tm_sec);
    default:
        return std::string(letters, letter);
    }
}

std::string withoutNames(std::string mask)
{
    // The order of the table decides, not the place in the mask: with both "long" and "short" in
    // it, "short" is replaced and "long" stays.
    for (const auto& [name, pattern] : namedMasks)
    {
        if (mask.find(name) == std::string::npos)
        {
            continue;
        }
        // Goes on behind the inserted pattern, so that isn't searched again.
        for (std::size_t found = mask.find(name); found != std::string::npos;
             found = mask.find(name, found + pattern.size()))
        {
            mask.replace(found, name.size(), pattern);
        }
        break; // Only the first name counts.
    }
    return mask;
}

} // namespace

// On 5 March 2024, "d/m/yy" falls into the runs "d", "/", "m", "/" and "yy" and gives "5/3/24".
// Letters can't be quoted: a "d" or "s" inside a plain word of the mask is replaced as well.
std::string DateFormatter::formatTo(const std::tm& date, std::string_view mask)
{
    const std::string pattern = withoutNames(std::string(mask));
    std::string result;
    for (std::size_t begin = 0; begin < pattern.size();)
    {
        std::size_t end = pattern.find_first_not_of(pattern[begin], begin);
        end = end == std::string::npos ? pattern.size() : end;
        result += field(date, pattern[begin], end - begin);
        begin = end;
    }
    return result;
}
