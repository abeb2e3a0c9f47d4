#include "conf/PlugList.h"

#include "module/act/ActPlug.h"
#include "module/actionClip/BuildingFinishFirePlug.h"
#include "module/activity/ActivityPlug.h"
#include "module/alliance/AlliancePlug.h"
#include "module/building/Wall/WallPlug.h"
#include "module/building/barracks/BarracksPlug.h"
#include "module/building/blackSmith/BlackSmithPlug.h"
#include "module/building/lnn/LnnPlug.h"
#include "module/building/trainCamp/TrainCampPlug.h"
#include "module/chat/ChatPlug.h"
#include "module/equipment/TreaPopupPlug.h"
#include "module/fight/FightPlug.h"
#include "module/force/ForcePlug.h"
#include "module/furnace/FurnacePlug.h"
#include "module/hero/HeroPlug.h"
#include "module/hero/HeroRenamePlug.h"
#include "module/home/HomePlug.h"
#include "module/mail/MailPlug.h"
#include "module/map/city/CityPlug.h"
#include "module/map/field/mission/MissionPlug.h"
#include "module/map/town/TownPlug.h"
#include "module/market/MarketPlug.h"
#include "module/optioin/OptionPlug.h"
#include "module/player/PlayerInfoPlug.h"
#include "module/player/PlayerRenamePlug.h"
#include "module/quests/QuestsPlug.h"
#include "module/quests/SubQuestsPlug.h"
#include "module/rank/RankPlug.h"
#include "module/res/ResPlug.h"
#include "module/roulette/RoulettePlug.h"
#include "module/sign/SignPlug.h"
#include "module/sign/register/PicAndNamePlug.h"
#include "module/sign/register/SelectCountryPlug.h"
#include "module/sub/BuildInfoPlug.h"
#include "module/sub/CombinationPlug.h"
#include "module/sub/InformationBoxPlug.h"
#include "module/tower/TowerPlug.h"
#include "net/ProtocolErrorHandle.h"

void PlugList::init()
{
    SignPlug::ins().listen();
    HomePlug::ins().listen();
    MissionPlug::ins().listen();
    MailPlug::ins().listen();
    FightPlug::ins().listen();
    MarketPlug::ins().listen();
    InformationBoxPlug::ins().listen();
    BuildInfoPlug::ins().listen();
    CombinationPlug::ins().listen();
    QuestsPlug::ins().listen();
    SubQuestsPlug::ins().listen();
    ChatPlug::ins().listen();
    PicAndNamePlug::ins().listen();
    SelectCountryPlug::ins().listen();
    ProtocolErrorHandle::ins().listen();
    TownPlug::ins().listen();
    CityPlug::ins().listen();
    LnnPlug::ins().listen();
    TrainCampPlug::ins().listen();
    BarracksPlug::ins().listen();
    WallPlug::ins().listen();
    BlackSmithPlug::ins().listen();
    PlayerInfoPlug::ins().listen();
    HeroPlug::ins().listen();
    TreaPopupPlug::ins().listen();
    HeroRenamePlug::ins().listen();
    PlayerRenamePlug::ins().listen();
    ResPlug::ins().listen();
    ActivityPlug::ins().listen();
    ActPlug::ins().listen();
    BuildingFinishFirePlug::ins().listen();
    ForcePlug::ins().listen();
    TowerPlug::ins().listen();
    FurnacePlug::ins().listen();
    RoulettePlug::ins().listen();
    OptionPlug::ins().listen();
    RankPlug::ins().listen();
    AlliancePlug::ins().listen();
}
