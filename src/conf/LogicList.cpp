#include "conf/LogicList.h"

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
#include "module/building/blackSmith/BlackSmithLogic.h"
#include "module/building/lnn/LnnLogic.h"
#include "module/building/technologyPark/TechnologyParkLogic.h"
#include "module/cdQueue/SpeedupLogic.h"
#include "module/chat/ChatLogic.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/fight/FightLogic.h"
#include "module/force/ForceLogic.h"
#include "module/furnace/FurnaceLogic.h"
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

void LogicList::init()
{
    SoundManageLogic::ins().listen();
    LayerLogic::ins().listen();
    LocalLogic::ins().listen();
    SignGameLogic::ins().listen();
    PlayerInfoLogic::ins().listen();
    HomeLogic::ins().listen();
    TownLogic::ins().listen();
    FieldLogic::ins().listen();
    MissionLogic::ins().listen();
    QCashLogic::ins().listen();
    PropsLogic::ins().listen();
    MailLogic::ins().listen();
    FightLogic::ins().listen();
    BuyAndSellLogic::ins().listen();
    QuestsLogic::ins().listen();
    ItemLogic::ins().listen();
    InfomationBoxLogic::ins().listen();
    StorageLogic::ins().listen();
    PackLogic::ins().listen();
    EquipmentLogic::ins().listen();
    MaterialLogic::ins().listen();
    BlackSmithLogic::ins().listen();
    ChatLogic::ins().listen();
    TechnologyParkLogic::ins().listen();
    PicAndNameLogic::ins().listen();
    HeroLogic::ins().listen();
    LnnLogic::ins().listen();
    Ranklogic::ins().listen();
    AllianceLogic::ins().listen();
    AllianceRankLogic::ins().listen();
    SpeedupLogic::ins().listen();
    ResLogic::ins().listen();
    BuildingLogic::ins().listen();
    ActivityLogic::ins().listen();
    AwardLogic::ins().listen();
    BackLogic::ins().listen();
    ForceLogic::ins().listen();
    TowerLogic::ins().listen();
    FurnaceLogic::ins().listen();
    RouletteLogic::ins().listen();
    OptionLogic::ins().listen();
    CookieLogic::ins().listen();
    PurchaseLogic::ins().listen();
    PushMyInfoChangeLogic::ins().listen();
    ActLogic::ins().listen();
    AlliancePointLogic::ins().listen();
    SurpriseTopupOfferLogic::ins().listen();
    NewSeverLogic::ins().listen();
    TrubeLogic::ins().listen();
}
