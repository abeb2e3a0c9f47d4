#pragma once

#include "config/QCashPacks.h"
#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "engine/platform/DeviceStore.h"
#include "engine/platform/Timer.h"

#include <array>
#include <map>
#include <string>

struct Message;

/// Buys Q-Cash in the device's store. The store only takes the money: its receipt goes to the sign-in
/// service, which credits whoever has bought, and the game server says so. Until then the store keeps the
/// transaction, and its receipt goes out again and again.
class PurchaseLogic : public Logic, public Singleton<PurchaseLogic>, private engine::DeviceStoreListener
{
public:
    // What the store calls the packs. Builds that sell there fill them in at their start.
    inline static std::string PRODUCT_15;
    inline static std::string PRODUCT_50;
    inline static std::string PRODUCT_150;
    inline static std::string PRODUCT_550;
    inline static std::string PRODUCT_1250;

    /// By the packs.
    static constexpr std::array products{&PRODUCT_15, &PRODUCT_50, &PRODUCT_150, &PRODUCT_550, &PRODUCT_1250};
    static_assert(products.size() == qcashPacks.size());

    ~PurchaseLogic();

    void listen() override;

    /// Does nothing while another purchase runs.
    void buyProduct(const std::string& id);

private:
    enum class Step
    {
        none,
        details,
        purchase,
        overdue ///< The store may still sell.
    };

    enum class Post
    {
        running,
        accepted ///< The game server will tell.
    };

    void onDetails(const std::string& product, bool haveArrived) override;
    void onPurchase(engine::PurchaseOutcome outcome) override;
    void onPendingFound() override { postReceipts(); }
    void onFinished(const std::string& transaction, bool isFinished) override;
    void onLogin();
    void onCredited(const Message& push);
    void onPatienceOver();

    void startPayment();
    void giveUp(const std::string& tip);

    void postAgain();
    void postReceipts();
    void post(const engine::StoreTransaction& transaction);
    void onPosted(const std::string& transaction, bool isAccepted);

    void matchUnnamed();
    void finish(const std::string& transaction);
    void finishUnpaid();
    void cover(bool isWaiting);

    Step step = Step::none;
    std::string product; ///< Of the purchase under way …
    std::string buyer;   ///< … and who gets it, wherever they are by then.
    engine::Timer patience{40'000, [this] { onPatienceOver(); }, 1};

    std::map<std::string, Post> posts; ///< By the transactions.
    engine::Timer retry{60'000, [this] { postReceipts(); }, 1};
    int unnamedCredits = 0; ///< That the server has told without saying which.
    bool isOneAtATime = false;

    int finishing = 0;
    bool isCovering = false;
};
