#include "server/signIn/WebCall.h"

#include "utils/Names.h"

#include <charconv>
#include <limits>
#include <ranges>

using practice::Lord;
using practice::WebCall;

std::string WebCall::text(const std::string& name) const
{
    const auto value = query.find(name);
    return value == query.end() ? "" : value->second;
}

int WebCall::number(const std::string& name, int least, int most) const
{
    const std::string digits = text(name);
    const char* const end = digits.data() + digits.size();
    int value = 0;
    const auto [rest, error] = std::from_chars(digits.data(), end, value);
    if (error != std::errc() || rest != end || value < least || value > most)
    {
        throw WebError(name + " must be a number from " + std::to_string(least) + " to " +
                       std::to_string(most) + ", and is \"" + digits + "\"");
    }
    return value;
}

int WebCall::number(const std::string& name, int otherwise) const
{
    constexpr int most = std::numeric_limits<int>::max();
    return query.contains(name) ? number(name, -most, most) : otherwise;
}

Lord& WebCall::lord() const
{
    const std::string name = text("lord");
    auto lords = world.lords | std::views::values; // In whichever zone, players first.
    if (Lord* const lord = findNamed(lords, name, &Lord::name))
    {
        return *lord;
    }
    throw WebError("no lord is called \"" + name + "\"");
}
