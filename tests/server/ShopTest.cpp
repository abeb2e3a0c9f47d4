#include "ServerTest.h"
#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "config/ItemConfig.h"
#include "config/ShardConfig.h"
#include "config/TreaConfig.h"
#include "module/building/Lots.h"
#include "net/ProtocolCode.h"
#include "server/features/Trade.h"
#include "server/payments/Payments.h"
#include "server/world/Economy.h"
#include "server/world/Land.h"

#include <gmock/gmock.h>

#include <set>

using practice::City;
using practice::Lord;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsSupersetOf;

namespace
{

constexpr int day = 24 * 3600;
constexpr int food = 1;

class ShopTest : public ServerTest
{
protected:
    ShopTest()
    {
        player.enter();
        for (City& city : lord().cities)
        {
            city.armies.assign(city.armies.size(), 0); // Or they would eat what is counted here.
        }
        player.takeNews();
    }

    City& home() { return lord().cities.front(); }

    void buildMarketplace(int level)
    {
        practice::economy::setLevel(home(), BuildingDefine::Marketplace, Lots::inTown.front().number, level);
    }

    std::uint32_t post(int amount, int price)
    {
        return ask(ProtocolCode::CreateDeal,
                   [&](Record& order) {
                       order.set("type", 2)
                           .set("subtype", food)
                           .set("gcount", amount)
                           .set("totalprice", price);
                   })
            .resultCode();
    }

    std::size_t countOwnOffers()
    {
        return ask(ProtocolCode::GetMyMarketSoldItems).getList("solditems").size();
    }

    int stockOfFood() { return ask(ProtocolCode::GetCurrentCityInfo).getRecord("cityinfo").getInt("food"); }

    std::vector<std::string> titlesOf(practice::Mail::Subtype subtype)
    {
        std::vector<std::string> titles;
        for (const practice::Mail& mail : mails())
        {
            if (mail.subtype == subtype)
            {
                titles.push_back(mail.title);
            }
        }
        return titles;
    }

    /// All that has a price in the shop, in hundredths of Q-Cash.
    int wealth()
    {
        int sum = lord().coins + 100 * lord().premium;
        for (const auto& [id, count] : lord().items)
        {
            const ItemInfo* const ware = ItemConfig::find(id);
            sum += ware ? 100 * ware->price * count : 0;
        }
        return sum;
    }

    Message open(int chest)
    {
        return ask(ProtocolCode::OpenChest, [chest](Record& order) { order.set("boxid", chest); });
    }
};

} // namespace

TEST_F(ShopTest, aReceiptIsCreditedOnce)
{
    const std::string order = "/store/buy?device=mine&product=qcash_550&order=first";
    const nlohmann::json sold = player.call(order);
    EXPECT_EQ(player.call(order), sold) << "the answer may have been lost";
    const std::string id = std::to_string(lord().id);
    const std::string receipt = sold.value("receipt", "");
    const std::string post = "/apple/callback?userid=" + id + "&serverid=1&receipt=";
    player.call(post + receipt + "0");
    EXPECT_EQ(lord().premium, 2000) << "a forged receipt";
    player.call("/apple/callback?userid=1&serverid=1&receipt=" + receipt);
    EXPECT_THAT(player.takeNews(), ElementsAre()) << "nobody has that id";
    for (int time = 0; time < 2; ++time)
    {
        player.call(post + receipt);
        EXPECT_EQ(lord().premium, 2550);
        EXPECT_EQ(lord().paidCents, 4599);
        EXPECT_THAT(player.takeNews(), IsSupersetOf({ProtocolCode::ApplePurchaseResult}));
    }
    EXPECT_EQ(player.call("/store/pending?device=mine").size(), 1U);
    player.call("/store/finish?device=mine&id=" + sold.value("id", ""));
    EXPECT_EQ(player.call("/store/pending?device=mine").size(), 0U);
}

TEST_F(ShopTest, eachVipLevelBringsItsHero)
{
    player.call("/operator/events?ids="); // Some bring gifts, too.
    const auto buy = [this](const QCashPack& pack)
    {
        practice::credit(server.world, lord(), pack);
        return titlesOf(practice::Mail::gift);
    };
    const std::vector<std::string> before = titlesOf(practice::Mail::gift);
    EXPECT_EQ(buy(qcashPacks.front()), before);
    const std::vector<std::string> after = buy(qcashPacks.back());
    EXPECT_THAT(std::vector(after.begin() + before.size(), after.end()), ElementsAre("VIP 1", "VIP 2"));
    EXPECT_THAT(mails().back().content, HasSubstr("Klara Kettlecoat"));
    EXPECT_EQ(buy(qcashPacks.front()), after) << "once";
}

TEST_F(ShopTest, onlyWhatHasAUseIsSold)
{
    struct Case
    {
        const char* name;
        int request;
        const char* field;
        int item;
        std::uint32_t result;
    };
    constexpr std::uint32_t notForSale = 1400016;
    for (const Case& c :
         {Case{"a stone", ProtocolCode::BuyItem, "id", 137, 0},
          Case{"a horn that nobody hears", ProtocolCode::BuyItem, "id", 132, notForSale},
          Case{"a key without a lock", ProtocolCode::BuyItem, "id", 176, notForSale},
          Case{"a package that stays packed", ProtocolCode::BuyItem, "id", 201, notForSale},
          Case{"a box of coins", ProtocolCode::UseCoinItem, "itemid", 155, 0},
          Case{"coins for a stone", ProtocolCode::UseCoinItem, "itemid", 137, notForSale},
          Case{"a stone as a package", ProtocolCode::BuyItemChannelTwo, "id", 137, notForSale}})
    {
        SCOPED_TRACE(c.name);
        const int before = wealth();
        const auto order = [&c](Record& body)
        {
            body.set(c.field, c.item);
            if (body.layout()->find("count"))
            {
                body.set("count", 1);
            }
        };
        EXPECT_EQ(ask(c.request, order).resultCode(), c.result);
        EXPECT_EQ(wealth(), before);
    }
}

TEST_F(ShopTest, packagesAndChestsAreWorthTheirPrice)
{
    for (const int package : {201, 205, 206})
    {
        SCOPED_TRACE(package);
        lord().premium = 5000;
        const int before = wealth();
        EXPECT_TRUE(
            ask(ProtocolCode::BuyItemChannelTwo, [package](Record& order) { order.set("id", package); })
                .isSuccess());
        EXPECT_GE(wealth(), before);
    }
    for (const int chest : {171, 172, 173, 174, 175})
    {
        for (int time = 0; time < 20; ++time) // Each holds one of a few things.
        {
            lord().items[chest] = 1;
            const int before = wealth();
            const Message opened = open(chest);
            EXPECT_GE(wealth(), before) << chest << ": " << opened.getList("prizes").at(0).getText("info");
        }
    }
}

TEST_F(ShopTest, chestsHoldWhatNobodySells)
{
    constexpr int rounds = 30;
    constexpr int heroHunting = 179;
    practice::economy::setLevel(home(), BuildingDefine::Inn, Lots::inTown.front().number, 10);
    std::set<int> guests;
    for (int round = 0; round < rounds; ++round)
    {
        lord().items[heroHunting] = 1;
        const Message inn =
            ask(ProtocolCode::GetInnHeroList, [](Record& order) { order.set("itemid", heroHunting); });
        for (const Record& hero : inn.getList("herolist"))
        {
            guests.insert(hero.getInt("picid"));
        }
    }
    for (const int chest : {167, 168, 169, 170})
    {
        for (int round = 0; round < rounds; ++round)
        {
            lord().items[chest] = 1;
            const ShardInfo& whole = *ShardConfig::find(open(chest).getList("prizes").at(0).getInt("id"));
            const bool isSold = whole.type == ShardInfo::hero
                                    ? guests.contains(whole.picID)
                                    : TreaConfig::ShopTreaMap().get(whole.wholeId()) != nullptr;
            EXPECT_FALSE(isSold) << whole.name << " from chest " << chest;
        }
    }
}

TEST_F(ShopTest, enoughShardsBecomeTheWhole)
{
    for (const auto& [chest, type] : {std::pair<int, int>{167, GameDefine::AwardType_Hero},
                                      {168, GameDefine::AwardType_Hero},
                                      {169, GameDefine::AwardType_Equipment},
                                      {170, GameDefine::AwardType_Equipment}})
    {
        SCOPED_TRACE(chest);
        lord().items[chest] = 1;
        const int shard = open(chest).getList("prizes").at(0).getInt("id");
        EXPECT_LT(lord().items[shard], 20);
        ASSERT_EQ(mails().back().subtype, practice::Mail::gift);
        EXPECT_EQ(mails().back().prizes.at(0).type, type);
        EXPECT_EQ(mails().back().title, ShardConfig::find(shard)->name);
    }
    const std::size_t before = mails().size();
    lord().items[2301] = 45;
    player.login();
    EXPECT_EQ(lord().items[2301], 5) << "from an older world";
    EXPECT_EQ(mails().size(), before + 2);
}

TEST_F(ShopTest, offersAreCheckedAndLimited)
{
    buildMarketplace(2);
    home().stock.fill(100'000);
    struct Case
    {
        const char* name;
        int amount;
        int price;
        std::uint32_t result;
    };
    for (const Case& c :
         {Case{"nothing", 0, 0, 1650009}, Case{"more than the marketplace allows", 40'001, 4000, 1650009},
          Case{"too cheap", 1000, 49, 1650010}, Case{"too dear", 1000, 201, 1650010},
          Case{"rounded up", 1001, 201, 0}, Case{"the second", 1000, 200, 0},
          Case{"one more than in a day", 1000, 200, 1650014}})
    {
        EXPECT_EQ(post(c.amount, c.price), c.result) << c.name;
    }
    server.skip(day);
    EXPECT_EQ(post(1000, 200), 0U) << "another day";
}

TEST_F(ShopTest, goodsAndCoinsChangeHands)
{
    buildMarketplace(10);
    home().stock.fill(5000);
    const int coins = lord().coins;
    ASSERT_EQ(post(1000, 100), 0U);
    ASSERT_EQ(post(1000, 150), 0U);
    EXPECT_EQ(countOwnOffers(), 2U);
    server.skip(600);
    EXPECT_EQ(countOwnOffers(), 1U) << "a fair offer finds a buyer";
    EXPECT_EQ(lord().coins, coins + 100);
    const int before = stockOfFood();
    server.skip(day);
    EXPECT_EQ(countOwnOffers(), 0U);
    EXPECT_GE(stockOfFood(), before + 1000) << "what nobody wants comes back";
    EXPECT_THAT(titlesOf(practice::Mail::bill), ElementsAre("Your trade", "Your goods are back"));

    const Message offers = ask(ProtocolCode::GetMarketSoldItems, [](Record& wanted)
                               { wanted.set("type", 2).set("subtype", food).set("icount", 200); });
    const Record offer = offers.getList("solditems").at(0);
    lord().coins = offer.getInt("totalprice");
    const auto buy = [&]
    {
        return ask(ProtocolCode::ExchangeDeal, [&](Record& order)
                   { order.set("itemid", offer.getInt("bourseid")).set("cityid", home().id); })
            .resultCode();
    };
    const int stock = stockOfFood();
    EXPECT_EQ(buy(), 0U);
    EXPECT_EQ(lord().coins, 0);
    EXPECT_EQ(stockOfFood(), stock + offer.getInt("goodscount")) << "also into full stores";
    EXPECT_EQ(buy(), 1650001U) << "it is gone";
}

TEST_F(ShopTest, transportsRunEveryDay)
{
    buildMarketplace(3);
    City& outpost = lord().cities.back();
    const auto plan = [&](int time)
    {
        return ask(ProtocolCode::CreateAutoTraffic,
                   [&](Record& order)
                   {
                       order.set("fromcity", home().id)
                           .set("tocity", outpost.id)
                           .set("iresure", food)
                           .set("iamunt", 1000)
                           .set("days", 2)
                           .set("time", time);
                   })
            .resultCode();
    };
    const int inAnHour = static_cast<int>(server.world.now) + 3600;
    EXPECT_EQ(plan(inAnHour), 0U);
    EXPECT_EQ(plan(inAnHour), 1420003U) << "VIPs may have more";
    const Message list = ask(ProtocolCode::GetAutoTrafficItems);
    EXPECT_EQ(list.getList("autotrafficitems").at(0).getInt("time"), inAnHour + 8 * 3600);
    for (const int arrived : {1000, 2000, 2000})
    {
        const double before = home().stock[practice::food] + outpost.stock[practice::food];
        server.skip(day);
        player.takeNews();
        EXPECT_GE(outpost.stock[practice::food], 5000 + arrived);
        EXPECT_GE(home().stock[practice::food] + outpost.stock[practice::food], before) << "nothing is lost";
    }
    EXPECT_TRUE(ask(ProtocolCode::GetAutoTrafficItems).getList("autotrafficitems").empty());
}

TEST_F(ShopTest, citiesMove)
{
    const auto move = [&](int place, int item)
    {
        return ask(ProtocolCode::UseMoveCityItem, [&](Record& order)
                   { order.set("cityid", home().id).set("newgridid", place).set("itemid", item); })
            .resultCode();
    };
    const int before = home().grid;
    EXPECT_EQ(move(lord().cities.back().grid, 118), 1401001U);
    EXPECT_EQ(move(0, 118), 1401000U);
    EXPECT_EQ(home().grid, before);
    EXPECT_EQ(lord().items[118], 2);
    const int free = practice::freeCellNear(server.world, 1, before);
    EXPECT_EQ(move(free, 118), 0U);
    EXPECT_EQ(home().grid, free);
    EXPECT_EQ(lord().items[118], 1);
    EXPECT_EQ(move(0, 134), 0U);
    EXPECT_NE(home().grid, free);
}

TEST_F(ShopTest, theWheelHasTwentyPrizes)
{
    std::set<int> ids;
    const Message wheel = ask(ProtocolCode::GetluckyDrawList);
    for (const Record& prize : wheel.getList("items"))
    {
        ids.insert(prize.getInt("id"));
    }
    EXPECT_EQ(ids.size(), 20U) << "the game tells them apart by their ids";
    lord().items[250] = 1;
    EXPECT_TRUE(ids.contains(ask(ProtocolCode::GetluckyDrawResult).getInt("id")));
    lord().items[250] = 0; // More cards may have been the prize.
    EXPECT_EQ(ask(ProtocolCode::GetluckyDrawResult).resultCode(), 1400017U);
}
