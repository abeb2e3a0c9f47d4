#pragma once

#include "core/view/View.h"

#include <memory>
#include <stdexcept>

/// A view of which there is one, made on first use through `ins()`. Closing takes it off its layer; the next
/// call shows it again.
///
///     class FalconBox : public SingleView<FalconBox>
template<class T, class Base = View>
class SingleView : public Base
{
public:
    static T& ins()
    {
        static auto* const instance = new std::shared_ptr<T>(engine::make<T>()); // As long as the program.
        return **instance;
    }

protected:
    SingleView()
    {
        if (exists)
        {
            throw std::logic_error("Singleton");
        }
        exists = true;
    }

private:
    inline static bool exists = false;
};
