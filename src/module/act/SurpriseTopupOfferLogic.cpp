#include "module/act/SurpriseTopupOfferLogic.h"

void SurpriseTopupOfferLogic::listen()
{
}
