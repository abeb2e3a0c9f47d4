#pragma once

#include "module/sign/register/NewLordScreen.h"

/// Tells a new player what the game is about, in a text that rises slowly.
class GameIntroductionView : public NewLordScreen
{
protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    Button* createBtn = nullptr;
};
