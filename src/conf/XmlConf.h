#pragma once

#include <array>
#include <string_view>

/// Where the interface texts lie below the application folder.
struct XmlConf
{
    static constexpr std::string_view BASE_URL = "conf/lang/";
    static constexpr std::string_view SUFFIX = ".xml";
    static constexpr std::string_view URL_EN = "en/";
    static constexpr std::string_view URL_ZH = "zh/"; ///< Ships with the game; nothing chooses it yet.
    static constexpr std::array<std::string_view, 1> FILE_NAMES{"uiText"};
};
