#include "engine/platform/MemoryTextEntry.h"

#include <utility>

namespace engine
{

void MemoryTextEntry::open(const Tracked& newOwner, const TextEntrySettings& settings, TextCallback onChange,
                           TextCallback onDone)
{
    close();
    opened = true;
    typed = TypedText(settings);
    owner = newOwner.lifetime();
    change = std::move(onChange);
    done = std::move(onDone);
}

void MemoryTextEntry::close()
{
    if (!std::exchange(opened, false))
    {
        return;
    }
    const std::string text = std::exchange(typed, {}).text();
    const TextCallback call = std::exchange(done, nullptr); // It may open the next entry.
    if (const auto alive = owner.lock(); alive && call)
    {
        call(text);
    }
}

void MemoryTextEntry::type(std::string_view characters)
{
    const std::string before = text();
    typed.insert(characters);
    report(before);
}

void MemoryTextEntry::press(EditKey key)
{
    const std::string before = text();
    typed.press(key);
    report(before);
}

void MemoryTextEntry::report(const std::string& before)
{
    if (!opened)
    {
        return;
    }
    showText();
    const TextCallback call = change;
    if (const auto alive = owner.lock(); alive && call && text() != before)
    {
        call(text());
    }
}

} // namespace engine
