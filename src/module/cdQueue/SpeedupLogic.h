#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

struct Message;

/// Shortens running tasks. What the items for it cost stands in data/tables/items.tsv, and by how much each
/// shortens a task in item-effects.tsv beside it.
class SpeedupLogic : public Logic, public Singleton<SpeedupLogic>
{
public:
    void listen() override;

    /// `type`: 1 building, 2 research, 3 fortifications, 4 troops.
    void reqSpeedup(int type, int itemid, const std::string& taskid);
    void reqSpeedupArmy(const std::string& waterID, int itemID);

private:
    void onTaskSpedUp(const Message& reply);
    void onMarchSpedUp(const Message& reply);
};
