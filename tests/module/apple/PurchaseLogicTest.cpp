/*
 * Follows a purchase from the order in the device's store to the credit by the game server. A fake
 * store records orders and finished transactions, and a local HTTP service records the receipts
 * posted to it. The rule behind the tests is that a transaction is finished in the store only
 * after its credit has arrived; until then its receipt is posted again on several occasions. The
 * service answers on a thread of its own, so what it shares with the test is locked or atomic.
 */
#include "module/apple/PurchaseLogic.h"

#include "HttpService.h"
#include "StageTest.h"
#include "conf/BootConf.h"
#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

#include <gmock/gmock.h>

#include <mutex>

using engine::DeviceStore;
using engine::PurchaseOutcome;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace
{

/// A store in the hands of the test.
class FakeStore : public DeviceStore
{
public:
    bool isSupported() const override { return true; }
    bool isAvailable() const override { return true; }
    // Says nothing by itself: a test answers through the listener when it likes, late or not at
    // all.
    void requestDetails(const std::string&) override {}
    void buy(const std::string& product, const std::string& buyer) override
    {
        orders.push_back(product + " for " + buyer);
    }
    std::vector<engine::StoreTransaction> pending() const override { return transactions; }
    void finish(const std::string& transaction) override
    {
        finished.push_back(transaction);
        // Removed before the listener hears of it, so that pending() no longer offers the
        // transaction when the game looks again.
        std::erase_if(transactions, [&](const auto& each) { return each.id == transaction; });
        listener->onFinished(transaction, true);
    }

    engine::DeviceStoreListener& game() { return *listener; }

    std::vector<engine::StoreTransaction> transactions;
    std::vector<std::string> orders;
    std::vector<std::string> finished;
};

class PurchaseLogicTest : public StageTest
{
protected:
    PurchaseLogicTest()
    {
        auto own = std::make_unique<FakeStore>();
        // The store belongs to DeviceStore from the next line on; this plain pointer lets the
        // tests reach it still.
        store = own.get();
        DeviceStore::use(std::move(own));
        PurchaseLogic::PRODUCT_1250 = "everything";
        // Player 7 in zone 3 makes the buyer "7:3" that orders and transactions carry.
        PlayerInfoLogic::ins().playerInfo.id = 7;
        GameDefine::ZoneID = 3;
        service.Post("/apple/callback",
                     [this](const httplib::Request& request, httplib::Response& response)
                     {
                         const std::lock_guard guard(lock);
                         // Recorded even while the service is down, so a failed attempt counts as
                         // a post too.
                         posts.push_back(request.get_param_value("receipt") + " for " +
                                         request.get_param_value("userid") + " in " +
                                         request.get_param_value("serverid"));
                         response.status = isDown ? 503 : 200;
                     });
        BootConf::SIGN_SERVER = service.address();
        logic.listen();
        // A second call must not double the handlers, or the tests that expect exactly one post
        // would find two.
        logic.listen(); // As the game does it.
    }

    /// What has been posted since the last time.
    std::vector<std::string> takePosts(std::size_t count)
    {
        engine::MainLoop::ins().turnUntil([&] { return postCount() >= count; });
        // The condition never holds, so this runs to its limit and lets surplus posts come in. The
        // result may then hold more than count, and the caller's comparison fails.
        engine::MainLoop::ins().turnUntil([] { return false; },
                                          50); // Also the answers, and what is too much.
        const std::lock_guard guard(lock);
        return std::exchange(posts, {});
    }

    std::size_t postCount()
    {
        const std::lock_guard guard(lock);
        return posts.size();
    }

    void login() { Notifier::ins().sendEvent(LogicEventType::CONNECTED); }

    void credit(const std::string& transaction)
    {
        Message push = Message::reply(ProtocolCode::ApplePurchaseResult);
        push.body.set("id", transaction);
        Notifier::ins().sendEvent(ServerEventType::APPLE_PURCHASE_RESULT, push);
    }

    // An order takes two steps: the game asks for the product's details and buys only when the
    // store has confirmed them.
    void orderPack()
    {
        logic.buyProduct("pack");
        store->game().onDetails("pack", true);
    }

    // The transaction has to be pending before the outcome is told, because the outcome itself
    // doesn't name it.
    void sell(const std::string& id)
    {
        store->transactions.push_back({id, "receipt " + id, "7:3"});
        store->game().onPurchase(PurchaseOutcome::sold);
    }

    FakeStore* store = nullptr;
    PurchaseLogic& logic = PurchaseLogic::ins();
    HttpService service;
    std::mutex lock;
    std::vector<std::string> posts;
    std::atomic<bool> isDown = false;
};

} // namespace

// The receipt goes to the buyer written in the transaction, not to whoever is playing now: still
// 7, although the player is 8.
TEST_F(PurchaseLogicTest, whoeverHasPaidIsCredited)
{
    orderPack();
    EXPECT_THAT(store->orders, ElementsAre("pack for 7:3"));
    PlayerInfoLogic::ins().playerInfo.id = 8; // Somebody else plays when the store answers.
    sell("a");
    EXPECT_THAT(takePosts(1), ElementsAre("receipt a for 7 in 3"));
    EXPECT_THAT(store->finished, IsEmpty()) << "before it is credited";
    credit("a");
    EXPECT_THAT(store->finished, ElementsAre("a"));
}

// Four occasions post the same receipt: the sale, a minute after a failure, a login and the next
// purchase. An accepted post is not yet a credit, so it doesn't end this.
TEST_F(PurchaseLogicTest, aReceiptGoesOutUntilItIsCredited)
{
    isDown = true;
    orderPack();
    sell("a");
    EXPECT_THAT(takePosts(1), ElementsAre("receipt a for 7 in 3"));
    isDown = false;
    engine::MainLoop::ins().skip(60'000);
    EXPECT_EQ(takePosts(1).size(), 1U) << "a minute after the failure";
    login();
    EXPECT_EQ(takePosts(1).size(), 1U) << "its news may have been lost with the connection";
    logic.buyProduct("pack");
    EXPECT_EQ(takePosts(1).size(), 1U) << "before the next purchase";
    store->game().onDetails("pack", false);
    orderPack();
    store->game().onPurchase(PurchaseOutcome::failed);
    EXPECT_THAT(store->finished, IsEmpty()) << "a failed purchase is no reason to forget another one";
}

// With two receipts out, a credit without a name could belong to either, so neither is finished.
// From then on they go out one at a time, and the next nameless credit must mean the one just
// sent. The entry without a receipt is finished without a post.
TEST_F(PurchaseLogicTest, aCreditWithoutANameFindsItsReceipt)
{
    store->transactions = {{"a", "A", "7:3"}, {"b", "B", "7:3"}, {"unpaid", "", ""}};
    login();
    EXPECT_THAT(takePosts(2), UnorderedElementsAre("A for 7 in 3", "B for 7 in 3"));
    credit(""); // Of which?
    EXPECT_THAT(store->finished, ElementsAre("unpaid"));
    EXPECT_THAT(takePosts(1), ElementsAre("A for 7 in 3"));
    credit("");
    EXPECT_THAT(store->finished, ElementsAre("unpaid", "a"));
    EXPECT_THAT(takePosts(1), ElementsAre("B for 7 in 3"));
    credit("");
    EXPECT_THAT(store->finished, ElementsAre("unpaid", "a", "b"));
}

// Waiting for details ends within 40 seconds, and a late answer buys nothing. Once the store has
// the order, the same time frees nothing, since a second order might charge twice; only the
// store's outcome does.
TEST_F(PurchaseLogicTest, anOrderWithoutAnswerIsNotPlacedAgain)
{
    logic.buyProduct("pack");
    engine::MainLoop::ins().skip(40'000);
    store->game().onDetails("pack", true);
    EXPECT_THAT(store->orders, IsEmpty()) << "the details came too late";

    orderPack();
    orderPack();
    engine::MainLoop::ins().skip(40'000);
    orderPack();
    EXPECT_EQ(store->orders.size(), 1U) << "the store may still sell";
    sell("a");
    EXPECT_EQ(takePosts(1).size(), 1U);
    // The sale has ended the order, so another may be placed although "a" is not credited yet.
    orderPack();
    EXPECT_EQ(store->orders.size(), 2U);
}
