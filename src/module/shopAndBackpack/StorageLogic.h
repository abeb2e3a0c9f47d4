#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps what lies in the storage.
class StorageLogic : public Logic, public Singleton<StorageLogic>
{
};
