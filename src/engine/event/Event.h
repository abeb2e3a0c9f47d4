#pragma once

#include "engine/event/Payload.h"

#include <string_view>

namespace engine
{

class DisplayObject;

/// One piece of news on its way from handler to handler. Keep what it carries, never the event itself.
class Event
{
public:
    explicit Event(std::string_view eventType, Payload payload = {}, bool doesBubble = false)
        : type(eventType), data(payload), bubbles(doesBubble)
    {
    }

    const std::string_view type;
    const Payload data;
    const bool bubbles;

    DisplayObject* target = nullptr;        ///< Where a display event began; null on the game's bus.
    DisplayObject* currentTarget = nullptr; ///< Whose handlers are being called.

    /// The payload as a number, text or object; see Payload::get.
    template<class T>
    auto get() const
    {
        return data.get<T>();
    }

    /// The remaining handlers of this object still hear it, its parents don't.
    void stop() { stopped = true; }

    /// Nobody hears it any more.
    void stopAtOnce() { stopped = stoppedAtOnce = true; }

    bool isStopped() const { return stopped; }
    bool isStoppedAtOnce() const { return stoppedAtOnce; }

private:
    bool stopped = false;
    bool stoppedAtOnce = false;
};

} // namespace engine
