#pragma once

#include "module/market/buyAndSell/OfferList.h"

struct Message;

/// What the player sells, and how long it stays on the market.
class PendingView : public OfferList
{
public:
    PendingView();

    /// "23h 5m 9"; none is left after a day.
    static std::string timeLeft(std::int64_t postedAt, std::int64_t now);

protected:
    void addListeners() override;
    void askServer() override;
    void onChosen(int offerId) override;

private:
    void onOffers(const Message& reply);
};
