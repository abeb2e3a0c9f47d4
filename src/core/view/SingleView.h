#pragma once

#include "core/GameEnd.h"
#include "core/view/View.h"

#include <memory>
#include <stdexcept>

/// A view of which there is one, made on first use through `ins()` and kept until the game closes. Closing
/// the view takes it off its layer; the next call shows it again.
///
///     class FalconBox : public SingleView<FalconBox>
template<class T, class Base = View>
class SingleView : public Base
{
public:
    static T& ins()
    {
        if (!instance)
        {
            const std::shared_ptr<T> made = engine::make<T>();
            instance = made.get();
            GameEnd::then([made] { instance = nullptr; });
        }
        return *instance;
    }

protected:
    void onClosed() override { this->removeFromParent(); }

    SingleView()
    {
        if (instance)
        {
            throw std::logic_error("Singleton");
        }
    }

private:
    inline static T* instance = nullptr;
};
