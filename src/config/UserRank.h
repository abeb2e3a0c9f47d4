#pragma once

#include <string>
#include <vector>

/// The ladders of titles that points earn.
class UserRank
{
public:
    enum Ladder
    {
        nobility = 1, ///< Earned by prestige.
        army = 2,
        navy = 3
    };

    struct Title
    {
        int type = 0;
        int rank = 0; ///< Its place in the ladder.
        int needpoint = 0;
        int nextrank = 0;
        int add = 0;
        std::string name;
    };

    /// The ladders from the first, each by ascending rank.
    static const std::vector<std::vector<Title>>& userRank();

    /// Null when the ladder lacks the rank.
    static const Title* find(Ladder type, int rank);

    /// The noble title that a prestige earns; null below 0.
    static const Title* findByPrestige(int prestige);
};
