#pragma once

#include <map>
#include <set>
#include <string>

/// What a player remembers of the buttons of a game, and which of them draw them most: those that they have
/// touched least, and those that such buttons lie behind.
///
///     curiosity.look({"HomeView/button_falcons"});
///     curiosity.touch("HomeView/button_falcons");
///     curiosity.look({"FalconView/button_feed"});
class Curiosity
{
public:
    /// All that can be touched now. What hasn't been there for a while lies behind the last touch.
    void look(const std::set<std::string>& kinds);

    /// `boredom`: how much less the same draws them afterwards.
    void touch(const std::string& kind, double boredom = 1);

    double boredomOf(const std::string& kind) { return known[kind].rank; }

private:
    static constexpr int longAgo = -100;

    struct Kind
    {
        double boredom = 0;          ///< With the button itself.
        double rank = 0;             ///< With it and all that lies behind it.
        int lastSeen = longAgo;      ///< Counted in touches.
        std::map<Kind*, int> behind; ///< How often each of them hasn't come since.
    };

    void weigh();

    std::map<std::string, Kind> known;
    Kind* last = nullptr;
    int now = 0;
};
