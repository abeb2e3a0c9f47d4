#pragma once

struct SDL_Keysym;

namespace engine
{

/// Tells the open text entry of a key: one that edits, moves the caret or uses the clipboard.
void pressEntryKey(const SDL_Keysym& key);

} // namespace engine
