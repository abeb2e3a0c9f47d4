#include "module/apple/PurchaseLogic.h"

void PurchaseLogic::listen()
{
}
