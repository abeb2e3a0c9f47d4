#include "server/game/Call.h"

#include <algorithm>

using practice::City;

City& practice::Call::city() const
{
    int id = 0;
    for (const std::string_view field : {"cityid", "cityID"}) // Requests don't agree on the spelling.
    {
        id = request.body.layout() && request.body.layout()->find(field) ? request.getInt(field) : id;
    }
    const auto city = std::ranges::find(lord.cities, id, &City::id);
    return city == lord.cities.end() ? lord.cities.front() : *city;
}
