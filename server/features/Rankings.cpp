/*
 * Answers requests for one page of a ranking of lords, heroes or equipment. Each handler works out
 * the whole ranking from the world at the moment of the request, limited to the zone of the lord
 * who asks, and hands it to showPage, which cuts out the page with the wanted place and fills the
 * reply. No ranking is kept between requests; the entries point at lords in the world. figureOf
 * gives the numbers that lords are ranked by, for sorting as well as for display.
 */
#include "server/features/Rankings.h"

#include "conf/GameDefine.h"
#include "config/VipLevels.h"
#include "net/ProtocolCode.h"
#include "server/features/Careers.h"
#include "server/features/EquipmentStore.h"
#include "server/features/alliances/Alliance.h"
#include "server/world/Economy.h"
#include "utils/Names.h"

#include <array>
#include <functional>
#include <numeric>
#include <string_view>

namespace practice
{

namespace
{

/// The oldtown stands in the middle.
void grow(World&, Lord& lord)
{
    // figureOf reads these two fields for the attack and defence rankings, so lords who keep these
    // values tie there.
    lord.attack = middlingStrength;
    lord.defense = middlingStrength;
}

// The place picks the page. With 42 entries and place 37, the page number is 36 / 10 = 3, the
// indices run from 30 to 39, and seq goes from 31 to 40. Place 42 gives a last page of two
// entries.
template<class Entry, class Describe>
void showPage(Call& call, const std::vector<Entry>& ranked, int place, Describe describe)
{
    const int total = static_cast<int>(ranked.size());
    // This has to come before the loop: place -15 would give page -1 and a first index of -10. An
    // empty ranking has no valid place, so it is refused too.
    require(place >= 1 && place <= total, Refusal::noSuchRankingPage);
    const RankingPage page(place, total);
    std::vector<Record> items;
    for (int index = page.begin; index < page.end; ++index)
    {
        items.push_back(describe(ranked[index]));
        items.back().set("seq", index + 1);
    }
    call.reply.body.set("total", total).set("pagenum", page.number).set("items", std::move(items));
}

// ---- Lords

/// A ranking of lords, and where its entries hold what counts.
struct LordRanking
{
    // What listLords finds its row by, so no two rows may share one.
    int code;
    Figure figure;
    std::string_view entry;
    // Receives the figure that the lords are sorted by.
    std::string_view field;
};
// The feature registers listLords for each code in here, so a new row is answered without further
// wiring.
constexpr std::array lordRankings{
    LordRanking{ProtocolCode::GetRankByShengWang, Figure::prestige, "rankitem2", "point"},
    LordRanking{ProtocolCode::GetRankByFaZhan, Figure::population, "rankitem1", "people"},
    LordRanking{ProtocolCode::GetRankByCoin, Figure::wealth, "rankitemgold", "coin"},
    LordRanking{ProtocolCode::GetRankByWuLve, Figure::attack, "rankitem2", "point"},
    LordRanking{ProtocolCode::GetRankByWenTao, Figure::defence, "rankitem2", "point"},
};

// The people field is filled for each ranking. For population, ranking.field names it again and
// writes the same number.
Record describe(const World& world, const Lord& lord, const LordRanking& ranking)
{
    Record entry = Record::defaults(ranking.entry);
    entry.set("id", lord.id)
        .set("name", lord.name)
        .set("familyname", standingOf(world, lord).name)
        .set("people", figureOf(lord, Figure::population))
        .set("isvip", vipLevelOf(lord.paidCents))
        .set(ranking.field, figureOf(lord, ranking.figure));
    if (ranking.figure == Figure::population)
    {
        entry.set("citycount", lord.cities.size());
    }
    return entry;
}

// findNamed yields a pointer into ranked, so its distance from the start is the index: the third
// entry has distance 2 and place 3.
int placeOf(std::string_view name, const std::vector<const Lord*>& ranked)
{
    const auto* const lord = findNamed(ranked, name, &Lord::name);
    require(lord, Refusal::nobodyInRanking);
    return static_cast<int>(lord - ranked.data()) + 1;
}

/// By a place or by a name.
void listLords(Call& call)
{
    constexpr int byName = 102;
    // The search finds a row because this handler is registered for the codes of the table and no
    // others.
    const LordRanking& ranking = *std::ranges::find(lordRankings, call.request.head.id, &LordRanking::code);
    const std::vector<const Lord*> ranked = rankLords(call.world, zoneOf(call.lord.id), ranking.figure);
    // Type 102 looks for a name; with any other type, key is the place itself.
    const int place = call.request.getInt("type") == byName ? placeOf(call.request.getText("name"), ranked)
                                                            : call.request.getInt("key");
    showPage(call, ranked, place, [&](const Lord* lord) { return describe(call.world, *lord, ranking); });
}

// ---- What lords have

/// A hero or a piece of equipment with its owner.
template<class T>
struct Owned
{
    const Lord* owner;
    T thing;
    int value; ///< That ranks it.
};

/// All of them in the zone that are worth anything, the best first.
template<class T>
std::vector<Owned<T>> rankThings(const Call& call, std::vector<T> (*thingsOf)(const World&, const Lord&),
                                 const std::function<int(const T&)>& valueOf)
{
    std::vector<Owned<T>> ranked;
    for (const auto& [id, lord] : call.world.lords)
    {
        // Lords of other zones contribute an empty vector, and thingsOf isn't called for them. The
        // vector belongs to this loop alone, so its elements may be moved out.
        for (T& thing : zoneOf(id) == zoneOf(call.lord.id) ? thingsOf(call.world, lord) : std::vector<T>())
        {
            // The value is taken before the thing is moved away. Things worth 0 or less drop out
            // and don't count towards the total.
            if (const int value = valueOf(thing); value > 0)
            {
                ranked.push_back({&lord, std::move(thing), value});
            }
        }
    }
    // Stable, so that equal values keep the order in which they were collected.
    std::ranges::stable_sort(ranked, std::greater(), &Owned<T>::value);
    return ranked;
}

/// What the request ranks by, of these.
template<class All>
auto chosen(const Call& call, const All& all)
{
    // The type is an index, which makes the order of the array part of the protocol: for heroes, 0
    // is the level and 3 the flexibility.
    const int type = call.request.getInt("type");
    require(type >= 0 && type < static_cast<int>(all.size()), Refusal::noSuchRanking);
    return all[type];
}

// The skill is a pointer to a member, so one lambda reads whichever was asked for.
void listHeroes(Call& call)
{
    constexpr std::array skills{&Hero::level, &Hero::attack, &Hero::defense, &Hero::flexibility};
    const auto skill = chosen(call, skills);
    const auto ranked = rankThings<Hero>(call, heroesOf, [skill](const Hero& hero) { return hero.*skill; });
    call.reply.body.set("type", call.request.getInt("type"));
    showPage(call, ranked, call.request.getInt("key"),
             [](const Owned<Hero>& entry)
             {
                 const Hero& hero = entry.thing;
                 return Record::defaults("herorankinfo")
                     .set("userid", entry.owner->id)
                     .set("heroid", hero.id)
                     .set("heroname", hero.name)
                     .set("username", entry.owner->name)
                     .set("star", hero.grade)
                     .set("giftclass", hero.talent)
                     .set("level", hero.level)
                     .set("attack", hero.attack)
                     .set("defense", hero.defense)
                     .set("agility", hero.flexibility)
                     .set("curexp", hero.experience);
             });
}

void listEquipment(Call& call)
{
    constexpr std::array properties{GameDefine::EquipPro_Attack, GameDefine::EquipPro_Defense,
                                    GameDefine::EquipPro_SpeedUp};
    // A piece without a bonus for this property is missing from this ranking, but may still stand
    // in another one.
    const int property = chosen(call, properties);
    const auto ranked = rankThings<Equipment>(
        call, equipmentOf, [property](const Equipment& piece) { return bonusOf(piece, property); });
    call.reply.body.set("type", call.request.getInt("type"));
    showPage(call, ranked, call.request.getInt("key"),
             [](const Owned<Equipment>& entry)
             {
                 const Equipment& piece = entry.thing;
                 const EquipmentVO& kind = *findPiece(piece.configId);
                 return Record::defaults("equipmentrankinfo")
                     .set("userid", entry.owner->id)
                     .set("treaid", piece.id)
                     .set("equipmentname", kind.name)
                     .set("username", entry.owner->name)
                     .set("chstar", kind.grade)
                     .set("chrank", piece.level)
                     .set("attack", bonusOf(piece, GameDefine::EquipPro_Attack))
                     .set("defense", bonusOf(piece, GameDefine::EquipPro_Defense))
                     .set("speed", bonusOf(piece, GameDefine::EquipPro_SpeedUp));
             });
}

} // namespace

// Population is added up over the cities and is 0 for a lord without any. The other figures are
// plain fields.
int figureOf(const Lord& lord, Figure figure)
{
    switch (figure)
    {
    case Figure::prestige:
        return lord.prestige;
    case Figure::population:
        return std::accumulate(lord.cities.begin(), lord.cities.end(), 0,
                               [](int people, const City& city)
                               { return people + economy::peopleAtWork(city); });
    case Figure::wealth:
        return lord.coins;
    case Figure::attack:
        return lord.attack;
    case Figure::defence:
        return lord.defense;
    }
    return 0;
}

std::vector<const Lord*> rankLords(const World& world, int zone, Figure figure)
{
    // Each figure is worked out once, before sorting. Population goes through all cities of a
    // lord, which would be repeated for each comparison otherwise.
    std::vector<std::pair<int, const Lord*>> lords;
    for (const auto& [id, lord] : world.lords)
    {
        if (zoneOf(id) == zone)
        {
            lords.emplace_back(figureOf(lord, figure), &lord);
        }
    }
    // Compares the figures alone: whole pairs would settle ties by the address of the lord.
    std::ranges::stable_sort(lords, std::greater(), [](const auto& each) { return each.first; });
    std::vector<const Lord*> ranked;
    std::ranges::transform(lords, std::back_inserter(ranked), [](const auto& each) { return each.second; });
    return ranked;
}

Feature rankings()
{
    Answers answers{{ProtocolCode::GetHeroRank, listHeroes}, {ProtocolCode::GetEquipmentRank, listEquipment}};
    for (const LordRanking& ranking : lordRankings)
    {
        answers[ranking.code] = listLords;
    }
    return {.name = "rankings", .answers = std::move(answers), .grow = grow};
}

} // namespace practice
