/*
 * Ranks what can be touched: look ties newcomers to the last touch, touch adds boredom and counts
 * a miss on each tie, and weigh lets low ranks spread back along the ties.
 */
#include "Curiosity.h"

#include <algorithm>

void Curiosity::look(const std::set<std::string>& kinds)
{
    constexpr int longestDialog = 10; // What it has covered is nothing new.
    for (const std::string& name : kinds)
    {
        Kind& kind = known[name];
        // A kind never seen before starts at -100, so it counts as new from the first touch on.
        if (last && now - kind.lastSeen > longestDialog)
        {
            last->behind[&kind] = 0;
        }
        kind.lastSeen = now;
    }
    weigh();
}

void Curiosity::touch(const std::string& kind, double boredom)
{
    ++now;
    last = &known[kind];
    last->boredom += boredom;
    for (auto& [next, misses] : last->behind)
    {
        ++misses;
    }
}

void Curiosity::weigh()
{
    constexpr double way = 0.1;
    constexpr double disappointment = 0.5;
    for (auto& [name, kind] : known)
    {
        kind.rank = kind.boredom;
    }
    // Ends because each tie costs at least 0.1, so going round in a circle lowers nothing. A kind
    // with boredom 3 that leads to a rank of 0, missed once, gets 0 + 0.1 + 0.5 = 0.6.
    for (bool hasChanged = true; hasChanged;)
    {
        hasChanged = false;
        for (auto& [name, kind] : known)
        {
            for (const auto& [next, misses] : kind.behind)
            {
                const double rank = next->rank + way + disappointment * misses;
                hasChanged = hasChanged || rank < kind.rank;
                kind.rank = std::min(kind.rank, rank);
            }
        }
    }
}
