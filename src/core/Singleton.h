#pragma once

#include "core/GameEnd.h"

#include <memory>
#include <stdexcept>
#include <utility>

/// Gives a class its one object, made on first use through `ins()` and kept until the game closes.
template<class T>
class Singleton
{
public:
    static T& ins()
    {
        if (!instance)
        {
            instance = new T;
            GameEnd::then([] { std::default_delete<T>()(std::exchange(instance, nullptr)); });
        }
        return *instance;
    }

    Singleton(const Singleton&) = delete;
    Singleton& operator=(const Singleton&) = delete;

protected:
    explicit Singleton(const char* refusal = "Singleton")
    {
        if (instance)
        {
            throw std::logic_error(refusal);
        }
    }

    ~Singleton() = default;

private:
    inline static T* instance = nullptr;
};
