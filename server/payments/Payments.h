#pragma once

#include "config/QCashPacks.h"
#include "server/Feature.h"

namespace practice
{

/// What was paid for arrives.
void credit(World& world, Lord& lord, const QCashPack& pack);

/// A receipt of the device's store: whoever can show it has paid for the pack.
std::string signReceipt(const World& world, int transaction, const QCashPack& pack);

/// The payment page, and receipts of the device's store. A purchase is credited once, however often it is
/// reported.
Feature payments();

} // namespace practice
