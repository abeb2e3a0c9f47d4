#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Decides what the back key does: it leads home from a sub screen, and from home it asks whether to quit.
/// Whoever founds a town may go back to the sign-in screen.
class BackLogic : public Logic, public Singleton<BackLogic>
{
public:
    void listen() override;

private:
    void onBackKey();
};
