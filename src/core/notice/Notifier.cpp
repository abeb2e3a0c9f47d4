/*
 * Wraps a name and its payload in one event and has the handler table dispatch it.
 */
#include "core/notice/Notifier.h"

void Notifier::send(std::string_view type, engine::Payload data)
{
    engine::Event event(type, data);
    handlers.dispatch(event);
}
