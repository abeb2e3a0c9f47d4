/*
 * Cuts between whole characters, so a piece may stay one unit short: at length 3, two characters
 * beyond 0xFFFF, which count 2 each, make two pieces.
 */
#include "utils/TextPieces.h"

#include "engine/text/Utf8.h"

std::vector<std::string> cutIntoPieces(std::string_view text, std::size_t length)
{
    std::vector<std::string> pieces{""};
    std::size_t units = 0;
    for (std::size_t position = 0; position < text.size();)
    {
        const std::size_t start = position;
        const std::size_t size = engine::nextCharacter(text, position) > 0xFFFF ? 2 : 1;
        if (units + size > length)
        {
            pieces.emplace_back();
            units = 0;
        }
        pieces.back() += text.substr(start, position - start);
        units += size;
    }
    return pieces;
}
