#include "server/Feature.h"
#include "server/features/Bookmarks.h"
#include "server/features/BugReports.h"
#include "server/features/Campaign.h"
#include "server/features/Careers.h"
#include "server/features/Chat.h"
#include "server/features/ChatNeighbours.h"
#include "server/features/Chests.h"
#include "server/features/Cities.h"
#include "server/features/CoinGifts.h"
#include "server/features/Convoys.h"
#include "server/features/EquipmentStore.h"
#include "server/features/Friends.h"
#include "server/features/Guide.h"
#include "server/features/HeroTrainings.h"
#include "server/features/Heroes.h"
#include "server/features/Inn.h"
#include "server/features/Items.h"
#include "server/features/Lords.h"
#include "server/features/Mails.h"
#include "server/features/Market.h"
#include "server/features/NewLord.h"
#include "server/features/Operator.h"
#include "server/features/Orders.h"
#include "server/features/Penfriends.h"
#include "server/features/Presence.h"
#include "server/features/Prizes.h"
#include "server/features/Queues.h"
#include "server/features/Rankings.h"
#include "server/features/Roulette.h"
#include "server/features/Teleports.h"
#include "server/features/Trade.h"
#include "server/features/Workshop.h"
#include "server/features/WorldMap.h"
#include "server/features/activities/Activities.h"
#include "server/features/activities/DailyActivities.h"
#include "server/features/activities/OnlineBoxes.h"
#include "server/features/activities/SevenDays.h"
#include "server/features/activities/SignIns.h"
#include "server/features/alliances/Alliances.h"
#include "server/features/challenges/Challenges.h"
#include "server/features/challenges/Furnace.h"
#include "server/features/challenges/Tower.h"
#include "server/features/challenges/Tribes.h"
#include "server/features/events/AlliancePoints.h"
#include "server/features/events/Events.h"
#include "server/features/events/NewServerEvent.h"
#include "server/features/events/TopUpOffer.h"
#include "server/features/marches/Marches.h"
#include "server/features/marches/Memories.h"
#include "server/features/quests/Quests.h"
#include "server/payments/Payments.h"
#include "server/payments/Store.h"

#include <algorithm>

namespace practice
{

namespace
{

void turn(World& world)
{
    for (const Feature& feature : features())
    {
        if (feature.turn)
        {
            feature.turn(world);
        }
    }
}

std::int64_t nextTurn(const World& world)
{
    std::int64_t next = never;
    for (const Feature& feature : features())
    {
        next = std::min(next, feature.nextTurn ? feature.nextTurn(world) : never);
    }
    return next;
}

} // namespace

const std::vector<Feature>& features()
{
    static const std::vector<Feature> all{
        lords(),         // Who a lord is, and what they own.
        presence(),      // Who is there.
        cities(),        // Their cities.
        items(),         // The storage, the shop, and what items do.
        chests(),        // Items that hold prizes.
        prizes(),        // Whatever is given to lords.
        heroes(),        // Who serves a lord.
        heroTrainings(), // Where they learn.
        equipment(),     // What heroes wear.
        workshop(),      // Where it is made better.
        orders(),        // Building, research, recruits.
        queues(),        // What takes time.
        market(),        // Resources for the premium currency.
        trade(),         // Resources for coins, between lords.
        convoys(),       // Goods that travel by themselves.
        teleports(),     // Cities that move.
        roulette(),      // Luck for a card.
        payments(),      // The premium currency for real money …
        store(),         // … and the device's store that sells it, too.
        inn(),           // Where heroes wait to be hired.
        worldMap(),      // The land around the cities.
        bookmarks(),     // Places to find again.
        marches(),       // Armies on their way.
        memories(),      // What armies did before anybody played.
        coinGifts(),     // Coins for other lords.
        campaign(),      // Strongholds full of savages.
        tower(),         // Layer above layer of them …
        furnace(),       // … and below each other.
        tribes(),        // Those who bow to heroes.
        challenges(),    // Who may enter these.
        quests(),        // What a lord may do next.
        guide(),         // New lords are led through their town.
        friends(),       // Friends and blocked players.
        careers(),       // Neighbours get on in life …
        rankings(),      // … and everybody sees who leads.
        alliances(),     // Lords who stand together.
        mails(),         // The mailbox.
        penfriends(),    // Who answers letters.
        chat(),          // What players say …
        smallTalk(),     // … and what their neighbours do.
        activities(),    // Which gifts there are for playing:
        onlineBoxes(),   // for minutes in the game,
        sevenDays(),     // for the first days,
        signIns(),       // for coming back,
        dailyPoints(),   // for the day's deeds.
        events(),        // What goes on for some days.
        newServer(),     // Young worlds have fame to give away.
        topUpOffer(),    // Gifts for buying Q-Cash.
        pointRace(),     // Who collects the most for their alliance.
        bugReports(),    // What players complain about.
        operators(),     // What the people who run a server do.
    };
    return all;
}

Answer findAnswer(int code)
{
    static const Answers answers = []
    {
        Answers all;
        for (const Feature& feature : features())
        {
            all.insert(feature.answers.begin(), feature.answers.end());
        }
        return all;
    }();
    const auto answer = answers.find(code);
    return answer == answers.end() ? nullptr : answer->second;
}

void passTime(World& world, std::int64_t now)
{
    std::int64_t last = 0;
    world.isSkipping = true;
    for (std::int64_t next = nextTurn(world); next < now && next > last; next = nextTurn(world))
    {
        last = next; // Whoever names the same moment twice has nothing to do there.
        world.now = std::max(world.now, next);
        turn(world);
    }
    world.isSkipping = false;
    world.now = now;
    turn(world);
}

void startFeatures(World& world, Lord& lord)
{
    const std::vector<std::string> started = std::move(lord.features);
    lord.features.assign(features().size(), "");
    std::ranges::transform(features(), lord.features.begin(), &Feature::name);
    for (const Feature& feature : features())
    {
        if (std::ranges::count(started, feature.name) > 0)
        {
            continue;
        }
        const auto start = isNeighbour(lord.id) ? feature.startNeighbour : feature.start;
        if (start)
        {
            start(world, lord);
        }
        if (feature.grow && accountOf(lord.id) == oldtownAccount)
        {
            feature.grow(world, lord);
        }
    }
}

} // namespace practice
