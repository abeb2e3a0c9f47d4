/*
 * Asks the server for both balances when the city info arrives, stores them from the reply and
 * announces them with Q_CASH_INFO. A failed reply changes nothing and sends no event.
 */
#include "module/player/QCashLogic.h"

#include "conf/LogicEventType.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void QCashLogic::listen()
{
    addListener(ServerEventType::USER_QCASH, this, &QCashLogic::onBalances);
    addListener(LogicEventType::CITY_INFO, this, &QCashLogic::reqQCash);
}

void QCashLogic::forget()
{
    cashBalance = 0;
    coinBalance = 0;
}

void QCashLogic::reqQCash()
{
    MessageSender::ins().GetUserRcash();
}

int QCashLogic::qcash()
{
    return known(cashBalance);
}

int QCashLogic::coin()
{
    return known(coinBalance);
}

// The caller still gets -1 this time; the new balance comes later through onBalances.
int QCashLogic::known(int balance)
{
    if (balance == -1)
    {
        reqQCash();
    }
    return balance;
}

void QCashLogic::onBalances(const Message& reply)
{
    if (reply.isSuccess())
    {
        cashBalance = reply.getInt("rcash");
        coinBalance = reply.getInt("coin");
        sendEvent(LogicEventType::Q_CASH_INFO);
    }
}
