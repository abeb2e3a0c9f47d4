/*
 * Fills a lord's account on the server with huge numbers and long names, then leads the player
 * through the screens that have to find room for them. The fixture writes straight into the
 * server's world and announces the changes at the end, so spendAMonth has to run before a test
 * looks at anything. Its steps build on each other: the number of armies, for example, follows
 * from the buildings set earlier. One test stays with the lord's own possessions, the other deals
 * with neighbours, mail, war, rankings and chat.
 */
#include "Traveller.h"
#include "config/BuildingDefine.h"
#include "config/LordLimits.h"
#include "config/UserRank.h"
#include "module/player/PlayerInfoLogic.h"
#include "server/features/Chat.h"
#include "server/features/Cities.h"
#include "server/features/Heroes.h"
#include "server/features/Mails.h"
#include "server/features/Queues.h"
#include "server/features/alliances/Membership.h"
#include "server/features/alliances/Points.h"
#include "server/world/Economy.h"
#include "server/world/Land.h"
#include "server/world/March.h"

#include <algorithm>

namespace
{

constexpr int topLevel = 30;
constexpr int crowd = 123'456;          ///< Of each kind of soldiers.
constexpr double fortune = 876'543'210; ///< Of each resource.
// In seconds: 86,400.
constexpr int day = 24 * 3600;

/// A lord who has played for a month: whatever a screen lists or counts is at its largest, and names are as
/// long as they may be.
class MonthTour : public Traveller
{
protected:
    // The order matters. enterTown comes first, as the other steps change the lord it brings; the
    // cities are built up before sendEverybody asks what the Rally Spot allows. The announcement
    // follows last, so that it tells of the finished state, and the wait gives the client time to
    // take it in.
    void spendAMonth()
    {
        enterTown("oldtown");
        becomeFamous();
        ruleThreeCities();
        fillHeroSeats();
        fillStorage();
        leadOakshield();
        sendEverybody();
        practice::announce(server.world, lord(),
                           {practice::Change::player, practice::Change::materials, practice::Change::items,
                            practice::Change::equipment, practice::Change::heroes});
        wait(3);
    }

    int zone() { return practice::zoneOf(lord().id); }
    // New cities are added at the back, so the first one stays the same throughout. It is looked
    // up at each call, and no reference has to outlive the adding of a city.
    practice::City& home() { return lord().cities.front(); }

    // Found by its id, so it is still found after leadOakshield has given it another name.
    practice::Alliance& alliance()
    {
        return *practice::findAlliance(server.world, zone(), practice::oakshieldId);
    }

    /// The city of a neighbour with the longest names.
    practice::Residence neighbour()
    {
        const auto cities = practice::residencesIn(server.world, zone());
        // The lord's own cities count as 0 letters, so they lose against any neighbour with a
        // name. For the others the names of lord and city are added up: 10 and 14 letters make 24.
        const auto lettersOf = [this](const auto& entry)
        {
            const practice::Residence& residence = entry.second;
            return residence.lord->id == lord().id
                       ? 0
                       : residence.lord->name.size() + residence.city->name.size();
        };
        // The entry is returned by value because the list is local. Among equals the first one
        // wins.
        return std::ranges::max_element(cities, {}, lettersOf)->second;
    }

    /// Sends so many of each kind of soldiers that fit the mission, and they are there at once. Their luck
    /// hangs on when they left, so they always left at the same time.
    void arrive(practice::Mission mission, const practice::City& target, std::vector<int> troops)
    {
        // The march is due at the very moment it is created, though it claims to have been on its
        // way for a day. The soldiers are only written into the march, not taken from the city, so
        // there may be more of them than the city has.
        send({.mission = mission,
              .target = target.grid,
              .troops = std::move(troops),
              .startTime = day,
              .arrivalTime = server.world.now,
              .seconds = day});
        // Time for the server to settle the arrival. Callers rely on it: the next mission and the
        // mailbox need the outcome of this one.
        wait(8);
    }

    // The name of the tab is also the name of the picture.
    void openTab(const std::string& tab)
    {
        tap(tab);
        wait(1);
        picture(tab);
    }

private:
    // Completes what the callers leave open: a fresh id and the stage. It checks neither the
    // number of soldiers nor how many armies are out already; sendEverybody keeps to the limit
    // itself.
    void send(practice::March march)
    {
        march.id = "MA" + std::to_string(server.world.nextId());
        march.stage = practice::March::outward;
        home().states.get<practice::Marches>().marches.push_back(std::move(march));
    }

    void becomeFamous()
    {
        lord().name = "Wilhelmina_Elm";
        lord().prestige = 98'765'432;
        // Follows from the prestige, so the prestige has to be set first.
        lord().level = UserRank::findByPrestige(lord().prestige)->rank;
        // Ten digits, and still below 2,147,483,647, the most that a signed number of 32 bits can
        // hold.
        lord().coins = 1'987'654'321;
        lord().premium = 987'654;
        lord().tokens = 98'765;
        lord().attack = 12'345;
        lord().defense = 12'345;
        // In cents, which makes 99,999 whole units.
        lord().paidCents = 9'999'900;
    }

    void ruleThreeCities()
    {
        home().name = "Northumberland";
        // The new city gets a free cell close to home, in the same zone.
        const int place = practice::freeCellNear(server.world, zone(), home().grid);
        lord().cities.push_back(practice::foundCity(server.world, "Saint Michael's Moor", place));
        // Runs after the new city has been added, so that it is filled like the older ones. Their
        // former buildings are replaced too.
        for (practice::City& city : lord().cities)
        {
            city.buildings = practice::townOfLevel(topLevel);
            std::ranges::fill(city.armies, crowd);
            std::ranges::fill(city.forts, crowd);
            city.stock.fill(fortune);
        }
    }

    void fillHeroSeats()
    {
        constexpr int highest = 150;
        // Only the seats that are still free are filled. Heroes who were there before stay, and if
        // there is no free seat nobody is added.
        while (lord().heroes.size() < LordLimits::heroes)
        {
            lord().heroes.push_back(practice::newHero(server.world, {5, 6}, highest));
            lord().heroes.back().cityId = home().id;
        }
        // The last one gets the long name because the tour of the heroes opens just him.
        lord().heroes.back().name = "Wilhelmina1234";
    }

    void fillStorage()
    {
        // Pointers let one loop change both of the lord's own maps instead of copies. Only kinds
        // with an entry are raised to 123,456; no new kinds are added.
        for (std::map<int, int>* const goods : {&lord().items, &lord().materials})
        {
            for (auto& [id, count] : *goods)
            {
                count = crowd;
            }
        }
    }

    /// Whoever is free has joined.
    void leadOakshield()
    {
        alliance().name = "Knights of Oakshield";
        alliance().points = 98'765'432;
        // Only lords of the same zone who belong to no alliance; members of other alliances stay
        // there, so there is still somebody to declare war on.
        for (auto& [id, other] : server.world.lords)
        {
            if (practice::zoneOf(id) == zone() && !practice::allianceOf(server.world, other))
            {
                practice::join(server.world, alliance(), other);
            }
        }
        // After the loop, so that the lord is a member by then even if he was free before.
        practice::appoint(server.world, alliance(), lord(), practice::Member::host);
    }

    /// As many armies as the Rally Spot commands, and something to do for those at home.
    void sendEverybody()
    {
        const int target = neighbour().city->grid;
        // Read from the buildings of the home city, which must have reached level 30 by now.
        const int armies = practice::economy::effectOf(home(), BuildingDefine::RallySpot);
        for (int army = 0; army < armies; ++army)
        {
            // They all leave now and arrive a second apart: the third one after 345,600 + 2
            // seconds. Four days are long enough that they are still on the way while the screens
            // are looked at. No troops are named, as only the number of armies matters here.
            send({.mission = practice::Mission::invade,
                  .target = target,
                  .startTime = server.world.now,
                  .arrivalTime = server.world.now + 4 * day + army,
                  .seconds = 4 * day});
        }
        using practice::Task;
        // The goal is a level for a building and a number of pieces for soldiers and
        // fortifications. The first entry spells out Task, and from it the type of the whole list
        // is deduced.
        for (const Task& task :
             {Task{.kind = Task::building, .construct = BuildingDefine::TrainingBattalion, .goal = topLevel},
              {.kind = Task::building, .construct = BuildingDefine::SecretWarehouse, .goal = topLevel},
              {.kind = Task::troop, .construct = BuildingDefine::MaxID_Arms, .goal = crowd},
              {.kind = Task::fortification, .construct = BuildingDefine::MinID_ChengFang, .goal = crowd}})
        {
            // Nine days, so that nothing is finished during the tour.
            practice::enqueue(server.world, home(), task, 9 * day);
        }
    }
};

} // namespace

TEST_F(MonthTour, aRichLordCountsWhatHeHas)
{
    spendAMonth();
    // Asks the client, not the server: the city founded by ruleThreeCities must have arrived
    // there, next to the two from before.
    EXPECT_EQ(PlayerInfoLogic::ins().playerInfo.cityArr.size(), 3U);
    visit("home",
          [&]
          {
              picture("town");
              tap("queue_0101009");
              picture("in training");
              tap("queue_0101011");
              picture("armies");
              tap("button_city");
              waitFor("CitysView");
              picture("cities");
          });
    visit("the lord",
          [&]
          {
              tap("button_player");
              waitFor("PlayerInfoView");
              wait(1);
              picture("lord");
          });
    visit("resources",
          [&]
          {
              tap("button_resources");
              waitFor("ResView");
              picture("resources");
              tap("buy_0116005");
              waitFor("ResBuyView");
              picture("food");
          });
    visit("heroes",
          [&]
          {
              tapInBar("button_hero");
              waitFor("HeroInfo");
              picture("heroes");
              // The last hero isn't on the first page of the list, so it has to be turned before
              // he can be tapped.
              tap("button_next");
              tap("hero_" + std::to_string(lord().heroes.back().id));
              picture("the last hero");
              tap("tab_equipment");
              waitFor("EquipmentInfo");
              picture("equipment");
          });
    visit("storage",
          [&]
          {
              tapInBar("button_item");
              waitFor("PackView");
              openTab("tab_storage");
              for (const char* const goods : {"goods_1", "goods_2", "goods_3", "goods_4"})
              {
                  openTab(goods);
              }
          });
    visit("barracks",
          [&]
          {
              tap("building_8");
              waitFor("BarracksView");
              openTab("tab_recruits");
              tap("construct_101");
              waitFor("SubBarracksRecruit");
              type("input_amount", "99999");
              picture("pikemen");
              openTab("tab_cool_down");
          });
    visit("market",
          [&]
          {
              tap("building_11");
              waitFor("MarketView");
              wait(1);
              tap("tab_trade");
              openTab("trade_sell");
              openTab("trade_transports");
              tap("button_new_transport");
              wait(0.5);
              choose("choose_from", 1);
              choose("choose_to", 3);
              type("input_amount", "200000");
              picture("new transport");
              tap("button_create_transport");
              wait(1);
              picture("transports");
              tap("transport_0");
              picture("from where to where");
          });
}

TEST_F(MonthTour, aFamousLordLeadsAWar)
{
    spendAMonth();
    // Fetched once, after the month is set up, so that all visits deal with the same neighbour.
    const practice::Residence other = neighbour();
    const std::string enemy = "Barley Knights";
    visit("a march",
          [&]
          {
              openWorld();
              picture("world");
              // A cell holds both coordinates in one number: 45012 is 45 and 12.
              goTo(other.city->grid / 1000, other.city->grid % 1000);
              picture("the neighbour");
              tap("button_mission_1");
              // The home city still has this many, because the armies that are out took none of
              // its soldiers with them.
              take("troop_101", crowd);
              picture("soldiers");
              tap("button_next");
              wait(1);
              tap("field_hero");
              picture("drum of heroes");
              tapAt({20, 940});
              tap("button_time");
              wait(1);
              picture("the way");
          });
    visit("a transport",
          [&]
          {
              openWorld();
              goTo(other.city->grid / 1000, other.city->grid % 1000);
              tap("button_mission_0");
              take("troop_98", crowd);
              tap("button_next");
              wait(1);
              // Each resource has a row with its own input_amount, so the path has to name the row
              // as well.
              type("resource_0/input_amount", "123456789");
              type("resource_1/input_amount", "876543210");
              picture("goods");
          });
    visit("letters",
          [&]
          {
              // Delivered before the mailbox is opened. The title is also part of the name by
              // which the letter is tapped below, so both have to stay the same.
              practice::deliver(server.world, lord(),
                                {.name = other.lord->name,
                                 .title = "About the seventeen geese that your armies ate",
                                 .content = "They were mine."});
              openMailbox();
              picture("letters");
              tap("mail_About the seventeen geese that your armies ate");
              waitForText("They were mine.");
              picture("a letter");
          });
    visit("reports",
          [&]
          {
              // The neighbour's city is changed on the server itself, so that the scouts have
              // large numbers to report and the attackers plenty to carry off.
              std::ranges::fill(other.city->armies, crowd);
              other.city->stock.fill(fortune);
              constexpr int kinds = BuildingDefine::MaxID_Arms - BuildingDefine::MinID_Arms + 1;
              std::vector<int> scouts(kinds);
              // 20 times 123,456 are 2,469,120, all of one kind; the other places in the list stay
              // 0.
              scouts[2] = 20 * crowd;
              // The scouts come before the attack, while it has not yet changed what they are to
              // count.
              arrive(practice::Mission::scout, *other.city, scouts);
              std::vector<int> soldiers(kinds, 2 * crowd);
              // The first three kinds stay at home; of each other kind 246,912 go.
              std::fill_n(soldiers.begin(), 3, 0);
              arrive(practice::Mission::invade, *other.city, soldiers);
              openMailbox();
              openTab("tab_reports");
              // The strings are copied into std::string so that the city's name and the words for
              // the pictures can be appended with a plus.
              for (const std::string title : {"Attack on ", "Scouts in "})
              {
                  tap("report_" + title + other.city->name);
                  waitFor("ReadReport");
                  wait(1);
                  picture(title);
                  tap("button_detail");
                  wait(1);
                  picture(title + "details");
                  swipe({288, 800}, {288, 200});
                  wait(1);
                  picture(title + "more details");
                  tap("button_close");
                  waitUntilGone("ReportDetail");
                  // Only a report that offers a replay leads into the fight. For the other one the
                  // tour goes straight on, and both are back in the report afterwards.
                  if (touchIfOpen("button_replay"))
                  {
                      waitFor("FightView");
                      wait(4);
                      snapshot("fight");
                      seeBattle("loot");
                  }
                  tap("button_back");
                  waitUntilGone("ReadReport");
                  wait(0.5);
              }
          });
    visit("alliance",
          [&]
          {
              declareWar(enemy);
              // Leads from where declareWar ends back to the view with the tabs, which the loop
              // needs.
              tap("button_back");
              waitUntilGone("button_back");
              for (const char* const tab :
                   {"tab_profile", "tab_members", "tab_wars", "tab_journal", "tab_alliances"})
              {
                  openTab(tab);
              }
              tap("tab_wars");
              // The war has to be told under the new name of the alliance, not the one it had
              // before leadOakshield.
              waitForText("Knights of Oakshield has declared war on " + enemy);
          });
    visit("rankings",
          [&]
          {
              tapInBar("button_rank");
              waitFor("RankView");
              wait(1);
              picture("prestige");
              // The list by prestige is open from the start and already has its picture, so its
              // tab is missing here and is tapped only to return to it.
              for (const char* const tab : {"tab_population", "tab_wealth", "tab_alliance", "tab_hero"})
              {
                  openTab(tab);
              }
              tap("tab_prestige");
              wait(1);
              tap("lord_" + lord().name);
              waitFor("RankTipsView");
              wait(0.5);
              picture("own card");
          });
    visit("chat",
          [&]
          {
              // The neighbour speaks first, then the lord himself, so both a stranger's words and
              // his own are shown. The pause lets each message arrive by itself.
              for (const practice::Lord* const speaker : {other.lord, &lord()})
              {
                  practice::say(
                      server.world, zone(),
                      {.text = "Who has seen seventeen geese? They answer to the name of Wilhelmina.",
                       .speaker = speaker->id});
                  wait(0.5);
              }
              // Taken before the chat is opened, while the messages can only show in the strip.
              picture("strip");
              tap("button_chat");
              waitFor("ChatView");
              wait(1);
              picture("chat");
          });
}
