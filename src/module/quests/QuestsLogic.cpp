#include "module/quests/QuestsLogic.h"

void QuestsLogic::listen()
{
}
