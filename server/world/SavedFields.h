#pragma once

#include <nlohmann/json.hpp>

#include <cstddef>
#include <string_view>
#include <tuple>

namespace practice
{

/// Becomes whatever a field wants to begin with.
struct AnyValue
{
    template<class T>
    operator T() const; // Converting in silence is what it is for.
};

template<class Struct, class... Values>
consteval std::size_t countFields()
{
    if constexpr (requires { Struct{Values()..., AnyValue()}; })
    {
        return countFields<Struct, Values..., AnyValue>();
    }
    return sizeof...(Values);
}

} // namespace practice

/// The last line of every struct that world files keep. It names all fields, or it doesn't compile. A field
/// that an older file lacks keeps its default.
///
///     struct Falcon
///     {
///         std::string name;
///         int energy = 100;
///         SAVED_FIELDS(Falcon, name, energy)
///     };
#define SAVED_FIELDS(Struct, ...)                                                                            \
    static constexpr std::string_view savedName = #Struct;                                                   \
    static void checkSavedFields()                                                                           \
    {                                                                                                        \
        static_assert(practice::countFields<Struct>() == std::tuple_size_v<decltype(std::tie(__VA_ARGS__))>, \
                      "a field of this struct would be lost when the server ends");                          \
    }                                                                                                        \
    NLOHMANN_DEFINE_TYPE_INTRUSIVE_WITH_DEFAULT(Struct, __VA_ARGS__)
