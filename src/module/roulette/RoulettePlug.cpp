/*
 * Waits for OPEN_ROULETTE and has Assets open a RouletteView, naming the roulette's assets along
 * with it.
 */
#include "module/roulette/RoulettePlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/roulette/RouletteView.h"

void RoulettePlug::listen()
{
    addListener(PlugEventType::OPEN_ROULETTE, this, &RoulettePlug::onOpen);
}

void RoulettePlug::onOpen()
{
    Assets::open<RouletteView>(Assets::roulette);
}
