#pragma once

/// Registers its handlers on the event bus when it is told to, and does nothing else then: start-up asks
/// twice.
class IListen
{
public:
    virtual void listen() = 0;

protected:
    ~IListen() = default;
};
