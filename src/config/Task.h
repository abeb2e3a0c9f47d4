#pragma once

#include "model/TaskAwardVO.h"
#include "model/TaskItemVO.h"
#include "model/TaskTargetVO.h"
#include "utils/HashMap.h"

/// The book of quests: what they ask for, and what they pay. All by their ids, in ascending order.
class Task
{
public:
    static HashMap<int, TaskItemVO>& taskMap();
    static HashMap<int, TaskTargetVO>& taskTargetMap();
    static HashMap<int, TaskAwardVO>& taskAwardMap();
};
