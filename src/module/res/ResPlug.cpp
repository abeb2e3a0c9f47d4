/*
 * Shows a new ResView each time OPEN_SUB_RES is announced.
 */
#include "module/res/ResPlug.h"

#include "conf/PlugEventType.h"
#include "module/res/ResView.h"

void ResPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_RES, this, &ResPlug::onOpen);
}

void ResPlug::onOpen()
{
    engine::make<ResView>()->show();
}
