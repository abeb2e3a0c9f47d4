#include "module/shopAndBackpack/StorageView.h"

#include "conf/LogicEventType.h"
#include "config/ShardConfig.h"
#include "model/ItemInfo.h"
#include "model/MaterialShowTipsVO.h"
#include "module/comp/DragButton.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/item/ItemLogic.h"
#include "module/material/MaterialLogic.h"
#include "module/shopAndBackpack/ItemUses.h"
#include "net/ServerEventType.h"
#include "utils/NumUtil.h"

namespace
{

constexpr int firstUnboundItem = 100; // Those below can't be given away.

std::string withSign(const std::string& name, int value)
{
    return name + " + " + std::to_string(value);
}

} // namespace

/// Everything about one tab.
struct StorageView::Tab
{
    std::size_t (*count)();
    PackEntry (StorageView::*describe)(std::size_t index) const;
};

const std::array<StorageView::Tab, GoodsView::tabCount> StorageView::tabs{{
    {[] { return ItemLogic::ins().itemArr.size(); }, &StorageView::describeItem},
    {[] { return EquipmentLogic::ins().equipmentArr.size(); }, &StorageView::describeEquipment},
    {[] { return MaterialLogic::ins().materialArr.size(); }, &StorageView::describeMaterial},
    {[] { return ItemLogic::ins().heroShardArr.size(); }, &StorageView::describeHeroShard},
    {[] { return ItemLogic::ins().equipmentShardArr.size(); }, &StorageView::describeEquipmentShard},
}};

StorageView::StorageView()
{
    captionIds = {"0111011", "0111012", "0111013", "0111014", "0111015"};
}

void StorageView::addListeners()
{
    GoodsView::addListeners();
    addListener(LogicEventType::ITEM_DATA, this, &StorageView::refresh);
    addListener(LogicEventType::ITEM_REFRESH_BUY_USE, this, &StorageView::refresh);
    addListener(ServerEventType::USER_MATERIAL, this, &StorageView::refresh);
    addListener(EquipmentLogic::EQUIPMENT_INFO_BACK, this, &StorageView::refresh);
}

std::size_t StorageView::countEntries(std::size_t tab) const
{
    return tabs[tab].count();
}

PackEntry StorageView::describe(std::size_t tab, std::size_t index) const
{
    return (this->*tabs[tab].describe)(index);
}

PackEntry StorageView::describeItem(std::size_t index) const
{
    const ItemInfo& item = *ItemLogic::ins().itemArr[index];
    const bool canBeUsed = item.directuse == 1 && ItemUses::isKnown(item.itemID);
    return {.id = item.itemID,
            .picture = "item" + std::to_string(item.itemID),
            .name = item.name + (item.itemID < firstUnboundItem ? L("0111018") : ""),
            .line = L("0111017") + NumUtil::withCommas(item.count),
            .description = item.note,
            .action = canBeUsed ? PackEntry::use : PackEntry::none};
}

PackEntry StorageView::describeEquipment(std::size_t index) const
{
    const Weapon& piece = *EquipmentLogic::ins().equipmentArr[index];
    std::string description = piece.name;
    for (const Property& property : piece.propertys)
    {
        description += "\n" + withSign(property.name, property.value);
    }
    return {.id = piece.weaponid,
            .picture = "trea_" + std::to_string(piece.photoid),
            .name = piece.name,
            .line = L("0111019") + std::to_string(piece.level),
            .description = description};
}

PackEntry StorageView::describeMaterial(std::size_t index) const
{
    const OwnedMaterial& owned = MaterialLogic::ins().materialArr[index];
    const std::string amount = L("0111017") + NumUtil::withCommas(owned.value);
    const MaterialShowTipsVO* const material = owned.materialInfo;
    if (!material)
    {
        return {.line = amount}; // The server knows more materials than we do.
    }
    return {.id = material->materialID,
            .picture = "material_" + std::to_string(material->materialID),
            .name = material->materialName,
            .line = amount,
            .description = material->tips.empty() ? "" : material->tips.front()};
}

/// What both kinds of shards have in common.
PackEntry StorageView::describeShard(const ShardInfo& shard) const
{
    return {.id = shard.itemID,
            .name = shard.name + L("0111020"),
            .line = L("0111019") + "0\n" + L("0111017") + NumUtil::withCommas(shard.count) + "/" +
                    std::to_string(shard.shard)};
}

PackEntry StorageView::describeHeroShard(std::size_t index) const
{
    const ShardInfo& shard = *ItemLogic::ins().heroShardArr[index];
    PackEntry entry = describeShard(shard);
    entry.picture = "hero_" + std::to_string(shard.picID);
    entry.overlay = "shard_hero";
    entry.description = entry.name + "\n" + L("0111021") + "  " + ShardConfig::nameOfGrade(shard.stat) +
                        "\n" + withSign(L("0111022"), shard.attack) + "\n" +
                        withSign(L("0111023"), shard.defense);
    return entry;
}

PackEntry StorageView::describeEquipmentShard(std::size_t index) const
{
    const ShardInfo& shard = *ItemLogic::ins().equipmentShardArr[index];
    PackEntry entry = describeShard(shard);
    entry.picture = "trea_" + std::to_string(shard.picID);
    entry.overlay = "shard_equipment";
    entry.description = entry.name;
    for (std::size_t value = 0; value < shard.pro.size(); ++value)
    {
        if (shard.pro[value] != 0)
        {
            entry.description += "\n" + withSign(std::string(ShardConfig::panArr[value]), shard.pro[value]);
        }
    }
    return entry;
}

void StorageView::onTriggered(Event& event)
{
    const auto* const button = dynamic_cast<DragButton*>(event.target);
    if (const int* const item = button ? std::any_cast<int>(&button->data) : nullptr)
    {
        playTapSound();
        ItemUses::use(*item);
    }
}
