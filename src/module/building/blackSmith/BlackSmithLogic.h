#pragma once

#include "core/Singleton.h"

#include <string_view>

/// What the last event that opens the blacksmith's screen asked for, refused or not. The pages of the screen
/// read it each time they are made.
class BlackSmithLogic : public Singleton<BlackSmithLogic>
{
public:
    enum Tab
    {
        information,
        workshop
    };

    enum Panel
    {
        enhancing,
        trading,
        sockets,
        gems
    };

    static constexpr std::string_view noGems = "Please buy or attack the wild Gemstone!";

    Tab num = information;
    Panel numTwo = enhancing;
    bool iszy = false; ///< A quest wants the workshop to be raised.
};
