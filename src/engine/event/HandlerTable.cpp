#include "engine/event/HandlerTable.h"

#include "engine/Guarded.h"

#include <algorithm>

namespace engine
{

void reportPayloadMismatch(const Event& event)
{
    log::error("event \"{}\" carries something else than its handler takes", event.type);
}

void HandlerTable::add(std::string_view type, const Handler& handler)
{
    std::erase_if(silenced, [&handler](const void* owner) { return handler.belongsTo(owner); });
    const auto entry = table.find(type);
    if (entry == table.end())
    {
        table.emplace(type, std::make_shared<const Handlers>(1, handler));
        return;
    }
    Handlers handlers;
    std::ranges::copy_if(*entry->second, std::back_inserter(handlers), &Handler::isAlive);
    if (std::ranges::find(handlers, handler) == handlers.end())
    {
        handlers.push_back(handler);
    }
    entry->second = std::make_shared<const Handlers>(std::move(handlers));
}

void HandlerTable::remove(std::string_view type, const Handler& handler)
{
    const auto entry = table.find(type);
    if (entry == table.end() || std::ranges::find(*entry->second, handler) == entry->second->end())
    {
        return;
    }
    Handlers handlers = *entry->second;
    std::erase(handlers, handler);
    entry->second = std::make_shared<const Handlers>(std::move(handlers));
}

void HandlerTable::removeOwner(const void* object)
{
    const auto isIts = [object](const Handler& handler) { return handler.belongsTo(object); };
    for (auto& [type, list] : table)
    {
        if (std::ranges::any_of(*list, isIts))
        {
            Handlers handlers = *list;
            std::erase_if(handlers, isIts);
            list = std::make_shared<const Handlers>(std::move(handlers));
        }
    }
    if (dispatches > 0)
    {
        silenced.push_back(object);
    }
}

void HandlerTable::clear()
{
    table.clear();
}

bool HandlerTable::has(std::string_view type) const
{
    const auto entry = table.find(type);
    return entry != table.end() && std::ranges::any_of(*entry->second, &Handler::isAlive);
}

void HandlerTable::dispatch(Event& event) const
{
    const auto entry = table.find(event.type);
    if (entry == table.end())
    {
        return;
    }
    const std::shared_ptr<const Handlers> handlers = entry->second;
    const Dispatch running(*this);
    for (const Handler& handler : *handlers)
    {
        if (event.isStoppedAtOnce())
        {
            return;
        }
        if (handler.isAlive() && !isSilenced(handler))
        {
            callGuarded(event.type, [&] { handler(event); });
        }
    }
}

bool HandlerTable::isSilenced(const Handler& handler) const
{
    return std::ranges::any_of(silenced, [&handler](const void* owner) { return handler.belongsTo(owner); });
}

HandlerTable::Dispatch::Dispatch(const HandlerTable& handlerTable) : table(handlerTable)
{
    ++table.dispatches;
}

HandlerTable::Dispatch::~Dispatch()
{
    if (--table.dispatches == 0)
    {
        table.silenced.clear();
    }
}

} // namespace engine
