#pragma once

#include <cstdint>
#include <string>
#include <string_view>

/// A member of an alliance, as lists of members tell: texts whose fields are joined by "|". Whatever a text
/// lacks reads as nothing or as an ordinary member.
struct AllianceMember
{
    enum Role
    {
        member = 0,
        viceHost = 1,
        host = 9
    };

    explicit AllianceMember(std::string_view text);

    std::uint32_t id = 0;
    std::string name;
    std::string prestige;
    std::string cardLevel; ///< The level as the card of an alliance shows it …
    std::string level;     ///< … and as the list of members does.
    int role = member;     ///< Any other number is an officer's, too.
    std::int64_t lastLogin = 0;
};
