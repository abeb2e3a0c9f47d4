#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Has nothing to keep: what lies in the storage is known to ItemLogic, EquipmentLogic and MaterialLogic.
class StorageLogic : public Logic, public Singleton<StorageLogic>
{
};
