#include "StageTest.h"
#include "conf/LogicEventType.h"
#include "module/comp/TextInput.h"
#include "module/market/buyAndSell/AutoTpCreate.h"
#include "module/market/buyAndSell/BuyAndSellLogic.h"
#include "module/market/buyAndSell/BuyView.h"
#include "module/market/buyAndSell/NumberChoice.h"
#include "module/market/buyAndSell/OfferList.h"
#include "module/market/buyAndSell/PendingView.h"
#include "module/market/buyAndSell/SellView.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

namespace
{

class MarketTest : public StageTest, public Dispatcher
{
public:
    void onOffers(const std::vector<Record>& offers) { published.push_back(static_cast<int>(offers.size())); }

protected:
    static void reply(int offers)
    {
        Message message = Message::reply(ProtocolCode::GetMarketSoldItems);
        message.body.set("solditems",
                         std::vector<Record>(static_cast<std::size_t>(offers), Record("marketiteminfo")));
        Notifier::ins().sendEvent(ServerEventType::MARKET_SOLD_LIST, message);
    }

    std::vector<int> published;
};

} // namespace

TEST_F(MarketTest, pricesAreCountedInWholeHundredths)
{
    struct Case
    {
        int amount;
        int price;
        int total;
    };
    for (const auto& [amount, price, total] :
         {Case{100, 7, 7}, Case{12345, 5, 618}, Case{1, 5, 1}, Case{0, 20, 0}, Case{200'000, 20, 40'000}})
    {
        EXPECT_EQ(SellView::totalPrice(amount, price), total) << amount << " at " << price;
    }
    EXPECT_EQ(OfferList::unitPrice({.amount = 12345, .price = 618}), "0.050");
    EXPECT_EQ(OfferList::unitPrice({.amount = 0, .price = 618}), "-");
}

TEST_F(MarketTest, whatIsNoPriceLeavesTheLastOne)
{
    auto& price = stage->addChild<NumberChoice>(
        NumberChoice::Range{.least = 5, .most = 20, .unitsInWhole = 100, .name = "input_price"});
    auto& entry = find<TextInput>("input_price");
    for (const auto& [typed, shown] :
         {std::pair("0.12", "0.12"), std::pair("0..5", "0.12"), std::pair("", "0.12"),
          std::pair("0.3", "0.20"), std::pair("0", "0.05"), std::pair("0.07", "0.07")})
    {
        entry.enterText(typed);
        EXPECT_EQ(entry.text(), shown) << typed;
    }
    EXPECT_EQ(price.value(), 7);
}

TEST_F(MarketTest, theOffersOfAllResourcesComeTogether)
{
    addListener(LogicEventType::MARKET_SOLD_LIST, this, &MarketTest::onOffers);
    BuyAndSellLogic& logic = BuyAndSellLogic::ins();
    logic.listen();
    logic.reqSoldList();
    for (const int offers : {3, 0, 5})
    {
        reply(offers);
    }
    Notifier::ins().sendEvent(ServerEventType::MARKET_SOLD_LIST,
                              Message::refuse(ProtocolCode::GetMarketSoldItems, 1001001));
    EXPECT_TRUE(published.empty());
    reply(2);
    EXPECT_EQ(published, std::vector{10});
}

TEST_F(MarketTest, offersThatComeAgainKeepTheirPage)
{
    stage->addChild<BuyView>();
    const auto offer = [this](std::size_t count)
    {
        sendEvent(LogicEventType::MARKET_SOLD_LIST, std::vector<Record>(count, Record("marketiteminfo")));
        return find<TextField>("page_text").text();
    };
    EXPECT_EQ(offer(25), "1/3");
    press("button_page_last");
    EXPECT_EQ(offer(26), "3/3");
    EXPECT_EQ(offer(11), "2/2") << "the third page is gone";
    sendEvent(ServerEventType::MARKET_BUY_ITEM, Message::reply(ProtocolCode::ExchangeDeal));
    EXPECT_EQ(offer(11), "1/2") << "the player has bought something";
}

TEST_F(MarketTest, timesAreThoseOfTheClock)
{
    constexpr std::int64_t midnight = 86400 * 20'000;
    constexpr auto at = [](int hour, int minute, int second)
    { return midnight + hour * 3600 + minute * 60 + second; };
    constexpr std::int64_t tomorrow = 86400;
    EXPECT_EQ(AutoTpCreate::nextDeparture(at(11, 30, 20), 12, 10), at(12, 10, 20));
    EXPECT_EQ(AutoTpCreate::nextDeparture(at(12, 10, 5), 12, 10), at(12, 10, 5) + tomorrow);
    EXPECT_EQ(AutoTpCreate::nextDeparture(at(12, 40, 0), 12, 10), at(12, 10, 0) + tomorrow);
    EXPECT_EQ(PendingView::timeLeft(midnight, at(1, 0, 0)), "23h 0m 0");
    EXPECT_EQ(PendingView::timeLeft(midnight, at(25, 0, 0)), "0h 0m 0");
}
