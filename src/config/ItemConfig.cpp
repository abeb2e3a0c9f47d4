#include "config/ItemConfig.h"

#include "utils/Table.h"

#include <algorithm>

namespace
{

std::vector<ItemInfo> readItems()
{
    std::vector<ItemInfo> items;
    for (const TableRow& row : Table("tables/items.tsv"))
    {
        ItemInfo& item = items.emplace_back();
        item.itemID = row.getInt("itemID");
        item.note = row.getText("note");
        item.useNote = row.getText("useNote");
        item.fclass = row.getInt("fclass");
        item.name = row.getText("name");
        item.subClass = row.getInt("subClass");
        item.price = row.getInt("price");
        item.vipPrice = row.getInt("vipPrice");
        item.effectType = row.getInt("effectType");
        item.online = row.getInt("online");
        item.canExchange = row.getInt("canExchange");
        item.kind = row.getInt("kind");
        item.expireTime = row.getInt("expireTime");
        item.senditemID = row.getInt("senditemID");
        item.directuse = row.getInt("directuse");
        item.showIndex = row.getInt("showIndex");
        item.discountPrice = row.getInt("discountPrice");
    }
    return items;
}

} // namespace

std::vector<ItemInfo>& ItemConfig::itemConfig()
{
    static std::vector<ItemInfo> items = readItems();
    return items;
}

ItemInfo* ItemConfig::find(int itemID)
{
    std::vector<ItemInfo>& items = itemConfig();
    const auto item = std::lower_bound(items.begin(), items.end(), itemID,
                                       [](const ItemInfo& info, int id) { return info.itemID < id; });
    return item != items.end() && item->itemID == itemID ? &*item : nullptr;
}
