#include "module/hero/HeroLogic.h"

#include "net/requests/MessageSender.h"

void HeroLogic::listen()
{
}

void HeroLogic::reqHeroInfo()
{
    MessageSender::ins().GetAllMineHero();
}
