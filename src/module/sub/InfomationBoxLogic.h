#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

struct Message;

/// Builds, upgrades and lowers buildings.
class InfomationBoxLogic : public Logic, public Singleton<InfomationBoxLogic>
{
public:
    void listen() override;

    /// `type`: a GameDefine::ConstructKind. When the builders are busy the player is asked first.
    void reqUpgradeBuilding(int buildingID, int rank, int type, int pos);
    void reqDegradeBuilding(int cityID, int buildingID, int pos);

private:
    void ansUpgradeBuilding(const Message& reply);
    void ansDegradeBuilding(const Message& reply);

    static bool isQueueFull();
};
