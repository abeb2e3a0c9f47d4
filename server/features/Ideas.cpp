#include "server/features/Ideas.h"

#include "server/features/Friends.h"

#include <algorithm>

namespace practice
{

namespace
{

struct Said
{
    std::string wording;
    bool isForAll = true; ///< Or only for an alliance, or for those who haven't blocked the speaker.

    SAVED_FIELDS(Said, wording, isForAll)
};

/// What was heard lately in a zone.
struct Echo
{
    std::vector<Said> lines; ///< The newest last.

    SAVED_FIELDS(Echo, lines)
};

std::string textOf(const wordings::Wording& wording, const std::string& subject)
{
    return std::string(wording.before) + subject + std::string(wording.after);
}

bool isFresh(const Echo& echo, const wordings::Wording& wording)
{
    return std::ranges::count(echo.lines, textOf(wording, ""), &Said::wording) == 0;
}

bool reachesAll(World& world, int zone, const Idea& idea)
{
    if (idea.audience == Speech::alliance)
    {
        return false;
    }
    const Lord* const speaker = world.findLord(idea.speaker); // Heralds are no lords.
    const auto isDeaf = [&](int id)
    { return zoneOf(id) == zone && hasBlocked(*world.findLord(id), speaker->name); };
    return !speaker || std::ranges::none_of(world.playing, isDeaf);
}

/// Some hear only what is for all, and for them, too, ten other lines have to come first.
void remember(Echo& echo, Said said)
{
    constexpr int linesBetween = 11; // A greeting is thought of a line before it is said.
    echo.lines.push_back(std::move(said));
    while (std::ranges::count(echo.lines, true, &Said::isForAll) > linesBetween)
    {
        echo.lines.erase(echo.lines.begin());
    }
}

} // namespace

std::optional<Speech> putIntoWords(World& world, int zone, const Idea& idea, Fate& fate)
{
    Echo& echo = world.zones[zone].get<Echo>();
    std::vector<wordings::Wording> fresh;
    std::ranges::copy_if(idea.wordings, std::back_inserter(fresh),
                         [&echo](const auto& wording) { return isFresh(echo, wording); });
    if (fresh.empty())
    {
        return std::nullopt;
    }
    const wordings::Wording& wording = fate.choose(fresh);
    remember(echo, {textOf(wording, ""), reachesAll(world, zone, idea)});
    return Speech{.audience = idea.audience, .text = textOf(wording, idea.subject), .speaker = idea.speaker};
}

int timesHeard(World& world, int zone, const Idea& idea)
{
    const Echo& echo = world.zones[zone].get<Echo>();
    return static_cast<int>(std::ranges::count_if(idea.wordings, [&echo](const auto& wording)
                                                  { return !isFresh(echo, wording); }));
}

} // namespace practice
