#include "module/item/ItemLogic.h"

void ItemLogic::listen()
{
}
