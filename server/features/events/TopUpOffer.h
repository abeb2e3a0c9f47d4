#pragma once

#include "config/QCashPacks.h"
#include "server/Feature.h"

namespace practice
{

/// Adds the gift of the pack, while there are any.
void rewardTopUp(World& world, Lord& lord, const QCashPack& pack);

/// Who buys Q-Cash gets a gift on top.
Feature topUpOffer();

} // namespace practice
