#pragma once

#include "core/notice/Notifier.h"

/// Base of everything that speaks and listens on the event bus.
class Dispatcher : public engine::Tracked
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
    ~Dispatcher() = default;
};
