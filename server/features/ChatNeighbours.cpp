#include "server/features/ChatNeighbours.h"

#include "engine/text/Letters.h"
#include "net/ProtocolCode.h"
#include "server/features/Friends.h"
#include "server/features/Goods.h"
#include "server/features/Ideas.h"
#include "server/features/Lords.h"
#include "server/features/Neighbours.h"
#include "server/features/NewLord.h"
#include "server/features/Presence.h"
#include "server/features/Rankings.h"
#include "server/features/Trade.h"
#include "server/features/alliances/Alliance.h"
#include "server/features/events/Events.h"
#include "server/world/Camps.h"
#include "server/world/Fate.h"
#include "server/world/Players.h"

#include <algorithm>
#include <array>
#include <functional>
#include <optional>
#include <span>
#include <utility>

namespace practice
{

namespace
{

constexpr int roundSeconds = 40; ///< In each somebody says something.
constexpr int hour = 3600;

/// What is talked about in a zone.
struct SmallTalk
{
    std::vector<Speech> plans; ///< What will be said in some seconds.
    std::int64_t round = 0;    ///< The latest in which somebody has spoken.
    std::int64_t hour = 0;     ///< Of the latest news.

    SAVED_FIELDS(SmallTalk, plans, round, hour)
};

bool mayTalk(World& world, const Lord& lord)
{
    return isNeighbour(lord.id) && isOnline(world, lord) && !isMuzzled(world, lord);
}

std::vector<const Lord*> findTalkers(World& world, int zone)
{
    std::vector<const Lord*> talkers;
    for (int number = 0; number < neighboursInZone; ++number)
    {
        const Lord* const lord = world.findLord(neighbourId(zone, number));
        if (mayTalk(world, *lord))
        {
            talkers.push_back(lord);
        }
    }
    return talkers;
}

// ---- What they talk about

std::optional<Idea> thinkOfCamp(const Lord& speaker, Fate& fate)
{
    constexpr int aDaysRide = 8;
    const auto camps = campsIn(zoneOf(speaker.id), Area::around(speaker.cities.front().grid, aDaysRide));
    if (camps.empty())
    {
        return std::nullopt;
    }
    const int cell = std::next(camps.begin(), fate.pick(0, static_cast<int>(camps.size()) - 1))->first;
    return Idea{.wordings = wordings::camp, .subject = placeOf(cell), .speaker = speaker.id};
}

std::optional<Idea> talkOfCamp(World& world, int zone, Fate& fate)
{
    const std::vector<const Lord*> talkers = findTalkers(world, zone);
    return talkers.empty() ? std::nullopt : thinkOfCamp(*fate.choose(talkers), fate);
}

std::optional<Idea> talkOfGoods(World& world, int zone, Fate& fate)
{
    std::vector<Offer> offers = offersIn(world, zone);
    std::erase_if(offers,
                  [&world](const Offer& offer) { return !mayTalk(world, *world.findLord(offer.seller)); });
    if (offers.empty())
    {
        return std::nullopt;
    }
    const Offer& offer = fate.choose(offers);
    return Idea{.wordings = wordings::goods,
                .subject = engine::toLowerCase(goodsNames[offer.resource]),
                .speaker = offer.seller};
}

std::optional<Idea> talkOfNewLord(World& world, int zone, Fate& fate)
{
    constexpr int newForSeconds = hour; // Later everybody knows.
    const Lord* newest = nullptr;
    forEachPlayer(world,
                  [&](const Lord& lord)
                  {
                      const bool isNewer = !newest || lord.registeredTime > newest->registeredTime;
                      newest = zoneOf(lord.id) == zone && isNewer ? &lord : newest;
                  });
    const std::vector<const Lord*> talkers = findTalkers(world, zone);
    if (!newest || newest->registeredTime + newForSeconds < world.now || talkers.empty())
    {
        return std::nullopt;
    }
    return Idea{.wordings = wordings::newLord, .subject = newest->name, .speaker = fate.choose(talkers)->id};
}

std::optional<Idea> talkOfFame(World& world, int zone, Fate& fate)
{
    const std::vector<const Lord*> talkers = findTalkers(world, zone);
    if (talkers.empty())
    {
        return std::nullopt;
    }
    const Lord& speaker = *fate.choose(talkers);
    return Idea{.wordings = wordings::fame,
                .subject = std::to_string(rankByPrestige(world, speaker)),
                .speaker = speaker.id};
}

std::optional<Idea> proclaimEvent(World& world, int, Fate& fate)
{
    struct Proclamation
    {
        EventKind event;
        std::span<const wordings::Wording> wordings;
    };
    constexpr std::array events{Proclamation{EventKind::alliancePoints, wordings::alliancePoints},
                                Proclamation{EventKind::richTopUps, wordings::richTopUps},
                                Proclamation{EventKind::roulette, wordings::roulette}};
    const auto& [event, words] = events[fate.pick(0, events.size() - 1)];
    return isRunning(world, event) ? std::optional(Idea{.wordings = words, .audience = Speech::proclamation})
                                   : std::nullopt;
}

/// About what was talked about least lately.
void talkToEverybody(World& world, int zone, std::int64_t round)
{
    constexpr std::array topics{talkOfCamp, talkOfGoods, talkOfNewLord, talkOfFame, proclaimEvent};
    Fate fate{zone, round};
    const int first = fate.pick(0, topics.size() - 1);
    std::vector<Idea> ideas;
    for (std::size_t each = 0; each < topics.size(); ++each)
    {
        if (auto idea = topics[(first + each) % topics.size()](world, zone, fate))
        {
            ideas.push_back(std::move(*idea));
        }
    }
    std::ranges::stable_sort(ideas, {}, [&](const Idea& idea) { return timesHeard(world, zone, idea); });
    for (const Idea& idea : ideas)
    {
        if (const auto speech = putIntoWords(world, zone, idea, fate))
        {
            say(world, zone, *speech);
            return;
        }
    }
}

void talkInAlliance(World& world, int zone, const Alliance& alliance, Fate& fate)
{
    std::vector<const Lord*> talkers;
    for (const Member& member : alliance.members)
    {
        const Lord* const lord = world.findLord(member.lord);
        if (lord && mayTalk(world, *lord))
        {
            talkers.push_back(lord);
        }
    }
    if (talkers.empty())
    {
        return;
    }
    const Lord& speaker = *fate.choose(talkers);
    const Idea standing{.wordings = wordings::standing,
                        .subject = std::to_string(placeOf(world, zone, alliance)),
                        .speaker = speaker.id};
    const bool isAboutCamp = fate.pick(0, 1) == 0;
    Idea idea = isAboutCamp ? thinkOfCamp(speaker, fate).value_or(standing) : standing;
    idea.audience = Speech::alliance;
    if (const auto speech = putIntoWords(world, zone, idea, fate))
    {
        say(world, zone, *speech);
    }
}

/// In those whose players are there.
void talkInAlliances(World& world, int zone, std::int64_t round)
{
    std::set<int> listening;
    for (const int id : world.playing)
    {
        listening.insert(zoneOf(id) == zone ? standingOf(world, *world.findLord(id)).alliance : 0);
    }
    for (const int id : listening)
    {
        const Alliance* const alliance = findAlliance(world, zone, id);
        Fate fate{zone, round, id};
        if (alliance && fate.pick(0, 2) == 0)
        {
            talkInAlliance(world, zone, *alliance, fate);
        }
    }
}

// ---- What they say to somebody

std::string answerTo(const Speech& heard, const Lord& neighbour, const Lord& lord, Fate& fate)
{
    const std::vector<std::string> replies{
        "Well met, " + lord.name + "! What do your chickens say?",
        "My miller tells me the same. He is often wrong, but not today.",
        "I live at " + placeOf(neighbour.cities.front().grid) + ". Come over, and bring cheese.",
        "Write that down before the wind takes it.", "Well said! I will sleep on it."};
    const std::vector<std::string> guesses{
        "Ask me again when the hay is in.", "Yes. Or no. Let me count the sheep first.",
        "Only the ferryman knows that, " + lord.name + ", and he has a cold.", "If I knew, I would be king."};
    return fate.choose(heard.text.ends_with('?') ? guesses : replies);
}

/// Somebody whom the new lord listens to is glad that they have come.
void greet(World& world, const Lord& lord)
{
    constexpr int secondsUntilHome = 8; // They are still looking about.
    const int zone = zoneOf(lord.id);
    std::vector<const Lord*> talkers = findTalkers(world, zone);
    std::erase_if(talkers, [&lord](const Lord* each) { return hasBlocked(lord, each->name); });
    if (talkers.empty())
    {
        return;
    }
    Fate fate{lord.id};
    const Idea idea{
        .wordings = wordings::greeting, .subject = lord.name, .speaker = fate.choose(talkers)->id};
    if (auto speech = putIntoWords(world, zone, idea, fate))
    {
        speech->time = world.now + secondsUntilHome;
        world.zones[zone].get<SmallTalk>().plans.push_back(std::move(*speech));
    }
}

/// With the next turn, as time may be jumping just now. Who isn't there reads no old news later.
void proclaimCity(World& world, const Lord& lord)
{
    const int zone = zoneOf(lord.id);
    if (std::ranges::count(world.playing, zone, zoneOf) > 0)
    {
        const City& city = lord.cities.back();
        world.zones[zone].get<SmallTalk>().plans.push_back(
            {.audience = Speech::proclamation,
             .text = lord.name + " has founded " + city.name + " at " + placeOf(city.grid) + "."});
    }
}

void afterDeed(World& world, Lord& lord, Deed deed)
{
    const bool isNew = deed == Deed::login && countOf(lord, Deed::login) == 1;
    if (isNew && accountOf(lord.id) != oldtownAccount)
    {
        greet(world, lord);
    }
    if (deed == Deed::foundCity)
    {
        proclaimCity(world, lord);
    }
}

void carryOutPlans(World& world, int zone)
{
    std::vector<Speech>& plans = world.zones[zone].get<SmallTalk>().plans;
    const auto due =
        std::ranges::stable_partition(plans, [&world](const Speech& plan) { return plan.time > world.now; });
    const std::vector<Speech> speeches(due.begin(), due.end());
    plans.erase(due.begin(), due.end());
    for (const Speech& speech : speeches)
    {
        const Lord* const speaker = world.findLord(speech.speaker);
        const bool isHerald = speech.audience == Speech::proclamation;
        if (isHerald || (speaker && !isMuzzled(world, *speaker)))
        {
            say(world, zone, speech);
        }
    }
}

// ---- News

/// Runs across the screens of all who play there.
void tellWhoLeads(World& world, int zone, std::int64_t hours)
{
    const auto bestAlliance = [&]
    {
        const std::vector<const Alliance*> alliances = ranking(world, zone);
        return alliances.empty() ? "Nobody" : alliances.front()->name;
    };
    const auto bestLord = [&](Figure figure) { return rankLords(world, zone, figure).front()->name; };
    const std::array news{bestLord(Figure::prestige) + " leads the lords by prestige.",
                          bestLord(Figure::wealth) + " leads the lords by coins.",
                          bestAlliance() + " leads the alliances."};
    Message message = Message::reply(ProtocolCode::Marquee);
    message.body.set("index", 1).set("msg", news[hours % news.size()]);
    for (const int id : world.playing)
    {
        if (zoneOf(id) == zone)
        {
            world.push(*world.findLord(id), message);
        }
    }
}

/// Who comes back after a while first looks about, and hears nothing of what was new yesterday. While time
/// jumps, everybody holds their tongue.
void turn(World& world)
{
    if (world.isSkipping)
    {
        return;
    }
    std::set<int> zones;
    std::ranges::transform(world.playing, std::inserter(zones, zones.end()), zoneOf);
    for (const int zone : zones)
    {
        carryOutPlans(world, zone);
        SmallTalk& talk = world.zones[zone].get<SmallTalk>();
        const std::int64_t round = world.now / roundSeconds;
        if (std::exchange(talk.round, round) == round - 1)
        {
            talkToEverybody(world, zone, round);
            talkInAlliances(world, zone, round);
        }
        const std::int64_t hours = world.now / hour;
        if (std::exchange(talk.hour, hours) == hours - 1)
        {
            tellWhoLeads(world, zone, hours);
        }
    }
}

} // namespace

void thinkOfAnswer(World& world, const Lord& neighbour, const Speech& heard)
{
    const Lord& lord = *world.findLord(heard.speaker);
    Fate fate{neighbour.id, static_cast<std::int64_t>(std::hash<std::string>()(heard.text)), world.now};
    const int seconds = fate.pick(3, 9);
    world.zones[zoneOf(lord.id)].get<SmallTalk>().plans.push_back(
        {.audience = Speech::oneLord,
         .text = answerTo(heard, neighbour, lord, fate),
         .speaker = neighbour.id,
         .listener = lord.id,
         .time = world.now + seconds});
}

Feature smallTalk()
{
    return {.name = "smallTalk", .turn = turn, .afterDeed = afterDeed};
}

} // namespace practice
