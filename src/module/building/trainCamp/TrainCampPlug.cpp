#include "module/building/trainCamp/TrainCampPlug.h"

void TrainCampPlug::listen()
{
}
