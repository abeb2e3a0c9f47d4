#pragma once

#include <filesystem>
#include <string>

namespace practice
{

/// The right to keep a world file. Two servers would overwrite what is played on the other one, so whoever
/// comes second learns where the first one is.
class WorldClaim
{
public:
    explicit WorldClaim(const std::filesystem::path& worldFile);
    ~WorldClaim();
    WorldClaim(const WorldClaim&) = delete;
    WorldClaim& operator=(const WorldClaim&) = delete;

    /// Where another server keeps this world already; empty when it's ours to keep.
    const std::string& otherServer() const { return other; }

    /// Tells those who come later.
    void announce(const std::string& address) const;

private:
    std::filesystem::path file;
    int lock;
    std::string other;
};

} // namespace practice
