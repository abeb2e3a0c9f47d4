#pragma once

#include <array>
#include <string_view>

/// A resource as the market knows it. Other parts of the game number resources in other ways.
struct MarketResource
{
    int code;
    std::string_view picture;
};

/// In the order in which the forms offer them.
inline constexpr std::array marketResources{
    MarketResource{1, "comp_res_icon_food_2s"},
    MarketResource{2, "comp_res_icon_wood_2s"},
    MarketResource{4, "comp_res_icon_iron_2s"},
    MarketResource{8, "comp_res_icon_stone_2s"},
};

/// The icon of a code that the server names; empty for those that nobody knows.
constexpr std::string_view marketPicture(int code)
{
    for (const MarketResource& resource : marketResources)
    {
        if (resource.code == code)
        {
            return resource.picture;
        }
    }
    return "";
}
