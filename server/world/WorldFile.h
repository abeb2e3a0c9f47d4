#pragma once

#include "server/world/World.h"

#include <filesystem>
#include <string>

namespace practice
{

/// Keeps the world over a restart. A server that ends while it writes leaves the old file or the new one.
class WorldFile
{
public:
    explicit WorldFile(std::filesystem::path place) : file(std::move(place)) {}

    /// Leaves the world as it is when there is no file yet, and throws when the file can't be read: nobody
    /// should lose a town to a new one.
    void load(World& world) const;

    /// Writes nothing when nothing has changed.
    void save(const World& world);

private:
    std::filesystem::path file;
    std::string written;
};

} // namespace practice
