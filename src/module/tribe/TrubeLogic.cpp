#include "module/tribe/TrubeLogic.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/tribe/TrubeView.h"

void TrubeLogic::listen()
{
    addListener(PlugEventType::OPEN_TRUBE, this, &TrubeLogic::openHand);
}

void TrubeLogic::openHand()
{
    Assets::open<TrubeView>(Assets::tribe);
}
