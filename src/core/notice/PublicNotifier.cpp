/*
 * Keeps a list of observer slots for each notice name and calls them in order during a send.
 * Observers may add, remove or send from within their call, so a removal only empties its slot,
 * and the slots are closed up by a send that runs alone on that list. The count of running sends
 * in each list decides whether this is allowed.
 */
#include "core/notice/PublicNotifier.h"

#include "engine/Guarded.h"
#include "utils/Logger.h"
#include "utils/TovError.h"

#include <algorithm>
#include <utility>

PublicNotifier& PublicNotifier::ins()
{
    static PublicNotifier* const instance = new PublicNotifier; // Others may use it while the program ends.
    return *instance;
}

// The flag is shared by all constructions: the first one finds false and sets it, any later one
// finds true and throws. An instance made directly would therefore make the first call of ins()
// throw.
PublicNotifier::PublicNotifier()
{
    static bool exists = false;
    if (std::exchange(exists, true))
    {
        throw TovError(TovError::SINGLETON_NOTIFIER_MSG, "PublicNotifier");
    }
}

void PublicNotifier::add(std::string_view event, const engine::Handler& observer)
{
    const std::string name(event);
    observers.add(name, std::make_shared<Observers>());
    auto& slots = (*observers.get(name))->slots;
    // Emptied slots never equal an observer, so one that was removed and is added again goes to
    // the end, not back to its old place.
    if (std::ranges::find(slots, std::optional(observer)) == slots.end())
    {
        slots.emplace_back(observer);
    }
}

void PublicNotifier::remove(std::string_view event, const engine::Handler& observer)
{
    const std::string name(event);
    const auto* list = observers.get(name);
    if (!list)
    {
        return;
    }
    auto& slots = (*list)->slots;
    if (const auto slot = std::ranges::find(slots, std::optional(observer)); slot != slots.end())
    {
        // Erasing here would shift the later observers under a running send and make it skip one.
        slot->reset();
    }
    // The slot just emptied still counts, so this holds only if an earlier send had already erased
    // all slots.
    if (slots.empty())
    {
        observers.remove(name);
    }
}

void PublicNotifier::send(std::string_view event, engine::Payload data)
{
    const auto* found = observers.get(std::string(event));
    if (!found)
    {
        Logger::ins().logWarn(TovError::NOTIFICATION_NOT_FOUND, {LogValue::ofClass("Notifier"), event});
        return;
    }

    const std::shared_ptr<Observers> list = *found; // An observer may make the notice unknown again.
    struct Send
    {
        explicit Send(int& sends) : count(sends) { ++count; }
        // Counting down in the destructor keeps the count right even if the send is left by an
        // exception.
        ~Send() { --count; }
        int& count;
    } const running(list->sends);

    engine::Event notice(event, data);
    auto& slots = list->slots;
    // The size is read anew in each round, which is how an observer added during the send still
    // gets its turn.
    for (std::size_t index = 0; index < slots.size();)
    {
        const std::optional<engine::Handler> observer = slots[index]; // The list may grow meanwhile.
        if (observer && observer->isAlive())
        {
            engine::callGuarded(event, [&] { (*observer)(notice); });
            ++index;
        }
        else if (list->sends == 1)
        {
            // The index stays, as the next slot has moved here: with A, empty, B, erasing index 1
            // brings B to index 1. In a nested send the count is 2 or more, and erasing would
            // shift the slots under the outer loop.
            slots.erase(slots.begin() + static_cast<std::ptrdiff_t>(index));
        }
        else
        {
            ++index;
        }
    }
}
