/*
 * Listens for the event that opens the rankings and shows a new RankView each time.
 */
#include "module/rank/RankPlug.h"

#include "conf/PlugEventType.h"
#include "module/rank/RankView.h"

void RankPlug::listen()
{
    addListener(PlugEventType::OPEN_RANK, this, &RankPlug::onOpen);
}

void RankPlug::onOpen()
{
    engine::make<RankView>()->show();
}
