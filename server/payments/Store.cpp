#include "server/payments/Store.h"

#include "server/payments/Payments.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

constexpr int lateSeconds = 45; ///< Longer than the game waits.

struct Purchase
{
    int id = 0;
    std::string order; ///< What the device calls it.
    std::string device;
    std::string buyer;
    int cents = 0;
    std::string outcome; ///< Empty: sold.
    std::int64_t answerTime = 0;

    SAVED_FIELDS(Purchase, id, order, device, buyer, cents, outcome, answerTime)
};

struct StoreBooks
{
    std::vector<Purchase> purchases;
    std::string next; ///< How the next purchase ends.

    SAVED_FIELDS(StoreBooks, purchases, next)
};

StoreBooks& booksOf(const WebCall& call)
{
    return call.world.states.get<StoreBooks>();
}

WebPage answer(const nlohmann::json& content)
{
    return {content.dump() + "\n", "application/json"};
}

const QCashPack& packOf(const WebCall& call)
{
    const auto pack = std::ranges::find(qcashPacks, call.text("product"), practiceProduct);
    if (pack == qcashPacks.end())
    {
        throw WebError("there is no such product");
    }
    return *pack;
}

WebPage showDetails(const WebCall& call)
{
    std::string& next = booksOf(call).next;
    const bool isAvailable = next != "unavailable";
    next = isAvailable ? next : "";
    return answer({{"available", isAvailable}, {"dollars", packOf(call).dollars}});
}

nlohmann::json describe(const World& world, const Purchase& purchase)
{
    const auto pack = std::ranges::find(qcashPacks, purchase.cents, &QCashPack::cents);
    return {{"id", std::to_string(purchase.id)},
            {"receipt", signReceipt(world, purchase.id, *pack)},
            {"buyer", purchase.buyer}};
}

Purchase& findOrMake(const WebCall& call)
{
    auto& [purchases, next] = booksOf(call);
    const std::string device = call.text("device");
    const std::string order = call.text("order");
    const auto known = std::ranges::find_if(purchases, [&](const Purchase& purchase)
                                            { return purchase.device == device && purchase.order == order; });
    if (!order.empty() && known != purchases.end())
    {
        return *known;
    }
    std::erase_if(purchases, [&](const Purchase& purchase) // The device has gone on.
                  { return purchase.device == device && !purchase.outcome.empty(); });
    const bool isLate = next == "late";
    purchases.push_back({.id = call.world.nextId(),
                         .order = order,
                         .device = device,
                         .buyer = call.text("buyer"),
                         .cents = packOf(call).cents,
                         .outcome = isLate ? "" : next,
                         .answerTime = call.world.now + (isLate ? lateSeconds : 0)});
    next.clear();
    return purchases.back();
}

WebPage sell(const WebCall& call)
{
    const Purchase& purchase = findOrMake(call);
    const bool isSold = purchase.outcome.empty();
    if (isSold && purchase.answerTime <= call.world.now)
    {
        nlohmann::json sold = describe(call.world, purchase);
        sold["state"] = "sold";
        return answer(sold);
    }
    const bool isOpen = isSold || purchase.outcome == "silent";
    return answer({{"state", isOpen ? "open" : purchase.outcome}});
}

WebPage listPending(const WebCall& call)
{
    nlohmann::json pending = nlohmann::json::array();
    for (const Purchase& purchase : booksOf(call).purchases)
    {
        if (purchase.device == call.text("device") && purchase.outcome.empty())
        {
            pending.push_back(describe(call.world, purchase));
        }
    }
    return answer(pending);
}

WebPage finish(const WebCall& call)
{
    std::erase_if(
        booksOf(call).purchases, [&](const Purchase& purchase)
        { return purchase.device == call.text("device") && std::to_string(purchase.id) == call.text("id"); });
    return answer({{"state", "finished"}});
}

void decideNext(const WebCall& call)
{
    constexpr std::array<std::string_view, 6> endings{"",     "cancelled", "failed",
                                                      "late", "silent",    "unavailable"};
    const std::string next = call.text("next");
    if (std::ranges::count(endings, next) == 0)
    {
        throw WebError("next is cancelled, failed, late, silent or unavailable");
    }
    booksOf(call).next = next;
}

} // namespace

Feature store()
{
    return {.name = "store",
            .commands = {{"store", decideNext}},
            .pages = {{"/store/details", showDetails},
                      {"/store/buy", sell},
                      {"/store/pending", listPending},
                      {"/store/finish", finish}}};
}

} // namespace practice
