#pragma once

#include <array>
#include <string_view>

/// The building pictures that answer touch tests: "b", the building's id and "0000". 0 is an empty site, and
/// building 7 has a second picture in the fields around the town.
struct ResConf
{
    static constexpr std::string_view BASE_URL = "asset/load/";
    static constexpr std::string_view SUFFIX = ".png";
    static constexpr std::array<std::string_view, 21> FILE_NAMES{
        "b00000",  "b10000",  "b20000",  "b30000",  "b40000",  "b50000",  "b60000",
        "b70000",  "b70001",  "b80000",  "b90000",  "b100000", "b110000", "b120000",
        "b130000", "b140000", "b150000", "b180000", "b190000", "b200000", "b210000"};
};
