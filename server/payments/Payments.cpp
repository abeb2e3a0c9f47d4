#include "server/payments/Payments.h"

#include "conf/GameDefine.h"
#include "config/VipLevels.h"
#include "net/ProtocolCode.h"
#include "server/features/Mails.h"
#include "server/features/events/Events.h"
#include "server/features/events/TopUpOffer.h"
#include "server/signIn/Secrets.h"

#include <algorithm>
#include <charconv>

namespace practice
{

namespace
{

constexpr std::string_view orderPath = "/paypal/order";

/// Somebody stands before the payment page.
struct PageOrder
{
    std::string id; ///< Nobody can guess it.
    int lord = 0;
    int cents = 0;
    bool isPaid = false;

    SAVED_FIELDS(PageOrder, id, lord, cents, isPaid)
};

struct PaymentBooks
{
    std::vector<PageOrder> orders;    ///< The latest.
    std::map<int, int> creditedLords; ///< By the transactions of the device's store.

    SAVED_FIELDS(PaymentBooks, orders, creditedLords)
};

template<class Value, class Field>
const QCashPack& findPack(const Value& value, Field field)
{
    const auto pack = std::ranges::find(qcashPacks, value, field);
    if (pack == qcashPacks.end())
    {
        throw WebError("there is no pack at this price");
    }
    return *pack;
}

Lord& findPlayer(const WebCall& call, const std::string& idField, const std::string& zoneField)
{
    Lord* const lord = call.world.findLord(call.number(idField, 1, firstNeighbour - 1));
    if (!lord || zoneOf(lord->id) != call.number(zoneField, 0))
    {
        throw WebError("there is no such lord");
    }
    return *lord;
}

WebPage makePage(const std::string& content)
{
    return {"<!doctype html><html lang=\"en\"><head><meta charset=\"utf-8\">"
            "<meta name=\"viewport\" content=\"width=device-width\"><title>Q-Cash</title><style>"
            "body{background:#26170d;color:#4a240e;font:20px sans-serif;text-align:center}"
            "main{background:#e8d4a6;border:4px solid #d6a046;max-width:22em;margin:3em auto;padding:1em}"
            "button{font-size:22px;margin:.5em;padding:.5em 1.5em}</style></head><body><main>" +
            content + "</main></body></html>\n"};
}

std::string priceOf(const QCashPack& pack)
{
    return std::to_string(pack.qcash) + " Q-Cash for $" + std::string(pack.dollars);
}

WebPage showPage(const WebCall& call)
{
    constexpr std::size_t rememberedOrders = 1000;
    const QCashPack& pack = findPack(call.text("money"), &QCashPack::dollars);
    const Lord& lord = findPlayer(call, "userid", "gameZone");
    std::vector<PageOrder>& orders = call.world.states.get<PaymentBooks>().orders;
    if (orders.size() >= rememberedOrders)
    {
        orders.erase(orders.begin());
    }
    orders.push_back({.id = secrets::randomText(20), .lord = lord.id, .cents = pack.cents});
    return makePage("<h1>" + priceOf(pack) + "</h1><p>They go to " + lord.name +
                    ".</p><form method=\"post\" action=\"" + std::string(orderPath) +
                    "\"><input type=\"hidden\" name=\"id\" value=\"" + orders.back().id +
                    "\"><button name=\"answer\" value=\"cancel\">Cancel</button>"
                    "<button name=\"answer\" value=\"pay\">Pay</button></form>"
                    "<p><small>This is for practice. No money moves.</small></p>");
}

WebPage takeAnswer(const WebCall& call)
{
    std::vector<PageOrder>& orders = call.world.states.get<PaymentBooks>().orders;
    const auto order = std::ranges::find(orders, call.text("id"), &PageOrder::id);
    if (order == orders.end())
    {
        throw WebError("there is no such order");
    }
    const QCashPack& pack = findPack(order->cents, &QCashPack::cents);
    if (call.text("answer") == "pay" && !order->isPaid)
    {
        order->isPaid = true;
        credit(call.world, *call.world.findLord(order->lord), pack);
    }
    return makePage(order->isPaid ? "<h1>Thank you!</h1><p>You have bought " + priceOf(pack) +
                                        ".</p><p>The game is waiting for you.</p>"
                                  : "<h1>Nothing was paid.</h1><p>The game is waiting for you.</p>");
}

struct Receipt
{
    int transaction = 0;
    const QCashPack& pack;
};

std::string receiptKey(const World& world)
{
    return world.signingKey + "/store"; // A receipt lets nobody into the game.
}

/// Reads what signReceipt has written.
Receipt readReceipt(const World& world, std::string_view text)
{
    std::array<int, 2> numbers{};
    for (int& number : numbers)
    {
        const std::size_t end = std::min(text.find('.'), text.size());
        std::from_chars(text.data(), text.data() + end, number);
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    const auto [transaction, cents] = numbers;
    if (!secrets::isSignature(text, receiptKey(world), transaction, cents))
    {
        throw WebError("this receipt is forged");
    }
    return {transaction, findPack(cents, &QCashPack::cents)};
}

/// Tells the game that it may forget the transaction.
void confirm(World& world, const Lord& lord, const Receipt& receipt)
{
    Message message = Message::reply(ProtocolCode::ApplePurchaseResult);
    message.body.set("qCash", receipt.pack.qcash)
        .set("dollarCent", receipt.pack.cents)
        .set("id", std::to_string(receipt.transaction));
    world.push(lord, std::move(message));
}

/// A receipt that is known already was on its way again: its news may have been lost.
WebPage takeReceipt(const WebCall& call)
{
    const Receipt receipt = readReceipt(call.world, call.text("receipt"));
    std::map<int, int>& credited = call.world.states.get<PaymentBooks>().creditedLords;
    if (!credited.contains(receipt.transaction))
    {
        Lord& buyer = findPlayer(call, "userid", "serverid");
        credit(call.world, buyer, receipt.pack);
        credited.emplace(receipt.transaction, buyer.id);
    }
    confirm(call.world, *call.world.findLord(credited.at(receipt.transaction)), receipt);
    return {"ok\n", "text/plain"};
}

} // namespace

void credit(World& world, Lord& lord, const QCashPack& pack)
{
    const int level = vipLevelOf(lord.paidCents);
    lord.premium += pack.qcash + (isRunning(world, EventKind::richTopUps) ? pack.qcash / 10 : 0);
    lord.paidCents += pack.cents;
    announce(world, lord, {Change::player});
    for (int reached = level + 1; reached <= vipLevelOf(lord.paidCents); ++reached)
    {
        deliver(world, lord,
                gift("VIP " + std::to_string(reached), "Welcome! Somebody has asked to serve you.",
                     {{GameDefine::AwardType_HeroPicture, vipLevels.at(reached).hero}}));
    }
    rewardTopUp(world, lord, pack);
}

std::string signReceipt(const World& world, int transaction, const QCashPack& pack)
{
    return std::to_string(transaction) + "." + std::to_string(pack.cents) + "." +
           secrets::sign(receiptKey(world), transaction, pack.cents);
}

Feature payments()
{
    return {.name = "payments",
            .pages = {{std::string(PaymentPath::page), showPage},
                      {std::string(orderPath), takeAnswer},
                      {std::string(PaymentPath::receipts), takeReceipt}}};
}

} // namespace practice
