#pragma once

#include "art/paint/Shape.h"

#include <array>
#include <vector>

/// Where the path of the force campaign runs, in points of the screen. The map picture begins 80
/// points below the screen's top, the picture of the line 220.
namespace art::campaign
{

inline constexpr double mapTop = 80;
inline constexpr double lineTop = 220;
inline constexpr double lineHeight = 680;

using Path = std::array<Point, 25>;

/// The places of the strongholds on the three maps.
inline constexpr Path greenPath{{{124, 250}, {234, 276}, {316, 288}, {405, 297}, {492, 319},
                                 {470, 406}, {401, 427}, {318, 449}, {221, 471}, {138, 522},
                                 {159, 600}, {257, 603}, {362, 579}, {453, 627}, {402, 677},
                                 {324, 700}, {229, 721}, {138, 751}, {70, 790},  {99, 867},
                                 {194, 890}, {299, 885}, {362, 864}, {421, 834}, {505, 792}}};
inline constexpr Path autumnPath{{{71, 329},  {149, 300}, {210, 273}, {280, 250}, {384, 240},
                                  {473, 271}, {504, 335}, {442, 381}, {339, 409}, {251, 433},
                                  {171, 456}, {124, 503}, {212, 558}, {327, 535}, {416, 533},
                                  {450, 601}, {365, 667}, {270, 686}, {194, 707}, {122, 729},
                                  {64, 817},  {177, 841}, {263, 851}, {347, 861}, {450, 888}}};
inline constexpr Path snowPath{{{440, 250}, {342, 273}, {257, 287}, {173, 297}, {77, 315},
                                {97, 401},  {173, 426}, {258, 449}, {349, 475}, {438, 518},
                                {413, 600}, {319, 600}, {214, 581}, {122, 631}, {171, 677},
                                {231, 701}, {343, 721}, {435, 753}, {509, 816}, {473, 869},
                                {378, 894}, {274, 888}, {211, 866}, {150, 838}, {67, 797}}};

/// Every fourth place holds a castle.
constexpr bool isCastle(std::size_t place)
{
    return place % 4 == 0;
}

/// The program has one picture of the line and turns it for the second map, mirrors it for the third.
enum class Turn
{
    none,
    half,
    mirrored
};

/// The line as it lies on a map.
std::vector<Point> lineOn(Turn turn);

} // namespace art::campaign
