#pragma once

#include <functional>
#include <memory>

namespace engine
{

/// A call on somebody's behalf. It does nothing once its owner is gone, or while it has none.
struct OwnedCall
{
    std::weak_ptr<const void> owner;
    std::function<void()> call;

    void operator()() const
    {
        if (!owner.expired())
        {
            call();
        }
    }
};

} // namespace engine
