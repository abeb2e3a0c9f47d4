/*
 * Reads values of a wanted type out of a style's table. For the typed getters, a missing name and
 * an entry of another type look the same: both give the empty result, so a caller can fall back on
 * its own default.
 */
#include "uicomponents/Style.h"

namespace ui
{

std::optional<Style::Value> Style::value(std::string_view name) const
{
    const auto entry = entries.find(name);
    return entry == entries.end() ? std::nullopt : std::optional(entry->second);
}

// Nothing is converted: an entry that holds the text "12" gives no number.
std::optional<double> Style::number(std::string_view name) const
{
    const auto* const value = find<double>(name);
    return value ? std::optional(*value) : std::nullopt;
}

std::string Style::text(std::string_view name) const
{
    const auto* const value = find<std::string>(name);
    return value ? *value : std::string();
}

DisplayClass Style::displayClass(std::string_view name) const
{
    const auto* const value = find<DisplayClass>(name);
    return value ? *value : DisplayClass();
}

StylePtr Style::style(std::string_view name) const
{
    const auto* const value = find<StylePtr>(name);
    return value ? *value : nullptr;
}

} // namespace ui
