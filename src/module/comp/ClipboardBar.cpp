/*
 * Builds a row of editing buttons and turns a tap into a key press in TextEntry. buttons is filled
 * in the order of commands, so one index serves for both in refresh and onTriggered. initUI has to
 * run before either of them.
 */
#include "module/comp/ClipboardBar.h"

#include "engine/platform/TextEntry.h"

#include <algorithm>
#include <array>

using engine::EditKey;
using engine::TextEntry;

namespace
{

struct Command
{
    const char* name;
    const char* label;
    EditKey key;
};

constexpr std::array commands{
    Command{"button_paste", "Paste", EditKey::paste},
    Command{"button_select_all", "All", EditKey::selectAll},
    Command{"button_cut", "Cut", EditKey::cut},
    Command{"button_copy", "Copy", EditKey::copy},
};

constexpr float buttonScale = 0.65F; // Smaller than what ends the editing.
constexpr float distance = 92;

} // namespace

void ClipboardBar::initUI()
{
    View::initUI();
    for (const Command& command : commands)
    {
        // buttons.size() counts those built so far, which puts the four at 0, 92, 184 and 276.
        Button& button = buildButton({.picture = "comp_button_blue_135_69",
                                      .caption = command.label,
                                      .x = distance * static_cast<float>(buttons.size()),
                                      .size = 28,
                                      .name = command.name});
        button.setScale(buttonScale);
        buttons.push_back(&button);
    }
}

void ClipboardBar::refresh()
{
    const TextEntry& entry = TextEntry::ins();
    const bool hasSelection = !entry.selectedText().empty();
    for (std::size_t index = 0; index < commands.size(); ++index)
    {
        const EditKey key = commands[index].key;
        const bool copies = key == EditKey::cut || key == EditKey::copy;
        const bool selects = key == EditKey::selectAll;
        // Cut and copy need a selection, select all needs some text, and paste is shown in either
        // case. A hidden button leaves its gap, as the others aren't moved.
        buttons[index]->setVisible((!copies || hasSelection) && (!selects || !entry.text().empty()));
    }
}

void ClipboardBar::onTriggered(Event& event)
{
    event.stop(); // The editor's own button is OK.
    // The target's place in buttons is its command's index: the third button, at index 2, presses
    // cut.
    const auto button = std::ranges::find(buttons, event.target);
    TextEntry::ins().press(commands[static_cast<std::size_t>(button - buttons.begin())].key);
}
