#include "module/equipment/TreaPopupPlug.h"

void TreaPopupPlug::listen()
{
}
