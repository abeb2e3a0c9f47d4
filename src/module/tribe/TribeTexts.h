#pragma once

#include <array>
#include <string_view>

/// The texts of a tribe, by their ids.
struct TribeTexts
{
    std::string_view name;
    std::string_view picture; ///< A text that names it.
    std::string_view title;
    std::string_view hint; ///< What impresses the tribe.
    std::string_view improve;
};

inline constexpr std::array tribeTexts{
    TribeTexts{"0137005", "0137032", "0137009", "0137010", "0137011"},
    TribeTexts{"0137006", "0137033", "0137012", "0137013", "0137014"},
    TribeTexts{"0137007", "0137034", "0137015", "0137016", "0137017"},
};
