#include "server/world/OlderWorlds.h"

#include <array>
#include <span>

using Json = nlohmann::json;

namespace
{

struct Move
{
    const char* field;
    const char* state;
};

constexpr std::array ofLords{Move{"friends", "Friends"}, Move{"mails", "Mails"},
                             Move{"finishedQuests", "Quests"}, Move{"guideSteps", "Guide"}};
constexpr std::array ofCities{Move{"marches", "Marches"}, Move{"innHeroes", "Inn"},
                              Move{"innRefreshTime", "Inn"}};

void move(Json& owner, std::span<const Move> moves)
{
    for (const auto& [field, state] : moves)
    {
        if (owner.contains(field))
        {
            owner["states"][state][field] = std::move(owner[field]);
            owner.erase(field);
        }
    }
}

} // namespace

void practice::modernise(Json& world)
{
    for (Json& entry : world["lords"]) // Pairs of an id and a lord.
    {
        Json& lord = entry.at(1);
        if (!lord.contains("features"))
        {
            // All that new lords got in those days. They get the rest when the server starts.
            lord["features"] = {"friends", "guide", "heroes", "equipment", "items", "mails"};
        }
        move(lord, ofLords);
        for (Json& city : lord["cities"])
        {
            move(city, ofCities);
        }
    }
}
