#pragma once

#include "engine/event/Handler.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine
{

/// Who hears which event, in the order of registration. Handlers may be added, removed and destroyed
/// while an event is on its way: a new one hears the next event, one that is gone is left out.
class HandlerTable
{
public:
    /// A handler that hears this type already keeps its place and is called once.
    void add(std::string_view type, const Handler& handler);
    void remove(std::string_view type, const Handler& handler);

    /// Silences an object altogether: it doesn't even hear the events that are on their way.
    void removeOwner(const void* object);
    void clear();

    bool has(std::string_view type) const;

    /// Calls every handler of the event's type.
    void dispatch(Event& event) const;

private:
    using Handlers = std::vector<Handler>;

    /// Lasts as long as an event is on its way.
    struct Dispatch
    {
        explicit Dispatch(const HandlerTable& handlerTable);
        ~Dispatch();
        Dispatch(const Dispatch&) = delete;
        Dispatch& operator=(const Dispatch&) = delete;

        const HandlerTable& table;
    };

    bool isSilenced(const Handler& handler) const;

    // The list is replaced when it changes, so that a running dispatch keeps the one it began with.
    std::map<std::string, std::shared_ptr<const Handlers>, std::less<>> table;

    mutable int dispatches = 0;                ///< Under way, one inside the other.
    mutable std::vector<const void*> silenced; ///< Who left during them.
};

} // namespace engine
