#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Plays what the game asks to hear.
class SoundManageLogic : public Logic, public Singleton<SoundManageLogic>
{
public:
    void listen() override;
};
