#include "engine/platform/MemoryTextEntry.h"

#include <utility>

namespace engine
{

void MemoryTextEntry::open(const Tracked& owner, const TextEntrySettings& settings,
                           std::function<void()> changed)
{
    close();
    opened = true;
    typed = TypedText(settings);
    onChange = {owner.lifetime(), std::move(changed)};
}

std::string MemoryTextEntry::close()
{
    opened = false;
    typed.finishComposing(); // The player has seen it in the text.
    return std::exchange(typed, {}).text();
}

void MemoryTextEntry::type(std::string_view characters)
{
    edit([characters](TypedText& text) { text.insert(characters); });
}

void MemoryTextEntry::compose(std::string_view unfinished)
{
    edit([unfinished](TypedText& text) { text.compose(unfinished); });
}

void MemoryTextEntry::press(EditKey key)
{
    const bool copies = key == EditKey::copy || key == EditKey::cut;
    const std::string selected = typed.selectedText();
    if (typed.isComposing() || (copies && selected.empty()))
    {
        return; // While it composes, the input method gets the keys.
    }
    if (copies)
    {
        setClipboard(selected);
    }
    edit([this, key](TypedText& text)
         { key == EditKey::paste ? text.insert(clipboard()) : text.press(key); });
}

void MemoryTextEntry::moveCaret(CaretMove move, bool selects)
{
    if (!opened || typed.isComposing())
    {
        return;
    }
    const std::optional<std::size_t> place = placeInLines(move);
    edit([move, selects, place](TypedText& text)
         { place ? text.moveTo(*place, selects) : text.moveCaret(move, selects); });
}

void MemoryTextEntry::placeCaret(std::size_t place, bool selects)
{
    edit(
        [place, selects](TypedText& text)
        {
            text.finishComposing();
            text.moveTo(place, selects);
        });
}

void MemoryTextEntry::selectWord(std::size_t place)
{
    edit([place](TypedText& text) { text.selectWord(place); });
}

void MemoryTextEntry::edit(const std::function<void(TypedText&)>& change)
{
    if (opened)
    {
        change(typed);
        showText();
        onChange();
    }
}

} // namespace engine
