#include "module/apple/PurchaseLogic.h"

#include "conf/BootConf.h"
#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "config/QCashPacks.h"
#include "engine/platform/HttpClient.h"
#include "module/actionClip/LoadingMCWaiting.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

#include <algorithm>

using engine::DeviceStore;
using engine::PurchaseOutcome;
using engine::StoreTransaction;

namespace
{

const std::string detailsFailed = "Unable to get more details.";
const std::string detailsOverdue = "Request info timeout！Please check the network connection.";
const std::string purchaseFailed = "Purchase Failed！";
const std::string purchaseOverdue = "Request purchase timeout！Please check the network connection.";

constexpr char separator = ':'; // In what the store keeps of a buyer: the player's id and the zone.

std::string presentPlayer()
{
    return std::to_string(PlayerInfoLogic::ins().playerInfo.id) + separator +
           std::to_string(GameDefine::ZoneID);
}

} // namespace

PurchaseLogic::~PurchaseLogic()
{
    DeviceStore::use(nullptr); // It would tell us what comes late.
}

void PurchaseLogic::listen()
{
    addListener(LogicEventType::CONNECTED, this, &PurchaseLogic::onLogin);
    addListener(ServerEventType::APPLE_PURCHASE_RESULT, this, &PurchaseLogic::onCredited);
    DeviceStore::ins().setListener(this);
}

// One purchase: details, then the order.

void PurchaseLogic::buyProduct(const std::string& id)
{
    if (step == Step::overdue)
    {
        MsgTips::ins().showMsgTips(purchaseOverdue);
    }
    if (step != Step::none)
    {
        return;
    }
    postAgain();
    step = Step::details;
    product = id;
    buyer = presentPlayer();
    cover(true);
    patience.reset();
    patience.start();
    DeviceStore::ins().requestDetails(product);
}

void PurchaseLogic::onDetails(const std::string& described, bool haveArrived)
{
    if (step != Step::details || described != product)
    {
        return; // Too late: the player has been told that nothing was bought.
    }
    if (haveArrived)
    {
        startPayment();
    }
    else
    {
        giveUp(detailsFailed);
    }
}

void PurchaseLogic::startPayment()
{
    DeviceStore& store = DeviceStore::ins();
    if (!store.isSupported() || !store.isAvailable() || PRODUCT_1250.empty())
    {
        patience.reset();
        step = Step::none;
        cover(false);
        return;
    }
    step = Step::purchase;
    patience.reset();
    patience.start();
    store.buy(product, buyer);
}

void PurchaseLogic::onPurchase(PurchaseOutcome outcome)
{
    if (outcome != PurchaseOutcome::sold)
    {
        giveUp(purchaseFailed);
        return;
    }
    patience.reset();
    step = Step::none;
    cover(false);
    postReceipts();
}

void PurchaseLogic::giveUp(const std::string& tip)
{
    patience.reset();
    step = Step::none;
    MsgTips::ins().showMsgTips(tip);
    cover(false);
    finishUnpaid();
}

/// Nothing was ordered before the details came. An order stands until the store answers it.
void PurchaseLogic::onPatienceOver()
{
    const bool isOrdered = step == Step::purchase;
    step = isOrdered ? Step::overdue : Step::none;
    cover(false);
    MsgTips::ins().showMsgTips(isOrdered ? purchaseOverdue : detailsOverdue);
}

// Receipts.

/// The news of what was credited may have been lost with the connection.
void PurchaseLogic::onLogin()
{
    postAgain();
}

void PurchaseLogic::postAgain()
{
    std::erase_if(posts, [](const auto& post) { return post.second == Post::accepted; });
    postReceipts();
}

void PurchaseLogic::postReceipts()
{
    for (const StoreTransaction& transaction : DeviceStore::ins().pending())
    {
        if (isOneAtATime && !posts.empty())
        {
            return;
        }
        if (!transaction.receipt.empty() && !posts.contains(transaction.id))
        {
            post(transaction);
        }
    }
}

void PurchaseLogic::post(const StoreTransaction& transaction)
{
    const std::size_t end = std::min(transaction.buyer.find(separator), transaction.buyer.size());
    const std::string player = transaction.buyer.substr(0, end);
    const std::string zone = transaction.buyer.substr(std::min(end + 1, transaction.buyer.size()));
    posts[transaction.id] = Post::running;
    engine::HttpClient::ins().post(*this, BootConf::SIGN_SERVER + std::string(PaymentPath::receipts),
                                   {{"receipt", transaction.receipt}, {"userid", player}, {"serverid", zone}},
                                   [this, id = transaction.id](const engine::HttpReply& reply)
                                   { onPosted(id, reply.isSuccess()); });
}

void PurchaseLogic::onPosted(const std::string& transaction, bool isAccepted)
{
    const auto post = posts.find(transaction);
    if (post == posts.end())
    {
        return; // The game server was faster, and all is done.
    }
    if (isAccepted)
    {
        post->second = Post::accepted;
    }
    else
    {
        posts.erase(post);
        isOneAtATime = false; // Or the others would wait for this one.
        retry.reset();
        retry.start();
    }
    matchUnnamed();
}

// What was credited.

void PurchaseLogic::onCredited(const Message& push)
{
    if (!push.isSuccess())
    {
        return;
    }
    const std::string& id = push.getText("id");
    const std::vector<StoreTransaction> pending = DeviceStore::ins().pending();
    if (id.empty())
    {
        ++unnamedCredits;
        matchUnnamed();
    }
    else if (std::ranges::find(pending, id, &StoreTransaction::id) != pending.end())
    {
        finish(id);
    }
    finishUnpaid();
}

/// The server has credited something, but what? It can only be what has reached it. When that is more than
/// one, they go out again one by one.
void PurchaseLogic::matchUnnamed()
{
    const auto isRunning = [](const auto& post) { return post.second == Post::running; };
    if (unnamedCredits == 0 || std::ranges::any_of(posts, isRunning))
    {
        return;
    }
    unnamedCredits = 0;
    if (posts.size() == 1)
    {
        finish(posts.begin()->first);
    }
    else if (posts.size() > 1)
    {
        isOneAtATime = true;
        postAgain();
    }
}

void PurchaseLogic::finish(const std::string& transaction)
{
    ++finishing;
    cover(true);
    DeviceStore::ins().finish(transaction);
}

void PurchaseLogic::onFinished(const std::string& transaction, bool isFinished)
{
    --finishing;
    posts.erase(transaction);
    cover(false);
    if (isFinished)
    {
        postReceipts();
        finishUnpaid();
    }
}

/// Transactions without a receipt are of no use to anybody, unless one of them is just being paid.
void PurchaseLogic::finishUnpaid()
{
    if (step == Step::purchase || step == Step::overdue || finishing > 0)
    {
        return;
    }
    const std::vector<StoreTransaction> pending = DeviceStore::ins().pending();
    const auto unpaid = std::ranges::find(pending, "", &StoreTransaction::receipt);
    if (unpaid != pending.end())
    {
        finish(unpaid->id);
    }
}

/// One cover serves everybody who waits, so it goes only with the last of us, and only if it is ours.
void PurchaseLogic::cover(bool isWaiting)
{
    const bool isBusy = step == Step::details || step == Step::purchase || finishing > 0;
    if (isWaiting)
    {
        LoadingMCWaiting::ins().init();
    }
    else if (isCovering && !isBusy)
    {
        LoadingMCWaiting::ins().closeView();
    }
    isCovering = isBusy;
}
