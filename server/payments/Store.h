#pragma once

#include "server/Feature.h"

namespace practice
{

/// Stands in for the store of a phone, which sells packs of Q-Cash:
///
///     /store/details?product=qcash_550
///     /store/buy?device=mine&product=qcash_550     answers with "id" and "receipt"
///     /store/pending?device=mine                   what was sold and isn't finished
///     /store/finish?device=mine&id=1004
///
/// Whoever may have to ask twice gives the purchase a name, as "order", and buys once. What is given as
/// "buyer" comes back with the transaction. /operator/store?next= decides how the next purchase ends:
/// cancelled, failed, late, silent or unavailable.
Feature store();

} // namespace practice
