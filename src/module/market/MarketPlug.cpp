#include "module/market/MarketPlug.h"

void MarketPlug::listen()
{
}
