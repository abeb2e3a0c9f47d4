/*
 * Passes the quest of an event on to QuestsLogic: one event accepts it, the other hands it in, the
 * latter only if its id isn't 0.
 */
#include "module/quests/SubQuestsPlug.h"

#include "conf/PlugEventType.h"
#include "module/quests/QuestsLogic.h"

void SubQuestsPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_QUESTS_GET, this, &SubQuestsPlug::onAccept);
    addListener(PlugEventType::OPEN_SUB_QUESTS_COMMIT, this, &SubQuestsPlug::onCommit);
}

void SubQuestsPlug::onAccept(const QuestRef& quest)
{
    QuestsLogic::ins().reqGetTaskGet(quest);
}

void SubQuestsPlug::onCommit(const QuestRef& quest)
{
    if (quest.id != 0) // The event may come empty.
    {
        QuestsLogic::ins().reqCommitTask(quest);
    }
}
