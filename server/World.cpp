#include "server/World.h"

#include <algorithm>

using practice::Lord;
using practice::World;

Lord* World::findLord(int id)
{
    const auto lord = lords.find(id);
    return lord == lords.end() ? nullptr : &lord->second;
}

bool World::hasLord(std::string_view name) const
{
    return std::ranges::any_of(lords, [name](const auto& entry) { return entry.second.name == name; });
}
