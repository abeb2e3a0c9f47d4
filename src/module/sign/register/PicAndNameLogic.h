#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Checks a new lord's name and creates the account.
class PicAndNameLogic : public Logic, public Singleton<PicAndNameLogic>
{
public:
    void listen() override;
};
