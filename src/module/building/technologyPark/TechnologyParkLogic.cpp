#include "module/building/technologyPark/TechnologyParkLogic.h"

void TechnologyParkLogic::listen()
{
}
