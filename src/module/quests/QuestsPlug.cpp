/*
 * Opens the same screen for two events; they differ only in the quest type passed to it, routine
 * quests for the one, alliance quests for the other.
 */
#include "module/quests/QuestsPlug.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "module/quests/Quests.h"

void QuestsPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_QUESTS, this, &QuestsPlug::onOpen);
    addListener(PlugEventType::OPEN_SUB_QUESTS_OPEN_ALLIANCE_TASK, this, &QuestsPlug::onOpenAlliance);
}

void QuestsPlug::onOpen()
{
    Assets::open<Quests>(Assets::task, GameDefine::Task_Type_Tech);
}

void QuestsPlug::onOpenAlliance()
{
    Assets::open<Quests>(Assets::task, GameDefine::Task_Type_Alliance);
}
