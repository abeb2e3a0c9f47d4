#include "server/features/Chat.h"

#include "net/ProtocolCode.h"
#include "server/features/ChatNeighbours.h"
#include "server/features/Friends.h"
#include "server/features/Items.h"
#include "server/features/Neighbours.h"
#include "server/features/Presence.h"
#include "server/features/alliances/Alliance.h"
#include "server/game/Letters.h"
#include "server/world/Players.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

constexpr int pause = 2;         ///< Seconds between two lines of a lord.
constexpr int longestLine = 100; ///< In letters. The game's own entries take less.
constexpr int muzzleSeconds = 3600;

constexpr std::array speakers{36, 35}; ///< The items that a line uses up, in this order.
constexpr int dailySpeaker = 35;
constexpr int speakersADay = 50;

/// What the chat remembers of a player.
struct Voice
{
    std::int64_t lastLine = 0;
    std::int64_t speakerDay = 0; ///< On which they have got their latest Speakers.

    SAVED_FIELDS(Voice, lastLine, speakerDay)
};

struct Muzzle
{
    std::int64_t end = 0;
    int reporter = 0; ///< Whom it came from; 0 for the operator.

    SAVED_FIELDS(Muzzle, end, reporter)
};

/// Those of a zone, by the lords who wear them.
struct Muzzles
{
    std::map<int, Muzzle> muzzles;

    SAVED_FIELDS(Muzzles, muzzles)
};

Muzzle& muzzleOf(World& world, const Lord& lord)
{
    return world.zones[zoneOf(lord.id)].get<Muzzles>().muzzles[lord.id];
}

Message write(const World& world, const Speech& speech, const Lord* speaker)
{
    Record line = Record::defaults("msgdata");
    line.set("type", speech.audience).set("msg", speech.text);
    Message message = Message::reply(ProtocolCode::ChatMessageRecv);
    if (speaker)
    {
        line.set("sender", speaker->id).set("sendername", speaker->name).set("sex", speaker->sex);
        message.body.set("septName", standingOf(world, *speaker).name);
    }
    if (speech.listener != 0)
    {
        line.set("recivers", std::vector{speech.listener});
    }
    message.body.set("msgs", std::vector{line}).set("sendTime", world.now);
    return message;
}

void useSpeaker(Call& call)
{
    const auto owned = [&call](int item)
    {
        const auto stock = call.lord.items.find(item);
        return stock != call.lord.items.end() && stock->second > 0;
    };
    const auto* const item = std::ranges::find_if(speakers, owned);
    require(item != speakers.end(), Refusal::tooFewSpeakers);
    take(call.lord, *item);
    announce(call.world, call.lord, {Change::items});
}

/// The reply is empty: whoever hears the line, hears it as news, and so does the speaker.
void speak(Call& call)
{
    auto& [world, lord, request, reply] = call;
    const int zone = zoneOf(lord.id);
    Speech speech{.audience = request.getInt("msgtype"), .text = request.getText("msg"), .speaker = lord.id};
    Voice& voice = lord.states.get<Voice>();
    require(!isMuzzled(world, lord), Refusal::muzzled);
    require(world.now - voice.lastLine >= pause, Refusal::spokeTooSoon);
    require(countLetters(speech.text) <= longestLine, Refusal::lineTooLong);
    const Lord* partner = nullptr;
    if (speech.audience == Speech::oneLord)
    {
        partner = world.findLord(zone, request.getText("recvname"));
        require(partner, Refusal::nobodyToTalkTo);
        require(isOnline(world, *partner), Refusal::lordIsOffline);
        speech.listener = partner->id;
    }
    else if (speech.audience == Speech::alliance)
    {
        require(standingOf(world, lord).alliance != 0, Refusal::noAllianceToTalkTo);
    }
    else
    {
        speech.audience = Speech::everybody; // Only heralds proclaim.
    }
    useSpeaker(call);
    voice.lastLine = world.now;
    say(world, zone, speech);
    if (partner && isNeighbour(partner->id))
    {
        thinkOfAnswer(world, *partner, speech);
    }
}

/// Whoever is reported falls silent for an hour.
void report(Call& call)
{
    const Lord* const lord = call.world.findLord(call.request.getInt("reportPlayerID"));
    require(lord && zoneOf(lord->id) == zoneOf(call.lord.id), Refusal::nobodyToTalkTo);
    Muzzle& muzzle = muzzleOf(call.world, *lord);
    if (muzzle.end > call.world.now)
    {
        throw muzzle.reporter == call.lord.id ? Refusal::reportedAlready : Refusal::muzzledAlready;
    }
    muzzle = {call.world.now + muzzleSeconds, call.lord.id};
}

void start(World& world, Lord& lord)
{
    lord.items[dailySpeaker] += speakersADay;
    lord.states.get<Voice>().speakerDay = dayOf(world);
}

/// No shop sells them. Those of days on which the server slept are lost.
void giveSpeakers(World& world)
{
    const std::int64_t today = dayOf(world);
    forEachPlayer(world,
                  [&](Lord& lord)
                  {
                      if (lord.states.get<Voice>().speakerDay != today)
                      {
                          start(world, lord);
                          announce(world, lord, {Change::items});
                      }
                  });
}

/// /operator/muzzle?lord=Wendel
void muzzleByOperator(const WebCall& call)
{
    muzzleOf(call.world, call.lord()) = {call.world.now + muzzleSeconds, 0};
}

/// /operator/say?from=Aldric&to=Wendel&text=Hail, without "to" to the world. With type=7 he speaks to his
/// alliance, and with type=2 a herald speaks.
void sayByOperator(const WebCall& call)
{
    const int audience = call.number("type", call.text("to").empty() ? Speech::everybody : Speech::oneLord);
    bool isSaid = false;
    for (int zone = 1; zone <= zoneCount; ++zone) // The same neighbours live in each.
    {
        const Lord* const speaker = call.world.findLord(zone, call.text("from"));
        const Lord* const listener = call.world.findLord(zone, call.text("to"));
        if ((speaker || audience == Speech::proclamation) && (listener || audience != Speech::oneLord))
        {
            say(call.world, zone,
                {.audience = audience,
                 .text = call.text("text"),
                 .speaker = speaker && audience != Speech::proclamation ? speaker->id : 0,
                 .listener = listener && audience == Speech::oneLord ? listener->id : 0});
            isSaid = true;
        }
    }
    if (!isSaid)
    {
        throw WebError("no lord is called \"" + call.text("from") + "\", or nobody \"" + call.text("to") +
                       "\" lives near");
    }
}

} // namespace

void say(World& world, int zone, const Speech& speech)
{
    const Lord* const speaker = world.findLord(speech.speaker);
    const Message message = write(world, speech, speaker);
    const int alliance = speaker ? standingOf(world, *speaker).alliance : 0;
    const auto concerns = [&](const Lord& lord)
    {
        switch (speech.audience)
        {
        case Speech::oneLord:
            return lord.id == speech.listener;
        case Speech::alliance:
            return alliance != 0 && standingOf(world, lord).alliance == alliance;
        default:
            return true;
        }
    };
    forEachPlayer(world,
                  [&](const Lord& lord)
                  {
                      if (zoneOf(lord.id) == zone && concerns(lord) &&
                          !(speaker && hasBlocked(lord, speaker->name)))
                      {
                          world.push(lord, message);
                      }
                  });
}

bool isMuzzled(World& world, const Lord& lord)
{
    const std::map<int, Muzzle>& muzzles = world.zones[zoneOf(lord.id)].get<Muzzles>().muzzles;
    const auto muzzle = muzzles.find(lord.id);
    return muzzle != muzzles.end() && muzzle->second.end > world.now;
}

Feature chat()
{
    return {.name = "chat",
            .answers = {{ProtocolCode::ChatSend, speak}, {ProtocolCode::ChatReport, report}},
            .start = start,
            .turn = giveSpeakers,
            .commands = {{"muzzle", muzzleByOperator}, {"say", sayByOperator}}};
}

} // namespace practice
