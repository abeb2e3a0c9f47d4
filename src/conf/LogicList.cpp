#include "conf/LogicList.h"

#include "conf/LogicEventType.h"
#include "core/layer/LayerLogic.h"
#include "core/logic/LocalLogic.h"
#include "module/act/ActLogic.h"
#include "module/act/AlliancePointLogic.h"
#include "module/act/NewSeverLogic.h"
#include "module/act/SurpriseTopupOfferLogic.h"
#include "module/activity/ActivityLogic.h"
#include "module/activity/award/AwardLogic.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/AllianceRankLogic.h"
#include "module/apple/PurchaseLogic.h"
#include "module/building/BuildingLogic.h"
#include "module/building/lnn/LnnLogic.h"
#include "module/building/technologyPark/TechnologyParkLogic.h"
#include "module/cdQueue/SpeedupLogic.h"
#include "module/chat/ChatLogic.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/fight/FightLogic.h"
#include "module/force/ForceLogic.h"
#include "module/furnace/FurnaceLogic.h"
#include "module/guide/GuideLogic.h"
#include "module/hero/HeroLogic.h"
#include "module/home/HomeLogic.h"
#include "module/item/ItemLogic.h"
#include "module/mail/MailLogic.h"
#include "module/map/BackLogic.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/market/buyAndSell/BuyAndSellLogic.h"
#include "module/material/MaterialLogic.h"
#include "module/optioin/CookieLogic.h"
#include "module/optioin/OptionLogic.h"
#include "module/player/FriendsLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/player/QCashLogic.h"
#include "module/props/PropsLogic.h"
#include "module/push/PushMyInfoChangeLogic.h"
#include "module/quests/QuestsLogic.h"
#include "module/rank/Ranklogic.h"
#include "module/res/ResLogic.h"
#include "module/roulette/RouletteLogic.h"
#include "module/shopAndBackpack/PackLogic.h"
#include "module/shopAndBackpack/StorageLogic.h"
#include "module/sign/SignGameLogic.h"
#include "module/sign/register/PicAndNameLogic.h"
#include "module/sound/SoundManageLogic.h"
#include "module/sub/InfomationBoxLogic.h"
#include "module/tower/TowerLogic.h"
#include "module/tribe/TrubeLogic.h"

#include <array>

namespace
{

/// Made when it is first asked for.
template<class Feature>
Logic& logic()
{
    return Feature::ins();
}

/// In the order in which they hear the events that they share.
constexpr std::array features{
    logic<SoundManageLogic>,
    logic<LayerLogic>,
    logic<LocalLogic>,
    logic<SignGameLogic>,
    logic<PlayerInfoLogic>,
    logic<HomeLogic>,
    logic<TownLogic>,
    logic<FieldLogic>,
    logic<MissionLogic>,
    logic<QCashLogic>,
    logic<PropsLogic>,
    logic<MailLogic>,
    logic<FightLogic>,
    logic<BuyAndSellLogic>,
    logic<QuestsLogic>,
    logic<ItemLogic>,
    logic<InfomationBoxLogic>,
    logic<StorageLogic>,
    logic<PackLogic>,
    logic<EquipmentLogic>,
    logic<MaterialLogic>,
    logic<ChatLogic>,
    logic<TechnologyParkLogic>,
    logic<PicAndNameLogic>,
    logic<HeroLogic>,
    logic<LnnLogic>,
    logic<Ranklogic>,
    logic<AllianceLogic>,
    logic<AllianceRankLogic>,
    logic<SpeedupLogic>,
    logic<ResLogic>,
    logic<BuildingLogic>,
    logic<ActivityLogic>,
    logic<AwardLogic>,
    logic<BackLogic>,
    logic<ForceLogic>,
    logic<TowerLogic>,
    logic<FurnaceLogic>,
    logic<RouletteLogic>,
    logic<OptionLogic>,
    logic<CookieLogic>,
    logic<PurchaseLogic>,
    logic<PushMyInfoChangeLogic>,
    logic<ActLogic>,
    logic<AlliancePointLogic>,
    logic<SurpriseTopupOfferLogic>,
    logic<NewSeverLogic>,
    logic<TrubeLogic>,
    logic<FriendsLogic>,
    logic<GuideLogic>,
};

} // namespace

void LogicList::init()
{
    for (const auto& feature : features)
    {
        feature().listen();
    }
    addListener(LogicEventType::ANOTHER_PLAYER, this, &LogicList::forget);
}

void LogicList::forget()
{
    for (const auto& feature : features)
    {
        feature().forget();
    }
}
