#include "module/hero/HeroLogic.h"

#include "conf/LogicEventType.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/map/town/TownLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

namespace
{

constexpr int renamingItem = 163;

} // namespace

void HeroLogic::listen()
{
    addListener(LogicEventType::PLAYER_BELONGINGS, this, &HeroLogic::reqHeroInfo);
    addListener(ServerEventType::USER_HEROALL, this, &HeroLogic::onHeroes);
    addListener(ServerEventType::HERO_ACTIVE, this, &HeroLogic::onOrder);
    addListener(ServerEventType::HERO_TREA_DROP, this, &HeroLogic::onDropped);
    addListener(ServerEventType::HERO__WEAR_WEAPON, this, &HeroLogic::onEquipmentOrder);
    addListener(ServerEventType::HERO_TAKE_OFF_WEAPON, this, &HeroLogic::onEquipmentOrder);
    addListener(ServerEventType::HERO_RENAME, this, &HeroLogic::onOrder);
    addListener(ServerEventType::HERO_RESET_INTELLGENCE, this, &HeroLogic::onTalentChanged);
    addListener(ServerEventType::HERO_TRAINNING, this, &HeroLogic::onOrder);
    addListener(ServerEventType::HERO_CHANGE_MODE, this, &HeroLogic::onOrder);
    addListener(ServerEventType::OPENCHEST, this, &HeroLogic::onChestOpened);
}

void HeroLogic::forget()
{
    allHero.clear();
}

void HeroLogic::reqHeroInfo()
{
    MessageSender::ins().GetAllMineHero();
}

void HeroLogic::reqActiveHero(int heroID)
{
    MessageSender::ins().ActiveHero(heroID);
}

void HeroLogic::reqDisMissHero(int heroID)
{
    MessageSender::ins().DropHero(heroID);
}

void HeroLogic::reqRenameHero(int heroid, const std::string& name)
{
    MessageSender::ins().ReneameHero(heroid, renamingItem, name);
}

void HeroLogic::reqTrainHero(int heroid, int trainMode)
{
    MessageSender::ins().startTrain(heroid, trainMode);
}

void HeroLogic::reqChangeTrainMode(int heroid)
{
    MessageSender::ins().changeTrainMode(heroid);
}

void HeroLogic::reqResetHero(int heroID, int itemID)
{
    MessageSender::ins().ResetHero(heroID, itemID);
}

void HeroLogic::reqWearTrea(int heroid, int weaponid)
{
    MessageSender::ins().ArmWeapon(heroid, weaponid);
}

void HeroLogic::reqTakeoffTrea(int heroid, int weaponid)
{
    MessageSender::ins().DisarmWeapon(heroid, weaponid);
}

void HeroLogic::reqAbandonTrea(int weaponid)
{
    MessageSender::ins().DropWeapon(weaponid);
}

HeroPtr HeroLogic::find(int heroid) const
{
    const auto hero = std::ranges::find(allHero, heroid, &HeroBaseInfo::heroid);
    return hero == allHero.end() ? nullptr : *hero;
}

std::vector<HeroPtr> HeroLogic::getCurrentCityHeros()
{
    std::vector<HeroPtr> here;
    if (const CityInfo* const city = TownLogic::ins().cityInfo())
    {
        std::ranges::copy_if(allHero, std::back_inserter(here),
                             [id = static_cast<int>(city->cityid)](const HeroPtr& hero)
                             { return hero->city == id; });
    }
    return here;
}

void HeroLogic::onHeroes(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    allHero.clear();
    for (const Record& hero : reply.getList("heros"))
    {
        allHero.push_back(std::make_shared<const HeroBaseInfo>(hero));
    }
    sendEvent(LogicEventType::HERO_INFO_REFRESH);
}

void HeroLogic::onOrder(const Message& reply)
{
    if (reply.isSuccess())
    {
        reqHeroInfo();
    }
}

void HeroLogic::onEquipmentOrder(const Message& reply)
{
    if (reply.isSuccess())
    {
        EquipmentLogic::ins().reqEquipmentInfo();
    }
}

void HeroLogic::onDropped(const Message& reply)
{
    constexpr int piece = 1;
    reply.getInt("type") == piece ? onEquipmentOrder(reply) : onOrder(reply);
}

/// The list isn't asked for again, so that the screen stays at this hero.
void HeroLogic::onTalentChanged(const Message& reply)
{
    const auto hero = std::ranges::find(allHero, reply.getInt("heroid"), &HeroBaseInfo::heroid);
    if (reply.isSuccess() && hero != allHero.end())
    {
        const auto changed = std::make_shared<HeroBaseInfo>(**hero);
        changed->gift = reply.getInt("giftid");
        *hero = changed;
    }
}

void HeroLogic::onChestOpened(const Message& reply)
{
    if (!reply.isRefused())
    {
        reqHeroInfo();
    }
}
