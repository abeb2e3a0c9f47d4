#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

struct Message;

/// Keeps the player's balances of Q-Cash and coins, and tells the screens when the server has sent them.
class QCashLogic : public Logic, public Singleton<QCashLogic>
{
public:
    void listen() override;
    void forget() override;
    void reqQCash();

    /// -1: not known yet; asking for it then also asks the server.
    int qcash();
    int coin();

    // Without an event.
    void setQcash(int amount) { cashBalance = amount; }
    void setCoin(int amount) { coinBalance = amount; }

private:
    void onBalances(const Message& reply);
    int known(int balance);

    int cashBalance = 0;
    int coinBalance = 0;
};
