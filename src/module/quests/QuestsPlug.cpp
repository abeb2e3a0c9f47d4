#include "module/quests/QuestsPlug.h"

void QuestsPlug::listen()
{
}
