#include "Traveller.h"
#include "conf/PlugEventType.h"
#include "core/notice/Notifier.h"
#include "engine/platform/Browser.h"
#include "module/item/ItemLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/player/QCashLogic.h"
#include "server/Feature.h"
#include "server/features/Prizes.h"
#include "server/world/Land.h"

#include <httplib.h>

#include <algorithm>
#include <future>

class ShopTour : public Traveller
{
protected:
    void openItems(const char* tab)
    {
        tap("button_item");
        waitFor("PackView");
        tap(tab);
        wait(1);
    }

    // The trade pages lie under tab_trade, so that one is tapped before the page that is asked
    // for.
    void openMarket(const char* tab)
    {
        tap("building_11");
        waitFor("MarketView");
        wait(1);
        tap("tab_trade");
        tap(tab);
        wait(1);
    }

    // Which offers there are isn't known beforehand, so any button whose name begins with buy_
    // will do. Without one, ASSERT_NE leaves this helper before end() is read, but the visit that
    // called it goes on.
    void buyAnyOffer()
    {
        const auto buttons = eyes().buttons();
        const auto offer = std::ranges::find_if(buttons, [](const engine::DisplayObject* button)
                                                { return button->name().starts_with("buy_"); });
        ASSERT_NE(offer, buttons.end());
        tap((*offer)->name());
    }
};

TEST_F(ShopTour, buysAndUsesItems)
{
    enterTown();
    visit("shop",
          [&]
          {
              tap("button_item");
              waitFor("PackView");
              // Short enough to catch the rows while they still move; the full second afterwards
              // lets them come to rest.
              wait(0.45);
              snapshot("rows slide in");
              wait(1);
              tap("row_102");
              picture("open row");
              // Read before the purchase, because the check below is about the difference: 2000
              // would have to become 1991.
              const int balance = QCashLogic::ins().qcash();
              tap("buy_102");
              wait(2);
              picture("bought");
              EXPECT_EQ(QCashLogic::ins().qcash(), balance - 9);
              EXPECT_EQ(ItemLogic::ins().getUserItemCount(102), 1);
              swipe({300, 800}, {300, 100});
              swipe({300, 800}, {300, 100});
              wait(1);
              tap("button_page_next");
              wait(1);
              picture("second page");
          });
    visit("storage",
          [&]
          {
              openItems("tab_storage");
              picture("items");
              tap("use_116");
              wait(2);
              picture("used");
              EXPECT_EQ(ItemLogic::ins().getUserItemCount(116), 0);
              for (const char* tab : {"goods_1", "goods_2", "goods_3", "goods_4"})
              {
                  tap(tab);
                  wait(1);
                  picture(tab);
                  // One position serves all four tabs, so the test needn't know the name of a row
                  // in each.
                  tapAt({300, 250});
                  picture(std::string(tab) + " open");
              }
          });
    visit("relocation",
          [&]
          {
              openItems("tab_storage");
              tap("use_118");
              waitFor("MovieCityBoxView");
              // A place is a single number, X times 1000 plus Y: 123045 means X 123 and Y 45. The
              // division gives back X and the remainder Y. The lord's own last city stands here,
              // so the place is certainly taken.
              const int occupied = lord().cities.back().grid;
              type("input_X", std::to_string(occupied / 1000));
              type("input_Y", std::to_string(occupied % 1000));
              tap("button_test");
              waitForText("This place is taken.");
              wait(0.3);
              snapshot("place is taken");
              tap("choose_city");
              wait(0.3);
              picture("choice of the city");
              tapAt({60, 330});
              // The fields still hold the occupied place, so this has to bring a message instead
              // of a move.
              tap("button_ok");
              wait(1);
              picture("refused");
              tap("button_msg_ok");
              // The server's world is asked for a free cell at this moment, so the test doesn't
              // depend on where other towns stand.
              const int free = practice::freeCellNear(server.world, practice::zoneOf(lord().id), occupied);
              type("input_X", std::to_string(free / 1000));
              type("input_Y", std::to_string(free % 1000));
              tap("button_ok");
              waitUntilGone("PackView");
              snapshot("moved");
              // It is the first city that moves, while the occupied place was that of the last;
              // with a single city they are the same.
              EXPECT_EQ(lord().cities.front().grid, free);
          });
    visit("anywhere",
          [&]
          {
              openItems("tab_storage");
              swipe({300, 800}, {300, 300});
              wait(1);
              tap("use_134");
              waitFor("RandomCityBoxView");
              picture("to any place");
          });
}

TEST_F(ShopTour, trades)
{
    enterTown("oldtown");
    visit("details",
          [&]
          {
              tap("building_11");
              waitFor("MarketView");
              picture("details");
          });
    visit("offers",
          [&]
          {
              openMarket("trade_buy");
              picture("offers");
              tap("button_page_last");
              picture("last page");
              // The price depends on the offer that turns up, so the check only asks that the
              // coins have become fewer.
              const int coins = lord().coins;
              buyAnyOffer();
              wait(0.5);
              snapshot("bought");
              EXPECT_LT(lord().coins, coins);
          });
    visit("own offers",
          [&]
          {
              openMarket("trade_sell");
              picture("empty form");
              tap("resource_2");
              type("input_amount", "12345");
              picture("form");
              tap("button_post");
              wait(1);
              tap("trade_own");
              wait(1);
              picture("own offers");
              // Found by its caption, so the test needs no number for the offer it has just
              // posted.
              tapText("Withdraw");
              wait(0.5);
              snapshot("withdrawn");
          });
    visit("transports",
          [&]
          {
              openMarket("trade_transports");
              picture("no transports");
              tap("button_new_transport");
              wait(0.5);
              choose("choose_from", 1);
              choose("choose_to", 2);
              type("input_amount", "20000");
              // Opens the list once more just for the picture. The tap beside it closes it again,
              // so that the button to create the transport can be reached.
              tap("choose_to");
              wait(0.3);
              picture("new transport");
              tapAt({20, 940});
              tap("button_create_transport");
              wait(1);
              picture("transports");
              tap("transport_0");
              picture("from where to where");
          });
}

TEST_F(ShopTour, turnsTheRoulette)
{
    enterTown();
    Notifier::ins().sendEvent(PlugEventType::OPEN_ROULETTE); // The list of events will lead here.
    waitFor("RouletteView");
    wait(1);
    picture("prizes");
    // The server refuses the draw until the trouble is cleared. The message that this brings has
    // to be tapped away before the next try.
    server.game.trouble.refusals[ProtocolCode::GetluckyDrawResult] = 1014;
    tap("button_start");
    tap("button_msg_ok");
    server.game.trouble = {};
    tap("button_start"); // What was refused can be tried again.
    wait(1.5);
    snapshot("spin");
    wait(3);
    picture("prize");
    // Client and server have to agree on the number of cards after the spin.
    EXPECT_EQ(lord().items.at(250), ItemLogic::ins().getUserItemCount(250));
    // A negative count takes away, and so many that no card is left. The wait gives the client
    // time to hear of it before the next start.
    practice::grant(server.world, lord(), {.type = 4, .id = 250, .count = -99});
    wait(2);
    tap("button_start");
    wait(0.5);
    picture("no card left");
}

/// Somebody who pays on the page that the game has opened.
class PaymentTour : public ShopTour
{
protected:
    // Puts a function in the place of the browser. It keeps the address that the game wants to
    // open and answers with hasBrowser, so a test can also play a device that has none.
    PaymentTour()
    {
        engine::setBrowser(
            [this](const std::string& opened)
            {
                address = opened;
                return hasBrowser;
            });
    }

    // Makes the call on a second thread, while this one keeps the game's time running with short
    // waits instead of blocking. The thread uses call by reference; that holds because the loop
    // doesn't end before the page is there.
    std::string browse(const std::function<httplib::Result(httplib::Client&)>& call)
    {
        auto page = std::async(std::launch::async,
                               [&]
                               {
                                   httplib::Client client(server.signInAddress());
                                   const httplib::Result result = call(client);
                                   // Without an answer the result is false, and the page is an
                                   // empty string.
                                   return result ? result->body : "";
                               });
        while (page.wait_for(std::chrono::milliseconds(1)) != std::future_status::ready)
        {
            wait(0.03);
        }
        return page.get();
    }

    // Fetches the page that the game has opened, reads the order's id from its form and sends the
    // form off. It needs an address, so the game must have opened the page before.
    void pay()
    {
        // The client already knows the server, so only what follows the server's address is asked
        // for. This counts on the page lying on that same server.
        const std::string path = address.substr(server.signInAddress().size());
        const std::string page = browse([&](httplib::Client& client) { return client.Get(path); });
        const std::string mark = "name=\"id\" value=\"";
        // Points behind the mark, at the first character of the id. In name="id" value="A7" the
        // next quote is two characters further on, so the order is A7.
        const std::size_t begin = page.find(mark) + mark.size();
        const std::string order = page.substr(begin, page.find('"', begin) - begin);
        // The same order is sent twice, as happens when somebody reloads the page. It must be
        // credited once.
        for (int reload = 0; reload < 2; ++reload)
        {
            browse(
                [&](httplib::Client& client) {
                    return client.Post("/paypal/order", httplib::Params{{"id", order}, {"answer", "pay"}});
                });
        }
    }

    // What the game has last wanted to open; empty until then.
    std::string address;
    bool hasBrowser = true;
};

TEST_F(PaymentTour, paysOnThePage)
{
    enterTown();
    tap("button_player");
    waitFor("PlayerInfoView");
    tap("button_vip");
    waitFor("VipView");
    picture("what VIP brings");
    tap("button_turn");
    wait(1);
    picture("what VIP costs");
    tap("button_pay");
    waitFor("PayView");
    wait(1);
    picture("packs");
    tap("button_buy");
    wait(0.5);
    picture("first purchase");
    tap("button_choose_ok");
    waitUntilGone("PayView");
    // Only now has the game handed over the address that pay() reads.
    pay();
    wait(3);
    picture("paid");
    // The start of 2000 and one pack of 550 make 2550. If the second sending counted as well, it
    // would be 3100.
    EXPECT_EQ(QCashLogic::ins().qcash(), 2000 + 550);
    EXPECT_EQ(PlayerInfoLogic::ins().payNum, 4599);

    // From now on opening a page fails, so the purchase has to end in a message.
    hasBrowser = false;
    tap("button_pay");
    waitFor("PayView");
    wait(1);
    tap("button_buy");
    waitFor("button_msg_ok");
    picture("no browser");
}

class StoreTour : public Tour
{
protected:
    StoreTour() : Tour(BootConf::PAY_DEVICE_STORE) {}

    // The question may come at once, a little later or not at all, so it is looked for twice with
    // half a second between.
    void buy(const char* pack)
    {
        tap("button_qcash");
        waitFor("PayView");
        tap(pack);
        tap("button_buy");
        touchIfOpen("button_choose_ok");
        wait(0.5);
        touchIfOpen("button_choose_ok");
    }

    // Tells the server how the next purchase is to end, by way of each feature that has a store
    // command. It has to be called before buy().
    void decide(const char* next)
    {
        for (const practice::Feature& feature : practice::features())
        {
            if (const auto command = feature.commands.find("store"); command != feature.commands.end())
            {
                const std::multimap<std::string, std::string> query{{"next", next}};
                command->second({server.world, query});
            }
        }
    }
};

TEST_F(StoreTour, buysFromTheDevicesStore)
{
    enterTown();
    buy("pack_15");
    wait(3);
    picture("bought");
    EXPECT_EQ(QCashLogic::ins().qcash(), 2015);

    decide("cancelled");
    buy("pack_50");
    // The mark at the end is the full-width one; with an ordinary exclamation mark it would be
    // another text.
    waitForText("Purchase Failed！");
    wait(0.3);
    snapshot("cancelled");
    EXPECT_EQ(QCashLogic::ins().qcash(), 2015);

    decide("late");
    expectTrouble(true);
    buy("pack_1250");
    const std::string overdue = "Request purchase timeout！Please check the network connection.";
    waitForText(overdue);
    wait(0.3);
    snapshot("late");
    wait(2);
    // The first order is still open here. The same pack is asked for again and must bring the same
    // message.
    buy("pack_1250");
    waitForText(overdue); // Instead of a second order.
    wait(10);
    picture("arrived late");
    // One pack has arrived, 3265 in all; two orders would have made 4515.
    EXPECT_EQ(QCashLogic::ins().qcash(), 2015 + 1250);
}
