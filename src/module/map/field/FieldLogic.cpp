#include "module/map/field/FieldLogic.h"

void FieldLogic::listen()
{
}
