#include "module/hero/HeroPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/hero/HeroView.h"

void HeroPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_HERO, this, &HeroPlug::onOpen);
}

void HeroPlug::onOpen()
{
    Assets::open<HeroView>(Assets::hero);
}
