#include "engine/platform/EntryKeys.h"

#include "engine/platform/TextEntry.h"

#include <SDL_keyboard.h>

#include <algorithm>
#include <array>

namespace engine
{

namespace
{
struct EditRow
{
    SDL_Keycode code;
    EditKey meaning;
};

struct MoveRow
{
    SDL_Keycode code;
    CaretMove plain;
    CaretMove withCommand;
};

constexpr std::array editKeys{
    EditRow{SDLK_BACKSPACE, EditKey::eraseBefore},
    EditRow{SDLK_DELETE, EditKey::eraseAfter},
    EditRow{SDLK_RETURN, EditKey::enter},
    EditRow{SDLK_KP_ENTER, EditKey::enter},
};

constexpr std::array commandKeys{
    EditRow{SDLK_a, EditKey::selectAll},
    EditRow{SDLK_x, EditKey::cut},
    EditRow{SDLK_c, EditKey::copy},
    EditRow{SDLK_v, EditKey::paste},
};

constexpr std::array moveKeys{
    MoveRow{SDLK_LEFT, CaretMove::left, CaretMove::wordLeft},
    MoveRow{SDLK_RIGHT, CaretMove::right, CaretMove::wordRight},
    MoveRow{SDLK_UP, CaretMove::up, CaretMove::up},
    MoveRow{SDLK_DOWN, CaretMove::down, CaretMove::down},
    MoveRow{SDLK_HOME, CaretMove::lineStart, CaretMove::textStart},
    MoveRow{SDLK_END, CaretMove::lineEnd, CaretMove::textEnd},
};

template<std::size_t size>
void press(const std::array<EditRow, size>& rows, SDL_Keycode code)
{
    if (const auto row = std::ranges::find(rows, code, &EditRow::code); row != rows.end())
    {
        TextEntry::ins().press(row->meaning);
    }
}
} // namespace

void pressEntryKey(const SDL_Keysym& key)
{
    // Control, or Command on a tablet's keyboard. Together with Alt, Control writes letters.
    const bool isCommand = (key.mod & (KMOD_CTRL | KMOD_GUI)) != 0 && (key.mod & KMOD_ALT) == 0;
    press(editKeys, key.sym);
    if (isCommand)
    {
        press(commandKeys, key.sym);
    }
    if (const auto row = std::ranges::find(moveKeys, key.sym, &MoveRow::code); row != moveKeys.end())
    {
        TextEntry::ins().moveCaret(isCommand ? row->withCommand : row->plain, (key.mod & KMOD_SHIFT) != 0);
    }
}

} // namespace engine
