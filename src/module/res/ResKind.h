#pragma once

#include "basedata/CityInfo.h"
#include "config/BuffKinds.h"

#include <array>
#include <string_view>

/// Something that stores hold. Coins belong to the player, everything else to the city.
struct ResKind
{
    std::string_view nameId;
    std::string_view picture;
    std::array<int, 3> items; ///< Boosts of its production, or what it comes in; 0: no more.
    int ware = 0;             ///< The number under which it is sold; 0: not by itself.

    // Where the city's record keeps them; null for coins.
    int CityInfo::*owned = nullptr;
    int CityInfo::*production = nullptr;
    int CityInfo::*capacity = nullptr;
    int CityInfo::*upkeep = nullptr; ///< Only food is eaten.
};

/// In the order of the overview.
inline constexpr std::array resKinds{
    ResKind{.nameId = "0116005",
            .picture = "comp_res_icon_food_3s",
            .items = buffKind(BuffKind::food).items,
            .ware = 45,
            .owned = &CityInfo::food,
            .production = &CityInfo::foodspeed,
            .capacity = &CityInfo::foodmax,
            .upkeep = &CityInfo::fooduse},
    ResKind{.nameId = "0116006",
            .picture = "comp_res_icon_wood_3s",
            .items = buffKind(BuffKind::lumber).items,
            .ware = 46,
            .owned = &CityInfo::wood,
            .production = &CityInfo::woodspeed,
            .capacity = &CityInfo::woodmax},
    ResKind{.nameId = "0116007",
            .picture = "comp_res_icon_iron_3s",
            .items = buffKind(BuffKind::iron).items,
            .ware = 47,
            .owned = &CityInfo::iron,
            .production = &CityInfo::ironspeed,
            .capacity = &CityInfo::ironmax},
    ResKind{.nameId = "0116008",
            .picture = "comp_res_icon_stone_3s",
            .items = buffKind(BuffKind::stone).items,
            .ware = 48,
            .owned = &CityInfo::stone,
            .production = &CityInfo::stonespeed,
            .capacity = &CityInfo::stonemax},
    ResKind{.nameId = "0116009", .picture = "comp_res_icon_coin_3s", .items = {155}},
};
