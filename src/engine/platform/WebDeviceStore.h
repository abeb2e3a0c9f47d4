#pragma once

#include "engine/Lifetime.h"
#include "engine/platform/DeviceStore.h"

#include <functional>
#include <utility>

namespace engine
{

struct HttpReply;

/// A store that is asked over the web, for devices that have none of their own.
class WebDeviceStore : public DeviceStore, public Tracked
{
public:
    explicit WebDeviceStore(std::string address);

    bool isSupported() const override { return true; }
    bool isAvailable() const override { return available; }
    void requestDetails(const std::string& product) override;
    void buy(const std::string& product, const std::string& buyer) override;
    std::vector<StoreTransaction> pending() const override { return transactions; }
    void finish(const std::string& transaction) override;

private:
    using Fields = std::vector<std::pair<std::string, std::string>>;

    void ask(const std::string& what, const Fields& fields, std::function<void(const HttpReply&)> onReply);
    void findPending();
    void add(StoreTransaction transaction);
    void order(const Fields& purchase);
    void onOrderAnswered(const Fields& purchase, const HttpReply& reply);

    std::string address;
    std::string device; ///< The store keeps purchases apart by it.
    bool available = false;
    std::vector<StoreTransaction> transactions;
};

} // namespace engine
