#pragma once

#include "engine/texture/Texture.h"

#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct FT_FaceRec_;
struct hb_font_t;

namespace engine
{

/// A letter in its place on a line, measured in units of the font size.
struct ShapedGlyph
{
    unsigned int index = 0;
    std::size_t textOffset = 0; ///< The byte of the text that it stands for.
    float advance = 0;
    Point offset;
};

/// How a letter is drawn.
struct GlyphStyle
{
    Point pixelSize; ///< Of the font size. Stretched screens have more pixels in one direction.
    float shift = 0; ///< How far its pen stands to the right of a whole pixel.
    bool bold = false;

    auto operator<=>(const GlyphStyle&) const = default;
};

/// The picture of a letter at a certain size.
struct GlyphPicture
{
    Bitmap bitmap; ///< White, the shape in its alpha.
    int left = 0;  ///< Pixels from the pen to the picture.
    int top = 0;   ///< Pixels from the picture's top down to the base line.
};

/// A typeface: outlines from a file, or letters drawn beforehand.
class Font
{
public:
    virtual ~Font() = default;

    virtual bool has(char32_t character) const = 0;

    /// Turns a part of a text, all in this font, into letters in the order in which they are read.
    virtual std::vector<ShapedGlyph> shape(std::string_view text, std::size_t begin, std::size_t end,
                                           bool rightToLeft) const = 0;

    // Measured in units of the font size.
    virtual float ascent() const = 0;
    virtual float descent() const = 0;

    /// Nothing for a letter that can't be seen.
    virtual std::optional<GlyphPicture> draw(unsigned int glyph, const GlyphStyle& style) const = 0;
};

/// A font whose letters are pictures of an atlas. It is described by an XML file.
class BitmapFont : public Font
{
public:
    /// Null when the description can't be read. `pictures`: the page that the letters are cut from.
    static std::unique_ptr<BitmapFont> read(const std::filesystem::path& description);

    bool has(char32_t character) const override { return characters.contains(character); }
    std::vector<ShapedGlyph> shape(std::string_view text, std::size_t begin, std::size_t end,
                                   bool rightToLeft) const override;
    float ascent() const override { return base / size; }
    float descent() const override { return (lineHeight - base) / size; }
    std::optional<GlyphPicture> draw(unsigned int glyph, const GlyphStyle& style) const override;

    const std::string& face() const { return faceName; }

private:
    struct Character
    {
        int x;
        int y;
        int width;
        int height;
        float xOffset;
        float yOffset;
        float advance;
    };

    explicit BitmapFont(Bitmap picture) : page(std::move(picture)) {}

    float alphaAt(const Character& letter, float x, float y) const;

    std::string faceName;
    float size = 1;
    float lineHeight = 1;
    float base = 1;
    Bitmap page;
    std::map<char32_t, Character> characters;
};

/// Finds fonts by name and, for characters that a font lacks, another one that has them.
class FontLibrary
{
public:
    static FontLibrary& ins();

    /// The font of that name (a file's name before the dash, or a registered face); otherwise the interface
    /// font. Null only when the application ships no font at all.
    const Font* find(std::string_view name);

    /// The preferred font if it has the character, else the first of the other scripts' fonts that has it.
    const Font* forCharacter(const Font& preferred, char32_t character);

    void registerFont(std::string face, std::unique_ptr<Font> font);

    /// Reads a bitmap font below the application folder and registers it by its face name.
    void registerBitmapFont(std::string_view file);

private:
    FontLibrary();

    std::map<std::string, std::unique_ptr<Font>, std::less<>> fonts;
    std::vector<const Font*> fallbacks;
    std::map<char32_t, const Font*> found; ///< Characters that were looked up in the fallbacks before.
};

} // namespace engine
