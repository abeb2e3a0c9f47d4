#include "module/map/city/CityPlug.h"

void CityPlug::listen()
{
}
