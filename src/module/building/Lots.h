#pragma once

#include <array>
#include <span>

/// Where buildings stand. The game shows them there, and the paintings under its maps make room for them.
namespace Lots
{

struct Lot
{
    int number; ///< The server's.
    float x;    ///< Of the left upper corner of its picture, on its map.
    float y;
};

inline constexpr std::array all{
    // In the town.
    Lot{1, 527, 336},
    Lot{2, 420, 395},
    Lot{3, 310, 454},
    Lot{4, 557, 464},
    Lot{5, 442, 520},
    Lot{6, 338, 579},
    Lot{7, 704, 539},
    Lot{8, 595, 597},
    Lot{9, 499, 658},
    Lot{10, 1004, 558},
    Lot{11, 865, 614},
    Lot{12, 746, 669},
    Lot{13, 641, 730},
    // In the land around it.
    Lot{50, 317, 261},
    Lot{51, 454, 299},
    Lot{52, 331, 392},
    Lot{53, 638, 358},
    Lot{54, 510, 431},
    Lot{55, 383, 543},
    Lot{56, 765, 710},
    Lot{57, 756, 413},
    Lot{58, 636, 488},
    Lot{59, 510, 604},
    Lot{60, 180, 355},
    Lot{61, 909, 505},
    Lot{62, 796, 584},
    Lot{63, 633, 641},
    Lot{64, 1027, 544},
    Lot{65, 922, 637},
};
inline constexpr std::span inTown = std::span(all).first<13>();
inline constexpr std::span outside = std::span(all).last<16>();

// Town hall and wall have places of their own.
inline constexpr int townHall = 30;
inline constexpr int wall = 31;
inline constexpr int last = 66;

constexpr bool isInTown(int lot)
{
    return lot >= inTown.front().number && lot <= inTown.back().number;
}

constexpr bool isOutside(int lot)
{
    return lot >= outside.front().number && lot <= outside.back().number;
}

} // namespace Lots
