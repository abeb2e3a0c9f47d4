#include "module/player/PlayerRenamePlug.h"

void PlayerRenamePlug::listen()
{
}
