#pragma once

#include <memory>
#include <utility>

/// Holds a value elsewhere and takes no room for an empty one. Copies like the value itself.
template<class T>
class Box
{
public:
    Box() = default;
    explicit Box(T value) : content(std::make_unique<T>(std::move(value))) {}
    Box(const Box& other) : content(other.content ? std::make_unique<T>(*other.content) : nullptr) {}
    Box(Box&&) noexcept = default;
    Box& operator=(Box other) noexcept
    {
        content.swap(other.content);
        return *this;
    }
    ~Box() = default;

    const T& get() const { return content ? *content : empty(); }

    static const T& empty()
    {
        static const T nothing{};
        return nothing;
    }

private:
    std::unique_ptr<T> content;
};
