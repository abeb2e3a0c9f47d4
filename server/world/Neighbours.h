#pragma once

#include <array>
#include <string_view>

namespace practice
{

/// Lords that nobody plays, so that a new player isn't alone.
struct Neighbour
{
    int id;
    std::string_view name;
    int level;
    std::string_view alliance;
    int portrait;
    bool isLady;
    bool isOnline;
};

inline constexpr std::array neighbours{
    Neighbour{101, "Aldric", 4, "Oakshield", 0, false, true},
    Neighbour{102, "Berta", 7, "Oakshield", 1, true, false},
    Neighbour{103, "Conrad", 2, "", 2, false, true},
    Neighbour{104, "Dagmar", 11, "Red Lantern", 0, true, true},
    Neighbour{105, "Eckbert", 1, "", 3, false, false},
    Neighbour{106, "Frieda", 6, "Red Lantern", 2, true, true},
    Neighbour{107, "Gerold", 9, "Oakshield", 4, false, false},
    Neighbour{108, "Hedwig", 3, "", 3, true, false},
    Neighbour{109, "Ivo", 15, "Grey Heron", 1, false, true},
    Neighbour{110, "Jutta", 5, "Grey Heron", 4, true, false},
    Neighbour{111, "Kuno", 8, "Grey Heron", 2, false, true},
    Neighbour{112, "Luitgard", 12, "Oakshield", 0, true, false},
    Neighbour{113, "Meinhard", 2, "", 0, false, false},
    Neighbour{114, "Notburga", 10, "Red Lantern", 1, true, true},
    Neighbour{115, "Ortwin", 18, "Red Lantern", 3, false, false},
    Neighbour{116, "Petrissa", 4, "", 2, true, true},
    Neighbour{117, "Radulf", 6, "Grey Heron", 4, false, false},
    Neighbour{118, "Sieglinde", 13, "Oakshield", 3, true, true},
    Neighbour{119, "Tankred", 3, "", 1, false, false},
    Neighbour{120, "Ute", 7, "Grey Heron", 4, true, true},
};

/// Null when no neighbour has that name.
const Neighbour* findNeighbour(std::string_view name);

} // namespace practice
