#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <optional>

struct Message;

/// Buys resources for Q-Cash.
class ResLogic : public Logic, public Singleton<ResLogic>
{
public:
    void listen() override;
    void forget() override;

    void reqGetBuyResItem();
    void reqBuyResItem(int itemID, int iCount);

    /// How many of a resource one Q-Cash buys; 0 until the server has told, which is asked then.
    int buyItemRate();

    /// How much can still be bought today; the same.
    int buyItemCount();

private:
    struct Offer
    {
        int rate = 0;
        int restcount = 0;
    };

    void onRate(const Message& reply);
    void onBought(const Message& reply);
    Offer known();

    std::optional<Offer> offer;
};
