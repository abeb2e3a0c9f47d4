#include "engine/text/TextLayout.h"

#include "engine/text/Letters.h"
#include "engine/text/ReadingOrder.h"
#include "engine/text/Utf8.h"

#include <algorithm>

namespace engine
{

namespace
{
constexpr std::size_t longestText = 10000; ///< Characters. Nobody reads on, but a server may send on.

constexpr int mostMarks = 3; ///< On one letter. More would cover the lines around it.

/// A character of the text, with all that decides how it is shaped.
struct Character
{
    char32_t code;
    std::size_t begin; ///< In the text of its run.
    std::size_t end;
    std::size_t run;
    std::size_t textOffset; ///< In the text of all runs.
    const Font* font;       ///< Null: it isn't drawn.
    ReadingLevel level = 0;

    bool isShapedWith(const Character& other) const
    {
        return code != '\n' && run == other.run && font == other.font && level == other.level;
    }
};

/// A letter with what the line breaker must know of it. Its pen is still only the font's own offset.
struct Piece
{
    TextLayout::Glyph glyph;
    char32_t code = 0; ///< The first character that it stands for.
    ReadingLevel level = 0;
    bool isBlank = false;
    bool endsLine = false;
};

/// Scripts that are written without blanks may break anywhere.
bool isWrittenWithoutBlanks(char32_t character)
{
    return (character >= 0x2E80 && character <= 0x9FFF) || (character >= 0xAC00 && character <= 0xD7FF) ||
           (character >= 0xF900 && character <= 0xFAFF) || (character >= 0xFF00 && character <= 0xFFEF) ||
           (character >= 0x20000 && character <= 0x3FFFF) || (character >= 0x0E00 && character <= 0x0E7F);
}

/// Accents, joiners and selectors belong to the character before them.
bool isPartOfTheLast(char32_t character)
{
    return (character >= 0x0300 && character <= 0x036F) || (character >= 0x200B && character <= 0x200F) ||
           (character >= 0xFE00 && character <= 0xFE0F);
}

std::vector<Character> readCharacters(const std::vector<TextRun>& runs, const Font& preferred)
{
    std::vector<Character> characters;
    std::size_t runStart = 0;
    int marks = 0;
    for (std::size_t run = 0; run < runs.size(); runStart += runs[run++].text.size())
    {
        for (std::size_t position = 0; position < runs[run].text.size();)
        {
            const std::size_t begin = position;
            const char32_t code = nextCharacter(runs[run].text, position);
            marks = isPartOfTheLast(code) || isMark(code) ? marks + 1 : 0;
            const Font* const font = marks > mostMarks ? nullptr
                                     : isPartOfTheLast(code) && !characters.empty()
                                         ? characters.back().font
                                         : FontLibrary::ins().forCharacter(preferred, code);
            characters.push_back({code, begin, position, run, runStart + begin, font});
        }
    }
    return characters;
}

void findLevels(std::vector<Character>& characters)
{
    for (auto begin = characters.begin(); begin != characters.end();)
    {
        const auto end = std::ranges::find(begin, characters.end(), U'\n', &Character::code);
        std::u32string paragraph;
        std::ranges::transform(begin, end, std::back_inserter(paragraph), &Character::code);
        for (const ReadingLevel level : readingLevels(paragraph))
        {
            begin++->level = level;
        }
        begin = end == characters.end() ? end : std::next(end);
    }
}

/// Shapes neighbours that look the same together: many scripts join their letters.
void shape(std::vector<Piece>& pieces, const std::string& text, const Character& first, std::size_t end,
           float size)
{
    for (const ShapedGlyph& glyph : first.font->shape(text, first.begin, end, isRightToLeft(first.level)))
    {
        std::size_t position = glyph.textOffset;
        const char32_t code = nextCharacter(text, position);
        const bool isBlank = code == ' ' || code == '\t' || code == '\r' || code == 0x3000;
        const float advance = code == '\r' ? 0 : glyph.advance * size;
        pieces.push_back({.glyph = {first.font,
                                    glyph.index,
                                    first.run,
                                    {glyph.offset.x * size, -glyph.offset.y * size},
                                    advance,
                                    first.textOffset + glyph.textOffset - first.begin},
                          .code = code,
                          .level = first.level,
                          .isBlank = isBlank});
    }
}

std::vector<Piece> shapeAll(const std::vector<TextRun>& runs, const Font& preferred, float size)
{
    std::vector<Character> characters = readCharacters(runs, preferred);
    characters.resize(std::min(characters.size(), longestText));
    findLevels(characters);
    std::vector<Piece> pieces;
    for (auto first = characters.begin(); first != characters.end();)
    {
        if (first->code == '\n')
        {
            pieces.push_back({.glyph = {&preferred, 0, first->run, {}, 0, first->textOffset},
                              .isBlank = true,
                              .endsLine = true});
            ++first;
            continue;
        }
        const auto next =
            std::find_if_not(first, characters.end(),
                             [&first](const Character& character) { return character.isShapedWith(*first); });
        if (first->font)
        {
            shape(pieces, runs[first->run].text, *first, std::prev(next)->end, size);
        }
        first = next;
    }
    return pieces;
}

/// Whether a hyphen stands in a word, and not behind a single letter as in "Q-Cash" or before a number.
bool dividesWord(const std::vector<Piece>& pieces, std::size_t hyphen)
{
    const auto isInWord = [](const Piece& piece)
    { return isPartOfWord(piece.code) && !isWrittenWithoutBlanks(piece.code); };
    return hyphen >= 2 && isInWord(pieces[hyphen - 1]) && isInWord(pieces[hyphen - 2]);
}

/// Whether the next line may begin behind that piece.
bool mayBreakAfter(const std::vector<Piece>& pieces, std::size_t index)
{
    const Piece& piece = pieces[index];
    if (piece.isBlank)
    {
        return true;
    }
    const bool isGap = piece.code == '-' ? dividesWord(pieces, index)
                                         : isWrittenWithoutBlanks(piece.code) && !isOpening(piece.code);
    return isGap && (index + 1 == pieces.size() || !isClosing(pieces[index + 1].code));
}

/// How many of the pieces from `first` on belong to the next line.
std::size_t lineLength(const std::vector<Piece>& pieces, std::size_t first, float wrapWidth, bool& cutsWord)
{
    float width = 0;
    std::size_t lastBreak = 0;
    for (std::size_t index = first; index < pieces.size(); ++index)
    {
        const Piece& piece = pieces[index];
        if (piece.endsLine)
        {
            return index - first + 1;
        }
        width += piece.glyph.advance;
        if (wrapWidth > 0 && width > wrapWidth && !piece.isBlank && index > first)
        {
            cutsWord |= lastBreak == 0;
            return lastBreak > 0 ? lastBreak : index - first;
        }
        if (mayBreakAfter(pieces, index))
        {
            lastBreak = index - first + 1;
        }
    }
    return pieces.size() - first;
}

void addLine(TextLayout& layout, std::vector<Piece> pieces, float top, std::size_t textOffset)
{
    if (!pieces.empty() && pieces.back().endsLine)
    {
        pieces.pop_back(); // A line break has no letter of its own.
    }
    // Blanks at the end don't count, and stay at the end in every script.
    const auto end = std::ranges::find_if_not(pieces.rbegin(), pieces.rend(), &Piece::isBlank).base();
    std::for_each(end, pieces.end(), [](Piece& blank) { blank.level = 0; });
    std::vector<ReadingLevel> levels;
    std::ranges::transform(pieces, std::back_inserter(levels), &Piece::level);

    TextLayout::Line line{.firstGlyph = layout.glyphs.size(),
                          .glyphCount = pieces.size(),
                          .textOffset = textOffset,
                          .top = top};
    const auto visible = static_cast<std::size_t>(end - pieces.begin());
    float pen = 0;
    for (const std::size_t index : visualOrder(levels))
    {
        TextLayout::Glyph glyph = pieces[index].glyph;
        glyph.pen.x += pen;
        glyph.isFromRight = isRightToLeft(pieces[index].level);
        pen += glyph.advance;
        line.width = index < visible ? pen : line.width;
        layout.glyphs.push_back(glyph);
    }
    layout.width = std::max(layout.width, line.width);
    layout.lines.push_back(line);
}
} // namespace

TextLayout layOutText(const std::vector<TextRun>& runs, const TextStyle& style, float wrapWidth)
{
    TextLayout layout{.size = style.size};
    const Font* const font = FontLibrary::ins().find(style.font);
    if (!font)
    {
        return layout;
    }
    layout.ascent = font->ascent() * style.size;
    layout.lineHeight = layout.ascent + font->descent() * style.size;
    const std::vector<Piece> pieces = shapeAll(runs, *font, style.size);
    float top = 0;
    for (auto first = pieces.begin(); first != pieces.end(); top += layout.lineHeight)
    {
        const std::size_t index = static_cast<std::size_t>(first - pieces.begin());
        const auto next =
            first + static_cast<std::ptrdiff_t>(lineLength(pieces, index, wrapWidth, layout.cutsWords));
        addLine(layout, {first, next}, top, first->glyph.textOffset);
        first = next;
    }
    if (!pieces.empty() && pieces.back().endsLine)
    {
        addLine(layout, {}, top, pieces.back().glyph.textOffset + 1);
        top += layout.lineHeight;
    }
    layout.height = top;
    return layout;
}

} // namespace engine
