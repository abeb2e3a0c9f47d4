#pragma once

#include <stdexcept>

/// Gives a class its one object, made on first use through `ins()` and kept until the program ends.
template<class T>
class Singleton
{
public:
    static T& ins()
    {
        static T* const instance = new T; // Never destroyed: others may still use it while the program ends.
        return *instance;
    }

    Singleton(const Singleton&) = delete;
    Singleton& operator=(const Singleton&) = delete;

protected:
    explicit Singleton(const char* refusal = "Singleton")
    {
        if (exists)
        {
            throw std::logic_error(refusal);
        }
        exists = true;
    }

    ~Singleton() = default;

private:
    inline static bool exists = false;
};
