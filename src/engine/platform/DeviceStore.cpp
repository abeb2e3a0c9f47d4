#include "engine/platform/DeviceStore.h"

#include <utility>

namespace engine
{

namespace
{
std::unique_ptr<DeviceStore> current;
}

void DeviceStore::requestDetails(const std::string& product)
{
    listener->onDetails(product, true); // There is nothing to wait for.
}

void DeviceStore::buy(const std::string&, const std::string&)
{
    listener->onPurchase(PurchaseOutcome::failed);
}

void DeviceStore::finish(const std::string& transaction)
{
    listener->onFinished(transaction, false);
}

DeviceStore& DeviceStore::ins()
{
    if (!current)
    {
        current = std::make_unique<DeviceStore>();
    }
    return *current;
}

void DeviceStore::use(std::unique_ptr<DeviceStore> store)
{
    current = std::move(store);
}

} // namespace engine
