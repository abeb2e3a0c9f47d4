#include "module/sound/SoundManageLogic.h"

void SoundManageLogic::listen()
{
}
