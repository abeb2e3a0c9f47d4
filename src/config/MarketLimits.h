#pragma once

/// What a Marketplace of some level allows. Without one nothing is traded.
struct MarketLimits
{
    explicit MarketLimits(int level);

    int offersInDay = 0;
    int goodsInOffer = 0;
    int goodsInTransport = 0; ///< In one that runs by itself.

    // What one of a resource may cost, in hundredths of a coin. Every Marketplace allows the same.
    static constexpr int leastPrice = 5;
    static constexpr int mostPrice = 20;
};
