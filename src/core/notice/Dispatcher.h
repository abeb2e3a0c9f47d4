#pragma once

#include "core/notice/Notifier.h"

/// The event bus at hand.
class BusAccess
{
public:
    template<class T, class Method>
    void addListener(std::string_view type, T* object, Method method)
    {
        Notifier::ins().addListener(type, object, method);
    }

    template<class T, class Method>
    void removeListener(std::string_view type, T* object, Method method)
    {
        Notifier::ins().removeListener(type, object, method);
    }

    template<class... Data>
    void sendEvent(std::string_view type, const Data&... data)
    {
        Notifier::ins().sendEvent(type, data...);
    }

protected:
    ~BusAccess() = default;
};

/// Base of whatever speaks and listens on the event bus without being seen.
class Dispatcher : public engine::Tracked, public BusAccess
{
protected:
    ~Dispatcher() = default;
};
