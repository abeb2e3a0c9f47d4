/*
 * Runs a market in each zone on which lords sell resources for coins. A player's offer is stored
 * in the zone's Bourse and holds goods that have already left the city, until it is sold,
 * withdrawn or ended. Neighbours' offers are not stored: offerOfStall works them out from the
 * time, and soldOut notes those that are gone. offersIn joins both kinds for listing, buying and
 * withdrawing. turn ends stored offers whose time is up, and nextTurn tells when the next one is
 * due.
 */
#include "server/features/Trade.h"

#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "config/MarketLimits.h"
#include "net/ProtocolCode.h"
#include "server/features/Goods.h"
#include "server/features/Mails.h"
#include "server/features/Neighbours.h"
#include "server/features/Prizes.h"
#include "server/world/Economy.h"
#include "server/world/Fate.h"

#include <algorithm>

namespace practice
{

namespace
{

constexpr int resources = GameDefine::AwardType_Resource; ///< The only kind of goods that is traded.
constexpr int lifetime = 24 * 3600;
constexpr int neighboursOffers = 25;
constexpr int firstNeighbourOffer = 1'000'000'000; // Far above the ids of players' offers.

constexpr int fairPrice = 10; ///< Coins for a hundred pieces.

/// How many offers a Marketplace has posted on its latest day.
struct PostedOffers
{
    std::int64_t day = 0;
    int count = 0;

    SAVED_FIELDS(PostedOffers, day, count)
};

// Starts again from 0 when the stored day is not today. The result refers to the city's saved
// state, so post counts through it.
int& postedToday(const World& world, City& city)
{
    PostedOffers& posted = city.states.get<PostedOffers>();
    if (posted.day != dayOf(world))
    {
        posted = {.day = dayOf(world)};
    }
    return posted.count;
}

/// Each stall has something new every day, at an hour of its own. Neighbours keep their stones.
Offer offerOfStall(World& world, int zone, int stall)
{
    // Stalls open 3456 seconds apart: stall 10 changes its goods 34,560 seconds into the day.
    // Until then the division below still gives yesterday's number, and so yesterday's offer.
    const std::int64_t opening = std::int64_t(stall) * lifetime / neighboursOffers;
    const auto day = static_cast<int>((world.now - opening) / lifetime);
    // The offer is worked out anew on each call and must match what a player saw in the list, so
    // the seed holds nothing but zone, stall and day.
    Fate fate{zone, stall, day};
    const Lord& seller = *world.findLord(neighbourId(zone, fate.pick(0, neighboursInZone - 1)));
    // 1000 to 30,000 in steps of 500, so the division by 100 below leaves no remainder.
    const int amount = fate.pick(2, 60) * 500;
    // Stall 7 on day 3 has the id 1,000,000,000 + 3 * 25 + 7 = 1,000,000,082. Later openings get
    // higher ids.
    return {.id = firstNeighbourOffer + day * neighboursOffers + stall,
            .seller = seller.id,
            .city = seller.cities.front().id,
            .resource = fate.pick(food, iron),
            .amount = amount,
            .price = amount / 100 * fate.pick(MarketLimits::leastPrice, MarketLimits::mostPrice),
            .time = opening + std::int64_t(day) * lifetime};
}

// A stall has no entry to erase, so its id is noted as sold. The offer must be a copy, not an
// element of bourse.offers, since erasing moves those.
void takeDown(Bourse& bourse, const Offer& offer)
{
    if (offer.id < firstNeighbourOffer)
    {
        std::erase_if(bourse.offers, [id = offer.id](const Offer& each) { return each.id == id; });
        return;
    }
    bourse.soldOut.insert(offer.id);
    // The offers open at one moment have 25 consecutive ids. With 51 ids noted, the lowest is at
    // least 50 below the highest, so its stall has changed its goods since.
    if (bourse.soldOut.size() > 2 * neighboursOffers)
    {
        bourse.soldOut.erase(bourse.soldOut.begin()); // From a day that has long gone.
    }
}

void store(World& world, const Lord& lord, City& city, const Offer& offer)
{
    economy::gather(city, world.now);
    economy::store(city, static_cast<Resource>(offer.resource), offer.amount);
    announce(world, lord, {Change::city});
}

enum class Outcome
{
    traded = 1,
    withdrawn = 3
};

/// The game makes a sentence of it.
void sendBill(World& world, Lord& lord, const Offer& offer, Outcome outcome, const Lord* buyer = nullptr)
{
    const nlohmann::json bill{{"iStats", static_cast<int>(outcome)},
                              {"m_iOwner", offer.seller},
                              {"m_iBuyer", buyer ? buyer->id : 0},
                              {"m_szBuyer", buyer ? buyer->name : ""},
                              {"m_iCount", offer.amount},
                              {"m_iType", resources},
                              {"m_iSubType", bitOf(offer.resource)},
                              {"m_iPrice", offer.price}};
    deliver(world, lord,
            {.subtype = Mail::bill,
             .name = "Market",
             .title = outcome == Outcome::traded ? "Your trade" : "Your offer was withdrawn",
             .content = "\"CExItemBill\": " + bill.dump() + ","});
}

// Settles a sale for buy and end. A player's goods left the stock when the offer was posted, so
// here they are only added to the buyer's home. Both sides live in one zone, so the buyer's id
// leads to the right Bourse.
void trade(World& world, const Offer& offer, Lord& buyer, City& home)
{
    Lord& seller = *world.findLord(offer.seller);
    takeDown(world.zones[zoneOf(buyer.id)].get<Bourse>(), offer);
    grant(world, buyer, {.type = GameDefine::AwardType_Coin, .count = -offer.price});
    grant(world, seller, {.type = GameDefine::AwardType_Coin, .count = offer.price});
    store(world, buyer, home, offer);
    sendBill(world, seller, offer, Outcome::traded, &buyer);
    sendBill(world, buyer, offer, Outcome::traded, &buyer);
}

// The city the goods came from may no longer be the lord's; then the first city gets them.
void giveBack(World& world, Lord& seller, const Offer& offer)
{
    const auto city = std::ranges::find(seller.cities, offer.city, &City::id);
    store(world, seller, city == seller.cities.end() ? seller.cities.front() : *city, offer);
}

Record describe(World& world, const Offer& offer)
{
    return Record::defaults("marketiteminfo")
        .set("bourseid", offer.id)
        .set("itemtype", resources)
        .set("itemsubtype", bitOf(offer.resource))
        .set("goodscount", offer.amount)
        .set("totalprice", offer.price)
        .set("keeptime", lifetime)
        .set("goodsname", goodsNames[offer.resource])
        .set("sellername", world.findLord(offer.seller)->name)
        .set("createtime", offer.time);
}

void listOffers(Call& call)
{
    const Message& wanted = call.request;
    // Pages count from 0: with icount 10 and seq 2, the matches 20 to 29 fill the page. The
    // product is 64 bits wide, so large requests don't overflow it.
    const std::int64_t most = std::max(wanted.getInt("icount"), 0);
    const std::int64_t first = std::max(wanted.getInt("seq"), 0) * most;
    std::vector<Record> page;
    int total = 0;
    for (const Offer& offer : offersIn(call.world, zoneOf(call.lord.id)))
    {
        if (wanted.getInt("type") == resources && wanted.getInt("subtype") == bitOf(offer.resource))
        {
            if (total >= first && total < first + most)
            {
                page.push_back(describe(call.world, offer));
            }
            ++total;
        }
    }
    call.reply.body.set("solditems", std::move(page)).set("total", total);
}

std::vector<Record> describeOwn(Call& call)
{
    std::vector<Record> records;
    for (const Offer& offer : call.world.zones[zoneOf(call.lord.id)].get<Bourse>().offers)
    {
        if (offer.seller == call.lord.id)
        {
            records.push_back(Record::defaults("solditeminfo")
                                  .set("bourseid", offer.id)
                                  .set("itemtype", resources)
                                  .set("itemsubtype", bitOf(offer.resource))
                                  .set("icount", offer.amount)
                                  .set("cityid", offer.city)
                                  .set("ower", offer.seller)
                                  .set("totalprice", offer.price)
                                  .set("createtime", offer.time)
                                  .set("goodsname", goodsNames[offer.resource]));
        }
    }
    return records;
}

void listOwnOffers(Call& call)
{
    call.reply.body.set("solditems", describeOwn(call));
}

// Returns a copy because the vector ends with this call. An offer that was sold or ended since the
// game got its list is refused here.
Offer findOffer(const Call& call)
{
    const std::vector<Offer> offers = offersIn(call.world, zoneOf(call.lord.id));
    const auto offer = std::ranges::find(offers, call.request.getInt("itemid"), &Offer::id);
    require(offer != offers.end(), Refusal::noSuchOffer);
    return *offer;
}

void buy(Call& call)
{
    const Offer offer = findOffer(call);
    require(offer.seller != call.lord.id, Refusal::ownOffer);
    // trade has no such check of its own.
    require(offer.price <= call.lord.coins, Refusal::tooFewCoinsForOffer);
    trade(call.world, offer, call.lord, call.city());
    call.reply.body.set("remaincoin", call.lord.coins);
}

/// The game rounds its price up to whole coins.
bool isPriceAllowed(const Offer& offer)
{
    // A price may lie less than one coin above the limit. If mostPrice were 15, 150 pieces would
    // cost at most 22.5 coins: 23 passes, as 2300 < 2350, and 24 doesn't.
    const std::int64_t hundredths = std::int64_t(offer.price) * 100;
    return hundredths >= std::int64_t(offer.amount) * MarketLimits::leastPrice &&
           hundredths < std::int64_t(offer.amount) * MarketLimits::mostPrice + 100;
}

// Moves goods from the city into a new offer. The checks come before the count and the goods are
// touched, so a refused order uses up neither.
void post(Call& call)
{
    City& city = call.city();
    economy::gather(city, call.world.now);
    const MarketLimits limits(economy::levelOf(city, BuildingDefine::Marketplace));
    const Message& order = call.request;
    require(order.getInt("type") == resources, Refusal::wrongGoods);
    const Offer offer{.id = call.world.nextId(),
                      .seller = call.lord.id,
                      .city = city.id,
                      .resource = resourceOfBit(order.getInt("subtype"), Refusal::wrongGoods),
                      .amount = order.getInt("gcount"),
                      .price = order.getInt("totalprice"),
                      .time = call.world.now};
    int& count = postedToday(call.world, city);
    require(count < limits.offersInDay, Refusal::allOffersPosted);
    require(offer.amount > 0 && offer.amount <= limits.goodsInOffer &&
                offer.amount <= city.stock[offer.resource],
            Refusal::tooManyGoods);
    require(isPriceAllowed(offer), Refusal::wrongPrice);
    ++count;
    city.stock[offer.resource] -= offer.amount;
    call.world.zones[zoneOf(call.lord.id)].get<Bourse>().offers.push_back(offer);
    call.reply.body.set("remaincoin", call.lord.coins)
        .set("submitcount", count)
        .set("solditems", describeOwn(call));
    announce(call.world, call.lord, {Change::city});
}

// No coins change hands. The count of the day stays, so a withdrawn offer still uses up one of the
// city's postings.
void withdraw(Call& call)
{
    const Offer offer = findOffer(call);
    require(offer.seller == call.lord.id, Refusal::foreignOffer);
    takeDown(call.world.zones[zoneOf(call.lord.id)].get<Bourse>(), offer);
    giveBack(call.world, call.lord, offer);
    sendBill(call.world, call.lord, offer, Outcome::withdrawn);
    call.reply.body.set("solditems", describeOwn(call));
}

/// Neighbours buy what has a fair price within minutes, and nothing else.
bool isFair(const Offer& offer)
{
    // 12,000 pieces for 1200 coins are just fair; 5000 for 600 are not, as 60,000 is more than
    // 50,000.
    return std::int64_t(offer.price) * 100 <= std::int64_t(offer.amount) * fairPrice;
}

// A fair offer ends 60 to 300 seconds after posting. The draw depends on the id alone, so turn and
// nextTurn find the same moment.
std::int64_t endOf(const Offer& offer)
{
    return offer.time + (isFair(offer) ? Fate{offer.id}.pick(60, 300) : lifetime);
}

// Fairness also decides how an offer ends: a neighbour buys it, or the goods go home with a mail.
void end(World& world, int zone, const Offer& offer)
{
    Lord& seller = *world.findLord(offer.seller);
    if (isFair(offer))
    {
        const int number = Fate{offer.id, 1}.pick(0, neighboursInZone - 1);
        Lord& neighbour = *world.findLord(neighbourId(zone, number));
        trade(world, offer, neighbour, neighbour.cities.front());
        return;
    }
    takeDown(world.zones[zone].get<Bourse>(), offer);
    giveBack(world, seller, offer);
    deliver(world, seller,
            {.subtype = Mail::bill,
             .name = "Market",
             .title = "Your goods are back",
             .content = "\"CClearItemBill\": {},"});
}

/// The grown town has traded before, as its mailbox tells. The coins have been spent since.
void grow(World& world, Lord& lord)
{
    constexpr int monthAgo = 30 * 24 * 3600;
    const Lord& neighbour = *world.findLord(neighbourId(zoneOf(lord.id), 0));
    const Offer ours{.seller = lord.id, .resource = lumber, .amount = 12'000, .price = 1200};
    const Offer theirs{.seller = neighbour.id, .resource = iron, .amount = 5000, .price = 600};
    // The clock goes back so that the bills are delivered as of a month ago. It must be put right
    // again before anything else reads it.
    world.now -= monthAgo;
    sendBill(world, lord, ours, Outcome::traded, &neighbour);
    sendBill(world, lord, theirs, Outcome::traded, &lord);
    sendBill(world, lord, ours, Outcome::withdrawn);
    world.now += monthAgo;
}

void turn(World& world)
{
    for (auto& [zone, states] : world.zones)
    {
        // A copy, because end erases from the stored offers during the loop.
        const std::vector<Offer> offers = states.get<Bourse>().offers;
        for (const Offer& offer : offers)
        {
            if (endOf(offer) <= world.now)
            {
                end(world, zone, offer);
            }
        }
    }
}

// Stalls need no turn, as their goods follow from the time. With no stored offer the result stays
// at never.
std::int64_t nextTurn(const World& world)
{
    std::int64_t next = never;
    for (const auto& [zone, states] : world.zones)
    {
        for (const Offer& offer : states.get<Bourse>().offers)
        {
            next = std::min(next, endOf(offer));
        }
    }
    return next;
}

} // namespace

std::vector<Offer> offersIn(World& world, int zone)
{
    const Bourse& bourse = world.zones[zone].get<Bourse>();
    std::vector<Offer> offers = bourse.offers;
    for (int stall = 0; stall < neighboursOffers; ++stall)
    {
        Offer offer = offerOfStall(world, zone, stall);
        // A sold stall stays empty until its next opening brings a new id.
        if (!bourse.soldOut.contains(offer.id))
        {
            offers.push_back(std::move(offer));
        }
    }
    return offers;
}

Feature trade()
{
    return {.name = "trade",
            .answers = {{ProtocolCode::GetMarketSoldItems, listOffers},
                        {ProtocolCode::ExchangeDeal, buy},
                        {ProtocolCode::CreateDeal, post},
                        {ProtocolCode::RetreatDeal, withdraw},
                        {ProtocolCode::GetMyMarketSoldItems, listOwnOffers}},
            .grow = grow,
            .turn = turn,
            .nextTurn = nextTurn};
}

} // namespace practice
