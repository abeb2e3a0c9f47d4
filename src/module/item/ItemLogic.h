#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <functional>
#include <vector>

struct ItemInfo;
struct Message;
struct ShardInfo;

/// An order for items, as the buy box sends it with "buy_item_more".
struct ItemOrder
{
    int id;
    int count;
};

/// Keeps how many of each item the player owns, and the lists that storage, shop and workshop show.
/// The counts live in the item catalogue's own records.
class ItemLogic : public Logic, public Singleton<ItemLogic>
{
public:
    static constexpr std::string_view ITEM_BACK = "item_back";         ///< The gems have been counted anew.
    static constexpr std::string_view BUY_ITEM_MORE = "buy_item_more"; ///< Carries an ItemOrder.

    using ItemList = std::vector<ItemInfo*>;
    using ShardList = std::vector<ShardInfo*>;

    void listen() override;
    void forget() override;

    /// Null when there is no such item.
    ItemInfo* getItemInfo(int itemID) const;
    ItemInfo* getUserItemById(int id) const { return getItemInfo(id); }
    int getUserItemCount(int itemID) const;
    void setItemCount(int itemID, int count);
    void itemCountMinusOne(int itemID);

    void reqItemInfo();

    /// Without a look at the balance.
    void buyOneItemById(int id, int count = 1);
    void useItemById(int id);

    /// What a request to use an item calls it.
    int getUseIDOfItem(int itemID) const { return itemID; }

    /// The items of a class; 0: all.
    ItemList getItemByType(int type) const;
    ItemList getItemByTypeSubType(int type, int subType) const;

    /// Those on sale that have the effect; with 0 those that aren't on sale.
    ItemList getItemByEffectType(int type, int isOnline = 1) const;

    /// The number of an item's counterpart; 0 when there is no such item.
    int getRelatedItemID(int itemID) const;

    ItemList itemArr;            ///< What the player owns.
    ShardList heroShardArr;      ///< Shards of heroes that the player owns …
    ShardList equipmentShardArr; ///< … and of equipment.
    ItemList jewelArr;           ///< The gems among the player's items.
    ItemList hotShopArr;
    ItemList spreedArr;  ///< On sale: speed-ups,
    ItemList produceArr; ///< for the production,
    ItemList cherArr;    ///< chests,
    ItemList otherArr;   ///< and the rest.

private:
    void onItems(const Message& reply);
    void onBought(const Message& reply);
    void onUsed(const Message& reply);
    void onAllianceItemUsed(const Message& reply);
    void onAlliancePlacesAdded(const Message& reply);
    void onChestOpened(const Message& reply);
    void onOrder(const ItemOrder& order);

    void addOwned(int itemID, int count);
    void fillShop();
    void announceChange(const std::string& tip);
};
