#include "module/sign/register/SelectCountryPlug.h"

void SelectCountryPlug::listen()
{
}
