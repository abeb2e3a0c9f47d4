#include "engine/platform/WebDeviceStore.h"

#include "engine/platform/HttpClient.h"
#include "engine/platform/Json.h"
#include "engine/platform/KeyValueStore.h"
#include "engine/platform/Timer.h"

#include <algorithm>
#include <random>

namespace engine
{

using nlohmann::json;

namespace
{
constexpr int patienceMilliseconds = 2000; // Before the store is asked the same thing again.

std::string randomName()
{
    std::random_device source;
    std::string name;
    for (int part = 0; part < 4; ++part)
    {
        name += std::to_string(source());
    }
    return name;
}

/// The same at every start.
std::string nameOfDevice()
{
    KeyValueStore values("store");
    const json name = values.get("device");
    if (name.is_string())
    {
        return name.get<std::string>();
    }
    std::string made = randomName();
    values.set("device", made);
    return made;
}

json read(const HttpReply& reply)
{
    return reply.isSuccess() ? readJson(reply.body) : json();
}

std::string textOf(const json& object, const char* name)
{
    const bool isText = object.is_object() && object.contains(name) && object[name].is_string();
    return isText ? object[name].get<std::string>() : "";
}

StoreTransaction readTransaction(const json& object)
{
    return {textOf(object, "id"), textOf(object, "receipt"), textOf(object, "buyer")};
}
} // namespace

WebDeviceStore::WebDeviceStore(std::string storeAddress)
    : address(std::move(storeAddress)), device(nameOfDevice())
{
    findPending();
}

void WebDeviceStore::ask(const std::string& what, const Fields& fields,
                         std::function<void(const HttpReply&)> onReply)
{
    std::string request = address + "/" + what + "?device=" + device;
    for (const auto& [name, value] : fields)
    {
        request += "&" + name + "=" + HttpClient::encode(value);
    }
    HttpClient::ins().get(*this, request, std::move(onReply));
}

/// Asks until the store has told, or what was paid for in an earlier run might be forgotten.
void WebDeviceStore::findPending()
{
    ask("pending", {},
        [this](const HttpReply& reply)
        {
            const json found = read(reply);
            if (!found.is_array())
            {
                Timer::once(*this, patienceMilliseconds, [this] { findPending(); });
                return;
            }
            for (const json& transaction : found)
            {
                add(readTransaction(transaction));
            }
            if (!transactions.empty())
            {
                listener->onPendingFound();
            }
        });
}

void WebDeviceStore::add(StoreTransaction transaction)
{
    const auto isKnown = [&transaction](const StoreTransaction& each) { return each.id == transaction.id; };
    if (std::ranges::none_of(transactions, isKnown))
    {
        transactions.push_back(std::move(transaction));
    }
}

void WebDeviceStore::requestDetails(const std::string& product)
{
    ask("details", {{"product", product}},
        [this, product](const HttpReply& reply)
        {
            const json details = read(reply);
            available = details.is_object() && details.value("available", json()) == true;
            listener->onDetails(product, details.is_object());
        });
}

void WebDeviceStore::buy(const std::string& product, const std::string& buyer)
{
    order({{"product", product}, {"buyer", buyer}, {"order", randomName()}});
}

/// The order has a name: however often the store hears of it, it sells once.
void WebDeviceStore::order(const Fields& purchase)
{
    ask("buy", purchase, [this, purchase](const HttpReply& reply) { onOrderAnswered(purchase, reply); });
}

void WebDeviceStore::onOrderAnswered(const Fields& purchase, const HttpReply& reply)
{
    const json answer = read(reply);
    const std::string state = textOf(answer, "state");
    const bool isFateUnknown = reply.status == 0 || reply.status >= 500;
    if (isFateUnknown || state == "open")
    {
        Timer::once(*this, patienceMilliseconds, [this, purchase] { order(purchase); });
    }
    else if (state == "sold")
    {
        add(readTransaction(answer));
        listener->onPurchase(PurchaseOutcome::sold);
    }
    else
    {
        listener->onPurchase(state == "cancelled" ? PurchaseOutcome::cancelled : PurchaseOutcome::failed);
    }
}

void WebDeviceStore::finish(const std::string& transaction)
{
    ask("finish", {{"id", transaction}},
        [this, transaction](const HttpReply& reply)
        {
            if (reply.isSuccess())
            {
                std::erase_if(transactions, [&transaction](const StoreTransaction& each)
                              { return each.id == transaction; });
            }
            listener->onFinished(transaction, reply.isSuccess());
        });
}

} // namespace engine
