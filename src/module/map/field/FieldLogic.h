#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the visible part of the world map.
class FieldLogic : public Logic, public Singleton<FieldLogic>
{
public:
    void listen() override;
};
