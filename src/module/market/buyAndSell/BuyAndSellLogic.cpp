#include "module/market/buyAndSell/BuyAndSellLogic.h"

void BuyAndSellLogic::listen()
{
}
