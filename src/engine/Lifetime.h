#pragma once

#include <memory>

namespace engine
{

/// Base of everything that callbacks are made for. A timer, tween, reply or event handler keeps the
/// lifetime of its owner and stays silent once the owner is gone or has been disposed of.
class Tracked
{
public:
    Tracked() = default;
    Tracked(const Tracked&) {} // A copy lives its own life.
    Tracked& operator=(const Tracked&) { return *this; }

    /// Ask it whether it has expired, and never lock it: the owner would seem alive to everyone meanwhile.
    std::weak_ptr<const void> lifetime() const { return token; }

protected:
    ~Tracked() = default;

    /// From now on nothing calls back, though the object itself may still exist for a moment.
    void endLifetime() { token.reset(); }

private:
    std::shared_ptr<const char> token = std::make_shared<const char>();
};

} // namespace engine
