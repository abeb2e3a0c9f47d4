#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "net/protocol/Record.h"

#include <vector>

struct Message;

/// Keeps what the offer for topping up promises.
class SurpriseTopupOfferLogic : public Logic, public Singleton<SurpriseTopupOfferLogic>
{
public:
    void listen() override;
    void forget() override { surpriseTopupOfferInfoObj.clear(); }

    void reqStoInfo();

    std::vector<Record> surpriseTopupOfferInfoObj; ///< A "stoInfo" for each tier, in the server's order.

private:
    void openHand(const Message& reply);
};
