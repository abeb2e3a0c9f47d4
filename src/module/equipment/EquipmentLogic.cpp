#include "module/equipment/EquipmentLogic.h"

#include "conf/LogicEventType.h"
#include "config/TreaConfig.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <utility>

void EquipmentLogic::listen()
{
    addListener(LogicEventType::PLAYER_BELONGINGS, this, &EquipmentLogic::reqEquipmentInfo);
    addListener(ServerEventType::USER_EQUIPMANT, this, &EquipmentLogic::onBatch);
    addListener(ServerEventType::OPENCHEST, this, &EquipmentLogic::onChestOpened);
}

void EquipmentLogic::forget()
{
    equipmentArr.clear();
    noWear.clear();
    arriving.clear();
}

void EquipmentLogic::reqEquipmentInfo()
{
    MessageSender::ins().GetAllMineWeapons();
}

WeaponPtr EquipmentLogic::find(int weaponid) const
{
    const auto piece = std::ranges::find(equipmentArr, weaponid, &Weapon::weaponid);
    return piece == equipmentArr.end() ? nullptr : *piece;
}

std::int64_t EquipmentLogic::bonusOf(int heroid, std::string_view property) const
{
    std::int64_t sum = 0;
    for (const WeaponPtr& piece : equipmentArr)
    {
        for (const Property& bonus : piece->propertys)
        {
            sum += piece->heroid == heroid && bonus.name == property ? bonus.value : 0;
        }
    }
    return sum;
}

void EquipmentLogic::onBatch(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const int first = reply.getInt("begincount");
    const int all = reply.getInt("storage");
    const std::vector<Record>& pieces = reply.getList("weapons");
    if (first == 0)
    {
        arriving.clear(); // Whatever was left of a load that broke off.
    }
    if (std::cmp_not_equal(first, arriving.size()) || std::cmp_less(all, arriving.size() + pieces.size()))
    {
        return; // With it no load becomes whole.
    }
    for (const Record& piece : pieces)
    {
        arriving.push_back(std::make_shared<const Weapon>(piece));
    }
    if (std::cmp_equal(arriving.size(), all))
    {
        complete();
        sendEvent(EQUIPMENT_INFO_BACK, reply);
    }
}

void EquipmentLogic::complete()
{
    equipmentArr = std::exchange(arriving, {});
    noWear.clear();
    std::ranges::copy_if(equipmentArr, std::back_inserter(noWear),
                         [](const WeaponPtr& piece) { return piece->heroid == 0; });
    const auto shop = TreaConfig::ShopTreaMap().values();
    shopArr.assign(shop.begin(), shop.end());
}

void EquipmentLogic::onChestOpened(const Message& reply)
{
    if (!reply.isRefused())
    {
        reqEquipmentInfo();
    }
}
