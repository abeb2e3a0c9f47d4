/*
 * Turns three events into screens, making a new one each time. The introduction sends REG_NEW_USER
 * itself, while BEGIN_CG comes from PicAndNameLogic after the city is founded.
 */
#include "module/sign/register/PicAndNamePlug.h"

#include "conf/PlugEventType.h"
#include "module/sign/register/GameIntroductionView.h"
#include "module/sign/register/NewGuidCGView.h"
#include "module/sign/register/PicAndName.h"

void PicAndNamePlug::listen()
{
    addListener(PlugEventType::TOV_INTRODUCTION, this, &PicAndNamePlug::onIntroduction);
    addListener(PlugEventType::REG_NEW_USER, this, &PicAndNamePlug::onNewUser);
    addListener(PlugEventType::BEGIN_CG, this, &PicAndNamePlug::onOpeningScene);
}

void PicAndNamePlug::onIntroduction()
{
    engine::make<GameIntroductionView>()->show();
}

void PicAndNamePlug::onNewUser()
{
    // The back button of SelectCountry leads here too, and the new screen starts again from its
    // default choices.
    engine::make<PicAndName>()->show();
}

void PicAndNamePlug::onOpeningScene()
{
    engine::make<NewGuidCGView>()->show();
}
