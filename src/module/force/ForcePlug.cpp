#include "module/force/ForcePlug.h"

void ForcePlug::listen()
{
}
