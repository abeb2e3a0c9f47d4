#include "server/world/Neighbours.h"

#include <algorithm>

const practice::Neighbour* practice::findNeighbour(std::string_view name)
{
    const auto neighbour = std::ranges::find(neighbours, name, &Neighbour::name);
    return neighbour == neighbours.end() ? nullptr : &*neighbour;
}
