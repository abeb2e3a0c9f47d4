#include "module/building/lnn/LnnLogic.h"

#include "net/requests/MessageSender.h"

void LnnLogic::listen()
{
}

void LnnLogic::reqRefreshLnnHero(int cityID, int itemID, int needbuy)
{
    MessageSender::ins().GetInnHeroList(cityID, itemID, needbuy);
}
