/*
 * Builds the menu from one table and looks a tapped button up by name in the same table. An entry
 * with a page opens it through OptionBase, the one without sends EXIT_GAME. The names must
 * therefore differ from each other.
 */
#include "module/optioin/OptionList.h"

#include "conf/PlugEventType.h"
#include "module/sign/SignPlug.h"

#include <algorithm>
#include <array>
#include <optional>

namespace
{

struct Entry
{
    std::string_view name;
    std::string_view captionId;
    std::optional<OptionPage> page; ///< Nothing: leaves the game.
};

constexpr std::array entries{Entry{"button_link_account", "0156001", OptionPage::linkAccount},
                             Entry{"button_bug_report", "0156002", OptionPage::bugReport},
                             Entry{"button_help", "0156003", OptionPage::help},
                             Entry{"button_sound", "0156004", OptionPage::sound},
                             Entry{"button_exit", "0156005", std::nullopt}};

} // namespace

OptionList::OptionList()
{
    opening.away.x = closing.away.x =
        -static_cast<float>(stageW); // The pages that it leads to come from the right.
}

void OptionList::initUI()
{
    OptionBase::initUI();
    const bool isGuest = SignPlug::ins().isSysID == 1;
    float y = buildFrame(L("0156000")).y();
    for (const Entry& entry : entries)
    {
        // Skipped before y moves on, so that no gap is left. With the frame at 85 a guest's five
        // buttons stand at 185 to 585, the four of other players at 185 to 485.
        if (entry.page == OptionPage::linkAccount && !isGuest)
        {
            continue;
        }
        y += 100;
        Button& button =
            buildButton({.picture = "comp_button_blue_247_69", .caption = L(entry.captionId), .y = y});
        // Centred afterwards, because the width is asked of the finished button.
        button.setX((static_cast<float>(stageW) - button.width()) / 2);
        button.setName(std::string(entry.name));
    }
}

void OptionList::onTriggered(Event& event)
{
    event.stop();
    const auto entry = std::ranges::find(entries, event.target->name(), &Entry::name);
    // The tap hit something that isn't a button of the table.
    if (entry == entries.end())
    {
        return;
    }
    if (entry->page)
    {
        open(*entry->page);
    }
    else
    {
        playTapSound();
        sendEvent(PlugEventType::EXIT_GAME);
    }
}
