#include "config/MarketLimits.h"

#include "config/BuildingConfig_en.h"
#include "config/BuildingDefine.h"

MarketLimits::MarketLimits(int level)
{
    const ConstructInfo* const marketplace = BuildingConfig_en::find(BuildingDefine::Marketplace);
    if (const CSTRankInfo* const row = marketplace ? marketplace->findLevel(level) : nullptr)
    {
        offersInDay = row->proVal;
        goodsInOffer = row->other[0];
        goodsInTransport = row->other[1];
    }
}
