#pragma once

#include <cstdint>
#include <initializer_list>
#include <vector>

namespace practice
{

/// Decides what nobody has asked for: the same at every start, wherever the server was built. Seed it with
/// whom or what it is about, and if need be with the time.
///
///     Fate fate{lord.id, world.now / 3600};
///     const int visitors = fate.pick(2, 5);
class Fate
{
public:
    Fate(std::initializer_list<std::int64_t> seeds)
    {
        for (const std::int64_t seed : seeds)
        {
            state = next() ^ static_cast<std::uint64_t>(seed);
        }
    }

    int pick(int least, int most)
    {
        return least + static_cast<int>(next() % static_cast<std::uint64_t>(most - least + 1));
    }

    /// One of several; there has to be one.
    template<class T>
    const T& choose(const std::vector<T>& all)
    {
        return all[pick(0, static_cast<int>(all.size()) - 1)];
    }

private:
    /// One step of SplitMix64.
    std::uint64_t next()
    {
        state += 0x9E3779B97F4A7C15;
        std::uint64_t mixed = state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }

    std::uint64_t state = 0;
};

} // namespace practice
