#include "engine/platform/MemoryTextEntry.h"

#include <utility>

namespace engine
{

void MemoryTextEntry::open(const Tracked& newOwner, const TextEntrySettings& settings, TextCallback changed,
                           TextCallback done)
{
    close();
    opened = true;
    typed = TypedText(settings);
    owner = newOwner.lifetime();
    onChange = std::move(changed);
    onDone = std::move(done);
}

void MemoryTextEntry::close()
{
    if (!std::exchange(opened, false))
    {
        return;
    }
    const std::string text = std::exchange(typed, {}).text();
    const TextCallback call = std::exchange(onDone, nullptr); // It may open the next entry.
    if (call && !owner.expired())
    {
        call(text);
    }
}

void MemoryTextEntry::type(std::string_view characters)
{
    edit([characters](TypedText& text) { text.insert(characters); });
}

void MemoryTextEntry::press(EditKey key)
{
    edit([key](TypedText& text) { text.press(key); });
}

void MemoryTextEntry::edit(const std::function<void(TypedText&)>& change)
{
    if (!opened)
    {
        return;
    }
    const std::string before = text();
    change(typed);
    showText();
    const TextCallback call = onChange; // It may close the entry.
    if (call && !owner.expired() && text() != before)
    {
        call(text());
    }
}

} // namespace engine
