#pragma once

#include <filesystem>
#include <string>

namespace practice
{

/// The right to keep a world file. Two servers would overwrite what is played on the other one, so whoever
/// comes later is a guest of the first one and learns where it is.
class WorldClaim
{
public:
    /// Waits for a server that is just starting or ending. Throws when that takes too long.
    explicit WorldClaim(const std::filesystem::path& worldFile);
    ~WorldClaim();
    WorldClaim(const WorldClaim&) = delete;
    WorldClaim& operator=(const WorldClaim&) = delete;

    /// Where another server keeps this world already; empty when it's ours to keep.
    const std::string& otherServer() const { return other; }

    /// Tells guests where we are.
    void announce(const std::string& address) const;

    /// Without an address guests wait until the world is free.
    void withdraw() const { announce(""); }

    /// Whether somebody who came later is still there.
    bool hasGuests() const;

private:
    std::filesystem::path file;
    int locks; ///< The same file. Whoever ends, in whatever way, holds none any more.
    std::string other;
};

} // namespace practice
