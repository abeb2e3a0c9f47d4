/*
 * Holds the one current entry. ins() creates it on first use and keeps that choice, even if SDL's
 * video starts later.
 */
#include "engine/platform/TextEntry.h"

#include "engine/platform/MemoryTextEntry.h"
#include "engine/platform/StageTextEntry.h"

#include <SDL.h>

#include <utility>

namespace engine
{

namespace
{
std::unique_ptr<TextEntry> current;
}

TextEntry& TextEntry::ins()
{
    if (!current && SDL_WasInit(SDL_INIT_VIDEO) != 0)
    {
        current = std::make_unique<StageTextEntry>();
    }
    else if (!current)
    {
        current = std::make_unique<MemoryTextEntry>();
    }
    return *current;
}

void TextEntry::use(std::unique_ptr<TextEntry> entry)
{
    // After a null entry, ins() chooses anew.
    current = std::move(entry);
}

} // namespace engine
