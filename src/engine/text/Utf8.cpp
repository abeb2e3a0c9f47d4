#include "engine/text/Utf8.h"

namespace engine
{

char32_t nextCharacter(std::string_view text, std::size_t& position)
{
    constexpr char32_t broken = 0xFFFD;
    const auto first = static_cast<unsigned char>(text[position++]);
    if (first < 0x80)
    {
        return first;
    }
    const int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : first >= 0xC0 ? 1 : 0;
    if (more == 0 || position + static_cast<std::size_t>(more) > text.size())
    {
        return broken;
    }
    char32_t character = first & (0x3F >> more);
    for (int index = 0; index < more; ++index)
    {
        const auto next = static_cast<unsigned char>(text[position]);
        if ((next & 0xC0) != 0x80)
        {
            return broken;
        }
        character = character << 6 | (next & 0x3F);
        ++position;
    }
    return character;
}

} // namespace engine
