#include "Traveller.h"
#include "core/logic/LocalLogic.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/player/QCashLogic.h"
#include "net/ProtocolCode.h"
#include "server/Visitor.h"
#include "server/battle/Muster.h"
#include "server/features/Lords.h"
#include "server/features/alliances/Membership.h"
#include "server/features/challenges/Tower.h"
#include "server/world/Land.h"
#include "server/world/March.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <random>

/// Stories that lead through many features at once. Each step needs what the one before has done, and
/// whatever two screens tell about the same thing has to agree.
class JourneyTour : public Traveller
{
protected:
    static int secondsToGo()
    {
        const March& march = TownLogic::ins().armyArr.at(0);
        return march.starttime + march.arrivetime - static_cast<int>(LocalLogic::ins().serverTime);
    }

    /// The only one that is out.
    const practice::March& army()
    {
        return lord().cities.front().states.get<practice::Marches>().marches.at(0);
    }

    bool canRead(const std::string& text) const { return eyes().findText(text) != nullptr; }

    /// The next neighbour whom a small army can beat.
    GridInfo findWeakNeighbour()
    {
        constexpr int fewPeople = 300;
        std::vector<GridInfo> neighbours = FieldLogic::ins().gridInfos;
        std::erase_if(
            neighbours, [this](const GridInfo& grid)
            { return grid.type != GridInfo::city || grid.ower == lord().id || grid.people > fewPeople; });
        return *std::ranges::min_element(neighbours, {},
                                         [home = lord().cities.front().grid](const GridInfo& grid)
                                         { return practice::squaredDistance(home, grid.id); });
    }
};

/// A young lord robs his neighbour. He can't wait for the battle, reads afterwards how it went, watches it
/// once more, and finally writes to the lord whom he has robbed.
TEST_F(JourneyTour, aRaidEndsWithALetter)
{
    constexpr int militia = 12; ///< Their place in lists of troops.
    enterTown();
    server.world.speed = 10; // Nobody likes to wait.

    // The raid.
    openWorld();
    const GridInfo target = findWeakNeighbour();
    goTo(target.id / 1000, target.id % 1000);
    picture("the neighbour");
    tap("button_mission_1");
    take("troop_109", 200);
    picture("the militia");
    tap("button_next");
    wait(1);
    choose("field_hero", 1);
    tap("button_time");
    wait(1);
    picture("the way");
    tap("button_march");
    waitFor("HorseView");
    waitUntilGone("HorseView");

    // It takes too long: an ensign halves what is left of the way.
    tap("queue_0101011");
    picture("too slow");
    tap("speed_up");
    waitFor("PropsView");
    const int patience = secondsToGo();
    tap("use");
    wait(1);
    EXPECT_LE(secondsToGo(), patience / 2);
    picture("the ensign");
    tap("button_ok");
    waitUntilGone("PropsView");
    picture("faster");

    await("a fight", [this] { return isSeen("clip_fight"); });
    picture("the fight");
    await("the way back", [this] { return army().stage == practice::March::home; });
    const int survivors = army().troops[militia];
    const int loot = army().prizes.at(0).count;
    const int lumberAtHome = TownLogic::ins().cityInfo()->wood;
    wait(2);
    picture("a report has come");

    // What the report tells.
    openMailbox();
    tap("tab_reports");
    wait(1);
    picture("reports");
    tap("report_Attack on " + target.name);
    waitForText("Victory");
    picture("the report");
    tap("button_detail");
    wait(1);
    picture("the fallen");
    EXPECT_TRUE(canRead(std::to_string(survivors)));
    tap("button_close");
    waitUntilGone("ReportDetail");
    tap("button_replay");
    waitFor("FightView");
    wait(4);
    snapshot("once more");
    tap("skipBtn");
    waitFor("closeBtn");
    wait(2);
    snapshot("the result");
    EXPECT_TRUE(canRead(NumUtil::withCommas(loot)));
    tap("closeBtn");
    waitUntilGone("FightView");

    // A letter to the other lord, and what he thinks of it.
    tap("button_reply");
    waitFor("WriteMail");
    type("input_content", "Your walls were lower than they looked. Shall we be friends?");
    picture("the letter");
    tap("button_send");
    waitUntilGone("WriteMail");
    wait(20);
    tap("tab_inbox");
    wait(1);
    tap("mail_Re: Attack on " + target.name);
    waitForText(target.owername);
    wait(0.5);
    picture("the answer");
    findWayBack("button_map");

    // Whoever has survived is home, with all that they could carry.
    await("the return", [] { return TownLogic::ins().armyArr.empty(); });
    wait(2);
    picture("home");
    const CityInfo& home = *TownLogic::ins().cityInfo();
    EXPECT_EQ(home.armys[militia], survivors);
    EXPECT_GE(home.wood, lumberAtHome + loot);
}

namespace
{

constexpr int archers = 5; ///< Their place in lists of troops.
constexpr int helmet = 114;

/// Guards of the tower who are as strong as a hero, on a day when luck leaves it to the helmet who wins.
struct Ordeal
{
    int layer = 0;
    unsigned day = 0;
};

bool isWon(const practice::World& world, const practice::Lord& lord, const practice::Hero& hero,
           const Ordeal& ordeal)
{
    namespace battle = practice::battle;
    battle::Troops troops{};
    troops[archers] = 500;
    const battle::Army army = practice::muster(world, lord, lord.cities.front(), troops, &hero);
    const auto luck = static_cast<std::uint32_t>(std::mt19937(ordeal.day)());
    return battle::fight(army, practice::guardsOf(ordeal.layer, 0), luck).result ==
           battle::Result::attackerWon;
}

/// Above the lord's record.
Ordeal findOrdeal(const practice::World& world, const practice::Lord& lord, const practice::Hero& hero,
                  int record)
{
    constexpr int highest = 100;
    constexpr unsigned days = 300;
    practice::Lord withHelmet = lord;
    withHelmet.equipment.push_back({.configId = helmet, .heroId = hero.id});
    for (Ordeal ordeal{.layer = record + 1}; ordeal.layer <= highest; ++ordeal.layer)
    {
        for (ordeal.day = 1; ordeal.day <= days; ++ordeal.day)
        {
            if (!isWon(world, lord, hero, ordeal) && isWon(world, withHelmet, hero, ordeal))
            {
                return ordeal;
            }
        }
    }
    return {};
}

} // namespace

class HelmetJourney : public JourneyTour
{
protected:
    /// The old master, who serves in the main city today and has nothing to wear.
    practice::Hero& hero() { return lord().heroes.at(1); }

    void becomePoor()
    {
        std::erase_if(lord().equipment, [](const practice::Equipment& piece) { return piece.heroId == 0; });
        lord().coins = 4000;
        hero().cityId = lord().cities.front().id;
        practice::announce(
            server.world, lord(),
            {practice::Change::balance, practice::Change::equipment, practice::Change::heroes});
        wait(2);
    }

    void climb(const Ordeal& ordeal, std::string_view result)
    {
        enter("tower");
        tap("button_attack");
        waitFor("TowerTroopView");
        choose("field_hero", 2);
        take("troop_102", 500);
        tap("button_start");
        seeBattle("the first layer, " + std::string(result));
        lord().states.get<practice::Tower>().climb.layer = ordeal.layer - 1; // The next ones are as easy.
        server.world.luck.seed(ordeal.day);
        tap("button_start");
        seeBattle(result);
        tap("button_close");
        tap("button_ok");
        waitUntilGone("TowerTroopView");
        picture("record, " + std::string(result));
        findWayBack("button_map");
    }

    void openShopOfSmith()
    {
        enter("building_12");
        waitFor("BlackSmithView");
        tap("tab_workshop");
        tap("tab_trade");
        wait(0.5);
    }

    void buyHelmet()
    {
        tap("ware_" + std::to_string(helmet));
        waitFor("BuyAndSellTipsView");
        picture("the helmet");
        tap("button_trade");
        tap("button_choose_ok");
        wait(1);
    }

    int layersTaken() { return lord().states.get<practice::Tower>().record.layer; }
};

/// An old hero fails in the tower. A helmet would help, but the purse is empty; the stores are full, though.
TEST_F(HelmetJourney, lumberBecomesAHelmet)
{
    enterTown("oldtown");
    becomePoor();
    const int record = layersTaken();
    const Ordeal ordeal = findOrdeal(server.world, lord(), hero(), record);
    ASSERT_NE(ordeal.layer, 0) << "a helmet is of no use in the tower";

    climb(ordeal, "without a helmet");
    EXPECT_EQ(layersTaken(), record);

    openShopOfSmith();
    buyHelmet();
    picture("too dear");
    findWayBack("button_map");

    // Somebody buys the lumber, and the market sends its bill.
    const int purse = QCashLogic::ins().coin();
    enter("building_11");
    waitFor("MarketView");
    wait(1);
    tap("tab_trade");
    tap("trade_sell");
    wait(1);
    tap("resource_2");
    type("input_amount", "200000");
    type("input_price", "0.1");
    picture("lumber for sale");
    tap("button_post");
    wait(1);
    picture("posted");
    findWayBack("button_map");
    server.skip(300);
    wait(3);
    picture("a bill has come");
    openMailbox();
    tap("mail_Your trade");
    waitForText("Your  200000 Lumber has been sold successfully and you earn 20000 coins as return.");
    picture("the bill");
    findWayBack("button_map");
    EXPECT_EQ(QCashLogic::ins().coin(), purse + 20'000);

    openShopOfSmith();
    buyHelmet();
    waitUntilGone("BuyAndSellTipsView");
    picture("bought");
    findWayBack("button_map");
    EXPECT_EQ(QCashLogic::ins().coin(), purse + 20'000 - 24'000);

    tapInBar("button_hero");
    waitFor("HeroInfo");
    tap("hero_" + std::to_string(hero().id));
    picture("the old master");
    tap("tab_equipment");
    waitFor("EquipmentInfo");
    tap("hero_" + std::to_string(hero().id));
    tap("piece_" + std::to_string(lord().equipment.back().id));
    waitFor("TreaPopupView");
    tap("button_wear");
    waitFor("worn_head");
    picture("a new helmet");
    tap("tab_hero");
    tap("hero_" + std::to_string(hero().id));
    waitForText("+41");
    picture("a better hero");
    findWayBack("button_map");

    climb(ordeal, "with the helmet");
    EXPECT_EQ(layersTaken(), ordeal.layer);
}

class WarJourney : public JourneyTour
{
protected:
    /// The next village of an alliance with which Oakshield has nothing to do.
    practice::Residence findVillage(const practice::Lord& from)
    {
        const int zone = practice::zoneOf(from.id);
        practice::Residence nearest;
        for (const auto& [cell, residence] : practice::residencesIn(server.world, zone))
        {
            const practice::Alliance* const alliance = practice::allianceOf(server.world, *residence.lord);
            const auto distance = [&from](const practice::Residence& other)
            { return practice::squaredDistance(from.cities.front().grid, other.city->grid); };
            if (residence.city->buildings.empty() && alliance && alliance->id != oakshield().id &&
                alliance->friends.empty() && alliance->enemies.empty() &&
                (!nearest || distance(residence) < distance(nearest)))
            {
                nearest = residence;
            }
        }
        return nearest;
    }

    practice::Alliance& oakshield()
    {
        return *practice::findAlliance(server.world, practice::zoneOf(lord().id), practice::oakshieldId);
    }

    /// All of a new lord's militia.
    void attack(Visitor& player, const practice::Lord& attacker, int cell)
    {
        const auto fill = [&](Record& order)
        {
            order.set("cityid", attacker.cities.front().id)
                .set("targetid", cell)
                .set("type", static_cast<int>(practice::Mission::invade))
                .set("soldierids", std::vector<int>{0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 200});
        };
        ASSERT_TRUE(player.ask(ProtocolCode::CreatArmy, fill).isSuccess());
        const auto& army = attacker.cities.front().states.get<practice::Marches>().marches.at(0);
        server.skip(static_cast<int>(army.arrivalTime - server.world.now) + 10);
        wait(2);
    }
};

/// The host of Oakshield declares war, and young Ida rides at once. Whoever reads about it learns the same
/// everywhere.
TEST_F(WarJourney, IdaRidesForOakshield)
{
    enterTown("oldtown");
    Visitor player(server, practice::zoneOf(lord().id));
    player.enter("Ida");
    practice::Lord& ida = *server.world.findLord(practice::zoneOf(lord().id), "Ida");
    practice::appoint(server.world, oakshield(), lord(), practice::Member::host);
    practice::appoint(server.world, oakshield(), ida, practice::Member::ordinary);
    const practice::Residence village = findVillage(ida);
    ASSERT_TRUE(village);
    const std::string enemy = practice::allianceOf(server.world, *village.lord)->name;
    wait(2);

    declareWar(enemy);
    findWayBack("button_map");

    attack(player, ida, village.city->grid);
    EXPECT_GT(ida.prestige, 0) << "she has won";

    // What the alliance knows of it.
    openAlliance();
    tap("tab_wars");
    waitForText("Oakshield has declared war on " + enemy);
    picture("the war");
    tap("tab_journal");
    const int cell = village.city->grid;
    waitForText("Ida has fought at " + std::to_string(cell / 1000) + "," + std::to_string(cell % 1000) + " ");
    waitForText("Oldtown has listed " + enemy + " as an enemy");
    picture("the journal");
    tap("tab_profile");
    wait(1);
    picture("the alliance");
    findWayBack("button_map");

    // What the world knows of Ida.
    tapInBar("button_rank");
    waitFor("RankView");
    wait(1);
    type("input_search", "ida");
    tap("button_search");
    wait(1);
    scrollTo("lord_Ida");
    picture("the ranking");
    const std::string place = std::to_string(practice::rankByPrestige(server.world, ida));
    EXPECT_TRUE(canRead(place));
    tap("lord_Ida");
    waitForText("Prestige: " + std::to_string(ida.prestige));
    EXPECT_TRUE(canRead("Rank: " + place));
    EXPECT_TRUE(canRead("Alliance: Oakshield"));
    picture("her card");
    tap("card_alliance");
    waitFor("AllianceCard");
    wait(0.5);
    picture("her alliance");
    EXPECT_TRUE(canRead("Host: Oldtown"));
}
