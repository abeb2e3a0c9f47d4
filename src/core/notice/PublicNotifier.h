#pragma once

#include "engine/event/Handler.h"
#include "engine/event/Payload.h"
#include "utils/HashMap.h"

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// The observer bus: a second channel for a few notices, apart from the event bus. GameEvent names them.
///
/// Unlike there, an observer that is added during a send hears that same send, one that is removed before
/// its turn doesn't, and a notice that nobody ever observed leaves a warning.
class PublicNotifier
{
public:
    static PublicNotifier& ins();

    PublicNotifier();

    /// An observer that is there already stays where it is.
    template<class T, class Method>
    void addObserver(std::string_view event, T* object, Method method)
    {
        add(event, engine::Handler(object, method));
    }

    template<class T, class Method>
    void removeObserver(std::string_view event, T* object, Method method)
    {
        remove(event, engine::Handler(object, method));
    }

    void sendEvent(std::string_view event) { send(event, {}); }

    /// `data`: a number, a text or any object; it is borrowed while the notice is being sent.
    template<class T>
    void sendEvent(std::string_view event, const T& data)
    {
        if constexpr (engine::Text<T>)
        {
            const std::string& text = engine::asString(data);
            send(event, engine::Payload(text));
        }
        else
        {
            send(event, engine::Payload(data));
        }
    }

private:
    /// Who observes a notice. A removed observer leaves an empty slot until the next send.
    struct Observers
    {
        std::vector<std::optional<engine::Handler>> slots;
        int sends = 0; ///< How many are under way; slots keep their places as long as there are several.
    };

    void add(std::string_view event, const engine::Handler& observer);
    void remove(std::string_view event, const engine::Handler& observer);
    void send(std::string_view event, engine::Payload data);

    HashMap<std::string, std::shared_ptr<Observers>> observers;
};
