/*
 * Turns a successful answer about a player into a new card, in the mode set at construction; other
 * answers show nothing.
 */
#include "module/rank/CardOpener.h"

#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

void CardOpener::addListeners()
{
    View::addListeners();
    addListener(ServerEventType::GETPLAYERINFO, this, &CardOpener::onLord);
}

void CardOpener::onLord(const Message& reply)
{
    if (reply.isSuccess())
    {
        engine::make<RankTipsView>(reply, mode)->show();
    }
}
