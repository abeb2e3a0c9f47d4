#include "module/sub/InfomationBoxLogic.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "config/BuffKinds.h"
#include "module/map/town/TownLogic.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/props/PropsView.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

namespace
{

constexpr std::size_t queueChapter = 5; ///< Of the guide: the player has learnt about queues.

} // namespace

void InfomationBoxLogic::listen()
{
    addListener(ServerEventType::BUILDING_UPGRADE, this, &InfomationBoxLogic::ansUpgradeBuilding);
    addListener(ServerEventType::BUILDING_DEGRADE, this, &InfomationBoxLogic::ansDegradeBuilding);
}

bool InfomationBoxLogic::isQueueFull()
{
    const CityInfo* const city = TownLogic::ins().cityInfo();
    const std::vector<int>& guide = PlayerInfoLogic::ins().arrNewGuidSteps;
    const bool knowsQueues = guide.size() > queueChapter && guide[queueChapter] == 1;
    return city && knowsQueues && !city->buildingqueue.empty() && !city->hasBuff(BuffKind::fastTrack);
}

void InfomationBoxLogic::reqUpgradeBuilding(int buildingID, int rank, int type, int pos)
{
    if (type != GameDefine::Type_Building || !isQueueFull())
    {
        MessageSender::ins().GetBuild(buildingID, rank, type, pos);
        TownLogic::ins().reqCityInfo(); // Nobody else tells what the order has cost.
        return;
    }
    confirm("Your construction queue is full.The Fast Track items let you increase the number of "
            "builiding projects your kingdom can undertake at a time.",
            []
            {
                PropsView::ins().setListByType(PropsLogic::Type_VIPBuilding);
                PropsView::ins().show();
            });
}

void InfomationBoxLogic::reqDegradeBuilding(int cityID, int buildingID, int pos)
{
    MessageSender::ins().DegradeBuilding(cityID, buildingID, pos);
    TownLogic::ins().reqCityInfo();
}

void InfomationBoxLogic::ansUpgradeBuilding(const Message& reply)
{
    if (!reply.isRefused())
    {
        sendEvent(LogicEventType::BUILDING_UPGRADE, reply);
    }
}

void InfomationBoxLogic::ansDegradeBuilding(const Message& reply)
{
    if (!reply.isRefused())
    {
        sendEvent(LogicEventType::BUILDING_DEGRADE);
    }
}
