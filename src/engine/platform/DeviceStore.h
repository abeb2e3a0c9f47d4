#pragma once

#include <memory>
#include <string>
#include <vector>

namespace engine
{

/// A purchase that the store has taken on. It keeps it until it is finished, also over a restart.
struct StoreTransaction
{
    std::string id;
    std::string receipt; ///< Proves that it was paid; empty when it wasn't.
    std::string buyer;   ///< Whatever went along with the order.
};

enum class PurchaseOutcome
{
    sold, ///< And pending.
    cancelled,
    failed
};

/// Hears what the store has to say, however long it takes and also when nobody has asked.
class DeviceStoreListener
{
public:
    virtual void onDetails(const std::string& product, bool haveArrived) = 0;
    virtual void onPurchase(PurchaseOutcome outcome) = 0;

    /// Transactions of an earlier run are pending.
    virtual void onPendingFound() = 0;
    virtual void onFinished(const std::string& transaction, bool isFinished) = 0;

protected:
    ~DeviceStoreListener() = default;
};

/// The device's own store, where things are bought for real money. Where there is none, nothing is
/// supported.
class DeviceStore
{
public:
    virtual ~DeviceStore() = default;

    virtual bool isSupported() const { return false; }
    virtual bool isAvailable() const { return false; }

    virtual void requestDetails(const std::string& product);

    /// Takes one order at a time. `buyer` comes back with the transaction.
    virtual void buy(const std::string& product, const std::string& buyer);

    virtual std::vector<StoreTransaction> pending() const { return {}; }
    virtual void finish(const std::string& transaction);

    /// There is one, so that nothing is ever heard twice.
    void setListener(DeviceStoreListener* newListener) { listener = newListener; }

    static DeviceStore& ins();
    static void use(std::unique_ptr<DeviceStore> store);

protected:
    DeviceStoreListener* listener = nullptr;
};

} // namespace engine
