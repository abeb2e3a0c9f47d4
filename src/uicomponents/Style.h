#pragma once

#include "engine/display/DisplayObject.h"

#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <variant>

namespace ui
{

/// What makes the objects of a class that is known by name, such as a skin.
using DisplayClass = std::function<std::shared_ptr<engine::DisplayObject>()>;

class Style;
using StylePtr = std::shared_ptr<const Style>;

/// How a component looks: named numbers, texts, classes and further styles. Components share the table's own
/// styles; nobody changes one.
class Style
{
public:
    using Value = std::variant<double, std::string, DisplayClass, StylePtr>;
    using Entries = std::map<std::string, Value, std::less<>>;

    explicit Style(Entries values) : entries(std::move(values)) {}

    std::optional<Value> value(std::string_view name) const;
    std::optional<double> number(std::string_view name) const;
    std::string text(std::string_view name) const;

    /// Empty when there is none, also when no class had that name when the style was made.
    DisplayClass displayClass(std::string_view name) const;
    StylePtr style(std::string_view name) const;

private:
    template<class T>
    const T* find(std::string_view name) const
    {
        const auto entry = entries.find(name);
        return entry == entries.end() ? nullptr : std::get_if<T>(&entry->second);
    }

    Entries entries;
};

} // namespace ui
