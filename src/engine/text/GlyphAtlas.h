#pragma once

#include "engine/text/Font.h"
#include "engine/text/GlyphRim.h"

#include <compare>
#include <map>
#include <memory>
#include <vector>

namespace engine
{

/// All letters that have been drawn lately, on a few shared textures, so that texts need no textures of their
/// own.
class GlyphAtlas
{
public:
    struct Entry
    {
        std::shared_ptr<TextureStore> page; ///< Null for a letter that shows nothing.
        Rect uv;
        Rect area; ///< Pixels from the pen on the base line.
    };

    static GlyphAtlas& ins();

    /// The letter, or only its rim. The entry lasts as long as the generation.
    const Entry& glyph(const Font& font, unsigned int index, const GlyphStyle& style,
                       const GlyphRim& rim = {});

    /// A white spot on the page of the latest letters: lines under a text are drawn together with it.
    Entry solid();

    /// Starts anew when too many letters have gathered.
    void beginFrame();

    /// Changes whenever letters have been thrown away.
    int generation() const { return currentGeneration; }

private:
    struct Key
    {
        const Font* font;
        unsigned int index;
        GlyphStyle style;
        GlyphRim rim;

        auto operator<=>(const Key&) const = default;
    };

    GlyphAtlas() = default;

    void addPage();
    Entry place(const GlyphPicture& picture);

    std::map<Key, Entry> entries;
    std::vector<std::shared_ptr<TextureStore>> pages;
    int shelfX = 0;
    int shelfY = 0;
    int shelfHeight = 0;
    int currentGeneration = 0;
};

} // namespace engine
