#include "module/player/PlayerInfoLogic.h"

void PlayerInfoLogic::listen()
{
}
