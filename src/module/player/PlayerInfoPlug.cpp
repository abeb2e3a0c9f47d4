#include "module/player/PlayerInfoPlug.h"

void PlayerInfoPlug::listen()
{
}
