#pragma once

#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>

namespace engine
{

template<class T>
concept Number = (std::integral<T> && !std::same_as<T, bool>) || std::floating_point<T>;

template<class T>
concept Text = std::convertible_to<const T&, std::string_view>;

/// A text as a string that lives as long as the reference it is bound to; one that is a string already is
/// not copied.
template<Text T>
decltype(auto) asString(const T& text)
{
    if constexpr (std::same_as<T, std::string>)
    {
        return (text);
    }
    else
    {
        return std::string(text);
    }
}

/// What an event carries: a number, a text or a reference to any object, or nothing.
/// It borrows objects, so it is valid only while the event is being sent.
class Payload
{
public:
    Payload() = default;

    template<Number T>
    explicit Payload(T value) : type(&typeid(double)), number(static_cast<double>(value))
    {
    }

    template<class T>
    requires(!Number<T> && !Text<T> && !std::same_as<T, Payload>) explicit Payload(const T& object)
        : type(&typeid(T)), address(&object)
    {
    }

    explicit Payload(const std::string& value) : type(&typeid(std::string)), address(&value) {}

    bool isEmpty() const { return type == nullptr; }

    /// The number carried, if it is one.
    template<Number T>
    std::optional<T> get() const
    {
        return type && *type == typeid(double) ? std::optional<T>(static_cast<T>(number)) : std::nullopt;
    }

    /// The object carried, if it is of this very type.
    template<class T>
    requires(!Number<T>) const T* get() const
    {
        return type && *type == typeid(T) ? static_cast<const T*>(address) : nullptr;
    }

private:
    const std::type_info* type = nullptr;
    const void* address = nullptr;
    double number = 0; // Exact for every whole number that the game uses.
};

} // namespace engine
