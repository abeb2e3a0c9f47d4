#include "module/item/ItemLogic.h"

#include "conf/LogicEventType.h"
#include "config/ItemConfig.h"
#include "config/ShardConfig.h"
#include "engine/platform/Timer.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/msgBox/MsgTips.h"
#include "module/pay/PayView.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/player/QCashLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <array>

namespace
{

constexpr int tipDelayMilliseconds = 200;

/// Both ends belong to it.
struct IdRange
{
    int first;
    int last;

    bool holds(int id) const { return id >= first && id <= last; }
};

// The storage doesn't show these, though the player owns them.
constexpr std::array hiddenItems{IdRange{181, 182}, IdRange{300, 304}, IdRange{333, 334}, IdRange{379, 394},
                                 IdRange{421, 430}, IdRange{600, 619}, IdRange{634, 637}};
constexpr IdRange equipmentShards{1000, 1999};
constexpr IdRange heroShards{2001, 2999};
constexpr IdRange gems{311, 325};
constexpr std::array hotItemID{102, 108, 156, 155, 150, 151, 137, 138, 139, 140};

// How the server wants an item to be bought.
constexpr std::array coinBoxes{55, 155};
constexpr std::array withdrawalHorns{33, 133};

enum StorageType
{
    item = 1,
    heroShard = 4,
    equipmentShard = 5
};

template<class List>
bool contains(const List& list, int id)
{
    return std::ranges::find(list, id) != list.end();
}

bool isHidden(int id)
{
    return std::ranges::any_of(hiddenItems, [id](const IdRange& range) { return range.holds(id); });
}

template<class Condition>
ItemLogic::ItemList itemsWhere(const Condition& isWanted)
{
    ItemLogic::ItemList list;
    for (ItemInfo& info : ItemConfig::itemConfig())
    {
        if (isWanted(info))
        {
            list.push_back(&info);
        }
    }
    return list;
}

void addShards(ItemLogic::ShardList& owned, int id, ShardInfo::Type type, StorageType storageType, int count)
{
    for (ShardInfo& shard : ShardConfig::ShardArr())
    {
        if (shard.itemID == id && shard.type == type)
        {
            shard.count = count;
            shard.storageType = storageType;
            if (type == ShardInfo::equipment)
            {
                shard.pro = {shard.attack,      shard.defense, shard.scout,
                             shard.informatics, shard.speed,   shard.load};
            }
            owned.push_back(&shard);
        }
    }
}

} // namespace

void ItemLogic::listen()
{
    addListener(LogicEventType::PLAYER_BELONGINGS, this, &ItemLogic::reqItemInfo);
    addListener(ServerEventType::USER_ITEMS, this, &ItemLogic::onItems);
    addListener(ServerEventType::BUY_ITEM_SUCCESS, this, &ItemLogic::onBought);
    addListener(ServerEventType::USE_ITEM_SUCCESS, this, &ItemLogic::onUsed);
    addListener(ServerEventType::USE_ALLINCE_SUCCESS, this, &ItemLogic::onAllianceItemUsed);
    addListener(ServerEventType::USEADDALLIANCEMEMBER, this, &ItemLogic::onAlliancePlacesAdded);
    addListener(ServerEventType::OPENCHEST, this, &ItemLogic::onChestOpened);
    addListener(BUY_ITEM_MORE, this, &ItemLogic::onOrder);
}

ItemInfo* ItemLogic::getItemInfo(int itemID) const
{
    return ItemConfig::find(itemID);
}

int ItemLogic::getUserItemCount(int itemID) const
{
    const ItemInfo* const info = getItemInfo(itemID);
    return info ? info->count : 0;
}

void ItemLogic::setItemCount(int itemID, int count)
{
    if (ItemInfo* const info = getItemInfo(itemID))
    {
        info->count = count;
    }
    std::erase_if(itemArr, [](const ItemInfo* each) { return each->count == 0; });
}

void ItemLogic::itemCountMinusOne(int itemID)
{
    setItemCount(itemID, std::max(0, getUserItemCount(itemID) - 1));
}

void ItemLogic::reqItemInfo()
{
    MessageSender::ins().GetUserItems();
}

void ItemLogic::buyOneItemById(int id, int count)
{
    if (count <= 0)
    {
        return;
    }
    if (contains(coinBoxes, id))
    {
        MessageSender::ins().GetBuyGold(id, count);
    }
    else if (contains(withdrawalHorns, id))
    {
        constexpr int buyAndUse = 3;
        const int city = PlayerInfoLogic::ins().playerInfo.currentCityID;
        MessageSender::ins().GetTributaryItem(city, id, buyAndUse);
    }
    else
    {
        MessageSender::ins().BuyItem(id, count);
    }
}

void ItemLogic::useItemById(int id)
{
    MessageSender::ins().GetBufferItem(PlayerInfoLogic::ins().playerInfo.currentCityID, id, 0);
}

ItemLogic::ItemList ItemLogic::getItemByType(int type) const
{
    return itemsWhere([type](const ItemInfo& info) { return type == 0 || info.fclass == type; });
}

ItemLogic::ItemList ItemLogic::getItemByTypeSubType(int type, int subType) const
{
    return itemsWhere([type, subType](const ItemInfo& info)
                      { return info.fclass == type && info.subClass == subType; });
}

ItemLogic::ItemList ItemLogic::getItemByEffectType(int type, int isOnline) const
{
    return itemsWhere([type, isOnline](const ItemInfo& info)
                      { return info.effectType == type && info.online == isOnline; });
}

int ItemLogic::getRelatedItemID(int itemID) const
{
    constexpr int distance = 100;
    constexpr int followingKind = 5;
    const ItemInfo* const info = getItemInfo(itemID);
    return !info ? 0 : info->kind == followingKind ? itemID - distance : itemID + distance;
}

void ItemLogic::forget()
{
    for (ItemInfo& info : ItemConfig::itemConfig())
    {
        info.count = 0;
    }
    for (ShardInfo& shard : ShardConfig::ShardArr())
    {
        shard.count = 0;
    }
    itemArr.clear();
    jewelArr.clear();
    heroShardArr.clear();
    equipmentShardArr.clear();
}

void ItemLogic::onItems(const Message& reply)
{
    if (reply.isRefused() || !reply.has("items"))
    {
        return;
    }
    forget(); // The list is complete: what it lacks, the player doesn't own.
    for (const Record& entry : reply.getList("items"))
    {
        const Record& owned = entry.getRecord("item");
        addOwned(owned.getInt("id"), owned.getInt("count"));
    }
    fillShop();
    std::ranges::copy_if(itemArr, std::back_inserter(jewelArr),
                         [](const ItemInfo* each) { return gems.holds(each->itemID); });
    sendEvent(ITEM_BACK);
    sendEvent(LogicEventType::ITEM_DATA);
}

void ItemLogic::addOwned(int itemID, int count)
{
    ItemInfo* const info = getItemInfo(itemID);
    if (info)
    {
        info->count = count;
    }
    if (count == 0 || isHidden(itemID))
    {
        return;
    }
    if (heroShards.holds(itemID))
    {
        addShards(heroShardArr, itemID, ShardInfo::hero, heroShard, count);
    }
    else if (equipmentShards.holds(itemID))
    {
        addShards(equipmentShardArr, itemID, ShardInfo::equipment, equipmentShard, count);
    }
    else if (info)
    {
        info->storageType = item;
        itemArr.push_back(info);
    }
}

void ItemLogic::fillShop()
{
    hotShopArr.clear();
    for (const int id : hotItemID)
    {
        hotShopArr.push_back(getItemInfo(id));
    }
    for (ItemList* const list : {&spreedArr, &produceArr, &cherArr, &otherArr})
    {
        list->clear();
    }
    for (ItemInfo& info : ItemConfig::itemConfig())
    {
        constexpr std::array others{3, 4, 6, 9, 17};
        ItemList* const list = info.fclass == 1                ? &spreedArr
                               : info.fclass == 2              ? &produceArr
                               : info.fclass == 5              ? &cherArr
                               : contains(others, info.fclass) ? &otherArr
                                                               : nullptr;
        if (info.online == 1 && list)
        {
            list->push_back(&info);
        }
    }
}

void ItemLogic::onBought(const Message& reply)
{
    if (reply.isSuccess())
    {
        setItemCount(reply.getInt("id"), reply.getInt("count")); // Packages have no count.
        announceChange("Buy success!");
    }
}

void ItemLogic::onUsed(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    // Coin boxes tell no rest, and chests no item: what was bought is used up at once.
    setItemCount(reply.getInt("itemid"), reply.getInt("restcount"));
    announceChange("Use success!");
}

void ItemLogic::onAllianceItemUsed(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    if (const auto& items = reply.getList("items"); !items.empty())
    {
        itemCountMinusOne(items.front().getInt("id"));
    }
    announceChange("Use success!");
}

void ItemLogic::onAlliancePlacesAdded(const Message& reply)
{
    if (reply.isSuccess())
    {
        itemCountMinusOne(reply.getInt("itemid"));
        announceChange("Use success!");
    }
}

void ItemLogic::announceChange(const std::string& tip)
{
    sendEvent(LogicEventType::ITEM_REFRESH_BUY_USE);
    engine::Timer::once(*this, tipDelayMilliseconds, [tip] { MsgTips::ins().showMsgTips(tip); });
}

void ItemLogic::onChestOpened(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    reqItemInfo();
    std::string news = "Congratulations! Get ";
    for (const Record& prize : reply.getList("prizes"))
    {
        news += prize.getText("info") + " * " + std::to_string(prize.getInt("count")) + "; ";
    }
    MsgBox::ins().showMsg(news);
}

void ItemLogic::onOrder(const ItemOrder& order)
{
    const ItemInfo* const info = getItemInfo(order.id);
    if (!info)
    {
        return;
    }
    if (QCashLogic::ins().qcash() >= info->price)
    {
        buyOneItemById(order.id, order.count);
        return;
    }
    confirm("You don`t have enough Q-Cash to make this purchase! Refill your coffers?",
            [] { engine::make<PayView>()->show(); });
}
