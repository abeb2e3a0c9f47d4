/*
 * Uses the screens of the heroes and of the smith as a player would, then compares the outcome
 * with the server's own record of the lord. Controls are named after ids in that record, so hero
 * and piece look them up at the moment of the tap. Where a state would take long to reach, a visit
 * writes it into the record, and the app has to hear of it by an announcement or a new request.
 * Visits of one test build on each other, so those that take something away for good stand last or
 * put a replacement in its place.
 */
#include "Tour.h"
#include "config/BuildingDefine.h"
#include "module/equipment/EquipmentLogic.h"

namespace
{

/// Looks after heroes and their equipment in the grown town.
class HeroTour : public Tour
{
protected:
    // The number is a place in the server's list, counted from 0, and that hero has to exist. The
    // control itself carries the hero's id.
    std::string hero(int number) { return "hero_" + std::to_string(lord().heroes[number].id); }

    /// The lord's first piece of that kind.
    practice::Equipment& piece(int configId)
    {
        // The lord must own such a piece, since the result of the search is used at once. Tests
        // write through the reference, as in piece(110).level = 0, but look it up anew each time,
        // because pieces come and go.
        return *std::ranges::find(lord().equipment, configId, &practice::Equipment::configId);
    }

    std::string pieceName(int configId) { return "piece_" + std::to_string(piece(configId).id); }

    void openHeroes()
    {
        tap("button_hero");
        waitFor("HeroInfo");
    }

    // Starts from the town, where the building can be tapped; a visit that has been elsewhere has
    // to find its way back first.
    void openSmith(std::string_view tab)
    {
        tap("building_12");
        waitFor("BlackSmithView");
        tap("tab_workshop");
        tap(tab);
        wait(0.5);
    }

    /// Turns the pages until the thing lies open.
    void turnTo(const std::string& thing)
    {
        constexpr int mostPages = 30;
        // Turns at most 29 times, so a thing that isn't there can't keep the tour going for ever.
        // The tap below is tried in either case.
        for (int page = 1; page < mostPages && !isSeen(thing); ++page)
        {
            tap("button_next");
            wait(0.3);
        }
        tap(thing);
        wait(0.3);
    }
};

} // namespace

TEST_F(HeroTour, trainsHeroes)
{
    enterTown("oldtown");
    visit("training",
          [&]
          {
              openHeroes();
              picture("idle");
              tap("training_2");
              tap("button_train");
              waitFor("TimeBar");
              picture("for coins");
              // The first training is still running, so choosing another one brings up a question,
              // which has to be confirmed.
              tap("training_2");
              picture("question");
              tap("button_choose_ok");
              waitForText(std::string("Special training"));
              picture("intense");
              // Moves the server's time on by 28,800 seconds, so that the training ends without a
              // real wait of eight hours.
              server.skip(8 * 3600);
              waitFor("button_train");
              picture("has learnt something");
          });
    visit("several heroes",
          [&]
          {
              openHeroes();
              tap(hero(1));
              picture("level 150");
              tap("button_next");
              picture("second page");
              tap(hero(4));
              picture("captured");
              tap("button_hero_settings");
              waitFor("HeroRename");
              picture("orders");
              type("input_hero", "Wilhelmina1234");
              tap("button_rename");
              waitUntilGone("HeroRename");
              wait(1);
              EXPECT_EQ(lord().heroes[4].name, "Wilhelmina1234");
              // Hero 4 is on the second page, so the page is turned again before each tap on it.
              tap("button_next");
              tap(hero(4));
              tap("button_hero_settings");
              tap("button_appoint");
              wait(1);
              tap("button_next");
              tap(hero(4));
              picture("appointed");
              tap("button_details");
              picture("explained");
              tap("hero_tips");
              tap("button_talent");
              waitFor("PropsView");
              picture("items");
              tap("use");
              wait(0.7);
              snapshot("new aptitude");
              tap("button_ok");
          });
    visit(
        "nobody",
        [&]
        {
            // Leaves the lord without heroes and equipment, so this visit has to be the last of
            // its test. Clearing changes only the server's record; the announcement after it tells
            // the app.
            lord().heroes.clear();
            lord().equipment.clear();
            practice::announce(server.world, lord(), {practice::Change::heroes, practice::Change::equipment});
            wait(2);
            openHeroes();
            picture("no hero");
            tap("tab_equipment");
            picture("no hero, no equipment");
            // The smith is reached from the town, so the heroes' screen has to be left first.
            findWayBack("button_map");
            openSmith("tab_enhance");
            picture("nothing to enhance");
            tap("tab_trade");
            picture("nothing to sell");
            tap("tab_sockets");
            picture("nothing to drill");
        });
}

TEST_F(HeroTour, equipsHeroes)
{
    enterTown("oldtown");
    visit("equipment",
          [&]
          {
              openHeroes();
              tap("tab_equipment");
              waitFor("EquipmentInfo");
              picture("full knight");
              tap(pieceName(110));
              waitFor("TreaPopupView");
              picture("free helmet");
              tap("button_wear");
              wait(1);
              EXPECT_EQ(piece(110).heroId, lord().heroes[0].id);
              picture("worn");
              tap("worn_armor");
              waitFor("TreaPopupView");
              picture("armor with gems");
              // The same button takes off what is worn: above it gave piece 110 to the first hero,
              // here it sets the owner of piece 620 back to 0.
              tap("button_wear");
              wait(1);
              EXPECT_EQ(piece(620).heroId, 0);
              tap("slot_armor");
              picture("free armor");
              tap(hero(1));
              picture("empty knight");
              tap(pieceName(120));
              tap("button_discard");
              wait(1);
              // Counted and not looked up with piece, which needs one to be there. Zero also means
              // that the lord had just one of this kind.
              EXPECT_EQ(std::ranges::count(lord().equipment, 120, &practice::Equipment::configId), 0);
          });
}

TEST_F(HeroTour, worksAtTheSmiths)
{
    enterTown("oldtown");
    visit("enhancing",
          [&]
          {
              tap("building_12");
              waitFor("BlackSmithView");
              picture("building");
              tap("tab_workshop");
              waitFor("EquipmentUpView");
              picture("level 0");
              piece(110).level = 0;
              // Five failures in a row have a chance of 0.05 to the fifth power, about one in
              // three million, so the level checked below is as good as certain.
              for (int attempt = 0; attempt < 5 && piece(110).level == 0; ++attempt) // One in twenty fails.
              {
                  tap("button_enhance");
                  wait(0.6);
                  snapshot("flare");
                  wait(2);
              }
              EXPECT_EQ(piece(110).level, 1);
              picture("level 1");
              turnTo(pieceName(650));
              tap("stones_3");
              tap("magic_wand");
              picture("level 18");
              // Goes on until a failure has thrown the piece below 18, for at most twenty
              // attempts. A success or an unchanged level leads to another round.
              for (int attempt = 0; attempt < 20 && piece(650).level >= 18; ++attempt)
              {
                  piece(650).level = 18; // A success has led to the top, where there is nothing to enhance.
                  // The level was written into the server's record behind the app's back, so the
                  // app has to ask for the equipment before the next attempt.
                  EquipmentLogic::ins().reqEquipmentInfo();
                  wait(0.5);
                  tap("button_enhance");
                  wait(0.4);
                  snapshot("attempt");
                  wait(2);
                  touchIfOpen("button_msg_ok"); // It has come to the top.
              }
              turnTo(pieceName(660));
              picture("top level is announced");
              // Turning to a piece of the top level brings up a message, which has to be closed
              // before the page can be seen.
              tap("button_msg_ok");
              picture("top level");
              turnTo(pieceName(730));
              picture("too good for the smith");
          });
    visit("trade",
          [&]
          {
              openSmith("tab_trade");
              picture("shop");
              tap("ware_112");
              waitFor("BuyAndSellTipsView");
              picture("ware");
              tap("button_trade");
              picture("price");
              tap("button_choose_ok");
              waitUntilGone("BuyAndSellTipsView");
              wait(1);
              picture("bought");
              tap(pieceName(210));
              picture("to sell");
              tap("button_trade");
              tap("button_choose_ok");
              waitUntilGone("BuyAndSellTipsView");
              wait(1);
              findWayBack("button_map");
              // Replaces the Workshop by building 12 at level 1, which the next visits open. The
              // city must still own a Workshop here, as erase needs a real entry. This comes after
              // the trade, which is done with the old one.
              lord().cities.front().buildings.erase(std::ranges::find(
                  lord().cities.front().buildings, BuildingDefine::Workshop, &practice::Building::id));
              lord().cities.front().buildings.push_back({.id = 12, .level = 1, .lot = 12});
          });
    visit("sockets",
          [&]
          {
              openSmith("tab_sockets");
              picture("closed");
              // What this button does depends on the socket: closed, it shows the costs of
              // drilling; open, it offers gems; filled, it offers an exchange. The three taps in
              // this visit have to come in that order.
              tap("button_socket_1");
              waitFor("DrillTipsView");
              picture("costs");
              tap("button_ok");
              wait(0.7);
              snapshot("ring");
              wait(2);
              // Socket 1 on the screen is sockets[0] in the record, and 0 stands for one that is
              // open but empty.
              EXPECT_EQ(piece(110).sockets[0].gem, 0);
              tap("socket_2");
              picture("costs of the second");
              // The second socket is only looked at; closing the box leaves it undrilled.
              tap("button_close");
              tap("button_socket_1");
              wait(0.5);
              scrollTo("gem_317");
              tap("gem_317");
              picture("gems");
              tap("button_ok");
              wait(2.5);
              EXPECT_EQ(piece(110).sockets[0].gem, 317);
              picture("with a gem");
              tap("button_socket_1");
              scrollTo("gem_318");
              tap("gem_318");
              picture("exchange");
              tap("button_ok");
              wait(2.5);
              EXPECT_EQ(piece(110).sockets[0].gem, 318);
          });
    visit("gems",
          [&]
          {
              openSmith("tab_gems");
              picture("four of a kind");
              tap("button_transmute");
              // Catches two moments of the same change, about 0.25 and 0.75 seconds after the tap,
              // and then lets it finish before the picture.
              wait(0.25);
              snapshot("gathering");
              wait(0.5);
              snapshot("turning light");
              wait(2);
              picture("one more of the next");
              turnTo("gem_315");
              picture("top gem");
              turnTo("gem_318");
              picture("too few");
          });
    visit("too little prestige",
          [&]
          {
              // Stands last, because the low prestige stays. The announcement and the wait let the
              // app learn of it before the smith is opened.
              lord().prestige = 1999;
              practice::announce(server.world, lord(), {practice::Change::player});
              wait(2);
              openSmith("tab_sockets");
              picture("sockets");
              tap(pieceName(110));
              picture("a look at the sockets");
              tap("tab_gems");
              picture("gems");
          });
}
