/*
 * Loads the fonts of the asset folder when `ins` is first called, then finds them by name or by
 * character. The map `fonts` owns them, while `find` and `forCharacter` hand out bare pointers; no
 * font leaves the map once it is in.
 */
#include "engine/platform/Folders.h"
#include "engine/platform/Log.h"
#include "engine/text/OutlineFont.h"

#include <algorithm>
#include <set>

namespace engine
{

namespace
{
constexpr std::string_view interfaceFont = "Cabin";
constexpr std::string_view fallbackPrefix = "Fallback-";

// Its collection begins with the letter forms of Japan.
constexpr std::string_view chineseFamily = "Noto Sans CJK SC";
} // namespace

FontLibrary& FontLibrary::ins()
{
    static FontLibrary* const library = new FontLibrary; // Never destroyed: fields may outlive main().
    return *library;
}

FontLibrary::FontLibrary()
{
    std::error_code error;
    std::set<std::filesystem::path> files; // In order of their names.
    // A folder that can't be opened sets `error` instead of throwing, and the loop has nothing to
    // do. The set gives a fixed order, which decides the order of the fallbacks.
    for (const auto& entry : std::filesystem::directory_iterator(appFolder() / "asset/font", error))
    {
        files.insert(entry.path());
    }
    for (const std::filesystem::path& file : files)
    {
        const std::string name = file.stem().string();
        std::unique_ptr<Font> font = OutlineFont::read(file, chineseFamily);
        if (!font)
        {
            continue;
        }
        if (name.starts_with(fallbackPrefix))
        {
            fallbacks.push_back(font.get());
            fonts.emplace(name, std::move(font));
        }
        else
        {
            // "Cabin-Regular" is registered as "Cabin"; a name without a dash stays whole. Of
            // several files with the same family name, the first one is kept.
            fonts.emplace(name.substr(0, name.find('-')), std::move(font));
        }
    }
    if (fonts.empty())
    {
        log::warning("no fonts in {}", (appFolder() / "asset/font").string());
    }
}

const Font* FontLibrary::find(std::string_view name)
{
    if (const auto font = fonts.find(name); font != fonts.end())
    {
        return font->second.get();
    }
    if (const auto font = fonts.find(interfaceFont); font != fonts.end())
    {
        return font->second.get();
    }
    // Without the interface font, the alphabetically first one has to do.
    return fonts.empty() ? nullptr : fonts.begin()->second.get();
}

const Font* FontLibrary::forCharacter(const Font& preferred, char32_t character)
{
    // Control characters such as line breaks aren't worth a search.
    if (character < 0x20 || preferred.has(character))
    {
        return &preferred;
    }
    // A failed search is stored as null too, so the fallbacks are asked only once for each
    // character.
    const auto [entry, isNew] = found.try_emplace(character, nullptr);
    if (isNew)
    {
        const auto font =
            std::ranges::find_if(fallbacks, [character](const Font* each) { return each->has(character); });
        entry->second = font == fallbacks.end() ? nullptr : *font;
    }
    return entry->second ? entry->second : &preferred;
}

void FontLibrary::registerFont(std::string face, std::unique_ptr<Font> font)
{
    fonts.try_emplace(std::move(face), std::move(font)); // The first one stays: texts may use it already.
}

void FontLibrary::registerBitmapFont(std::string_view file)
{
    if (auto font = BitmapFont::read(appFolder() / file))
    {
        // Copied first, because `face` refers into the font that is moved away in the same call.
        std::string face = font->face();
        registerFont(std::move(face), std::move(font));
    }
}

} // namespace engine
