#include "module/hero/HeroRenamePlug.h"

void HeroRenamePlug::listen()
{
}
