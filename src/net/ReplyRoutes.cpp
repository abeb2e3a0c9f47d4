#include "net/ReplyRoutes.h"

#include <algorithm>
#include <array>

namespace
{

struct Detour
{
    int code;
    std::vector<int> events;
};

struct Range
{
    int first;
    int last = first;
};

constexpr std::array heard{
    Range{1001, 1010}, Range{1017},       Range{1019},       Range{1023, 1025}, Range{1027, 1034},
    Range{1038},       Range{1042, 1048}, Range{1060},       Range{1064, 1070}, Range{1200, 1215},
    Range{1219},       Range{1222, 1225}, Range{1228, 1229}, Range{1306, 1307}, Range{1400, 1401},
    Range{1403, 1405}, Range{1408, 1410}, Range{1412},       Range{1414, 1415}, Range{1419, 1423},
    Range{1430},       Range{1433},       Range{1500},       Range{1502, 1503}, Range{1507},
    Range{1602, 1603}, Range{1605, 1607}, Range{1609},       Range{1613},       Range{1615, 1616},
    Range{1618, 1621}, Range{1623, 1626}, Range{1630, 1633}, Range{1641, 1642}, Range{1650, 1654},
    Range{1750, 1755}, Range{1780},       Range{1785},       Range{1799, 1800}, Range{1850, 1856},
    Range{1900, 1902}, Range{1921, 1922}, Range{1932, 1933}, Range{1960, 1965}, Range{1967, 1971},
};

} // namespace

std::vector<int> eventCodesOf(int messageCode)
{
    // What changes the player's items is announced like the use or purchase of an item.
    static const std::array detours{
        Detour{1407, {1400}}, Detour{1413, {1400, 1413}}, Detour{1417, {1400}},
        Detour{1418, {1408}}, Detour{1931, {1400, 1931}},
    };
    const auto detour = std::ranges::find(detours, messageCode, &Detour::code);
    if (detour != detours.end())
    {
        return detour->events;
    }
    const bool isHeard =
        std::ranges::any_of(heard, [messageCode](const Range& range)
                            { return messageCode >= range.first && messageCode <= range.last; });
    return isHeard ? std::vector{messageCode} : std::vector<int>();
}
