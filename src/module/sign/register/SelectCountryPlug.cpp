/*
 * Opens the nation screen when PicAndName reports a finished choice, and passes that choice on to
 * it.
 */
#include "module/sign/register/SelectCountryPlug.h"

#include "conf/PlugEventType.h"
#include "module/sign/register/SelectCountry.h"

void SelectCountryPlug::listen()
{
    addListener(PlugEventType::REG_SELECT_COUNTRY, this, &SelectCountryPlug::onOpen);
}

void SelectCountryPlug::onOpen(const NewLordChoice& choice)
{
    engine::make<SelectCountry>(choice)->show();
}
