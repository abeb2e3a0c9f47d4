#pragma once

#include "core/Singleton.h"
#include "engine/event/HandlerTable.h"

#include <string_view>

/// The one event bus, through which all parts of the game talk to each other.
///
/// Handlers run at once, in the order in which they were first registered. One that is registered twice
/// runs once. A handler takes nothing, the event, or what the event carries; see engine::Handler.
class Notifier : public Singleton<Notifier>
{
public:
    template<class T, class Method>
    void addListener(std::string_view type, T* object, Method method)
    {
        handlers.add(type, engine::Handler(object, method));
    }

    template<class T, class Method>
    void removeListener(std::string_view type, T* object, Method method)
    {
        handlers.remove(type, engine::Handler(object, method));
    }

    /// Forgets every handler of an object.
    void removeOwner(const engine::Tracked& object) { handlers.removeOwner(&object); }

    void sendEvent(std::string_view type) { send(type, {}); }

    /// `data`: a number, a text or any object; it is borrowed while the event is being sent.
    template<class T>
    void sendEvent(std::string_view type, const T& data)
    {
        if constexpr (engine::Text<T>)
        {
            const std::string& text = engine::asString(data);
            send(type, engine::Payload(text));
        }
        else
        {
            send(type, engine::Payload(data));
        }
    }

private:
    friend class Singleton<Notifier>;
    Notifier() = default;

    void send(std::string_view type, engine::Payload data);

    engine::HandlerTable handlers;
};
