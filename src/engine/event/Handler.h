#pragma once

#include "engine/Lifetime.h"
#include "engine/event/Event.h"

#include <array>
#include <concepts>
#include <cstring>
#include <functional>
#include <memory>

namespace engine
{

/// Reports a handler that got another payload than it asks for; that is a mistake of ours.
void reportPayloadMismatch(const Event& event);

/// A method of an object that hears events. Two handlers are the same when object and method are.
/// The method takes nothing, the event, or just what the event carries. When the event comes empty, it is
/// called all the same, with the default value of what it takes: 0, an empty text, a new object.
class Handler
{
public:
    template<std::derived_from<Tracked> T, class Base, class... Arguments>
    requires std::derived_from<T, Base> Handler(T* object, void (Base::*method)(Arguments...))
        : identity(identify(object, method)), owner(object->lifetime()),
          call([object, method](Event& event) { invoke<Arguments...>(object, method, event); })
    {
    }

    bool operator==(const Handler& other) const { return identity == other.identity; }
    bool belongsTo(const void* object) const { return identity.object == object; }
    bool isAlive() const { return !owner.expired(); }

    void operator()(Event& event) const { call(event); }

private:
    struct Identity
    {
        const void* object;
        std::array<unsigned char, 2 * sizeof(void*)> method;

        bool operator==(const Identity&) const = default;
    };

    template<class T, class Method>
    static Identity identify(T* object, Method method)
    {
        static_assert(sizeof(method) <= sizeof(Identity::method));
        Identity result{static_cast<const Tracked*>(object), {}};
        std::memcpy(result.method.data(), &method, sizeof(method));
        return result;
    }

    template<class Argument, class T, class Method>
    static void invoke(T* object, Method method, Event& event)
    {
        using Value = std::remove_cvref_t<Argument>;
        if constexpr (std::same_as<Value, Event>)
        {
            (object->*method)(event);
        }
        else
        {
            static_assert(std::default_initializable<Value>,
                          "Events may come empty: give this type a default");
            if (event.data.isEmpty())
            {
                (object->*method)(Value());
            }
            else if (const auto value = event.data.get<Value>())
            {
                (object->*method)(*value);
            }
            else
            {
                reportPayloadMismatch(event);
            }
        }
    }

    template<class T, class Method>
    static void invoke(T* object, Method method, Event&)
    {
        (object->*method)();
    }

    Identity identity;
    std::weak_ptr<const void> owner;
    std::function<void(Event&)> call;
};

} // namespace engine
