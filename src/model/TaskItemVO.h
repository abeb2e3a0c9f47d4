#pragma once

#include "model/BaseData.h"

#include <string>
#include <vector>

/// A quest. In its lists a single 0 means none. How far the player has come with it, the quest logic knows.
struct TaskItemVO : BaseData
{
    int id = 0;
    int type = 0;              ///< A GameDefine::QuestKind; 0 for a number that no quest uses.
    unsigned maxFinish = 0;    ///< How often a day it can be done; 0 is no limit.
    std::vector<int> targets;  ///< In the order in which the server reports their progress.
    std::vector<int> pretasks; ///< The quests that come before it.
    std::vector<int> prizes;   ///< Awards, in the order in which they are shown.
    std::string name;
    std::string desc;
    std::string guide;
};
