#include "config/TreaConfig.h"

#include "utils/Table.h"

namespace
{

HashMap<int, EquipmentVO> readEquipment()
{
    HashMap<int, EquipmentVO> shop;
    for (const TableRow& row : Table("tables/workshop-equipment.tsv"))
    {
        EquipmentVO piece;
        piece.configid = row.getInt("configid");
        piece.name = row.getText("name");
        piece.photoid = row.getInt("photoid");
        piece.type = row.getInt("type");
        piece.grade = row.getInt("grade");
        piece.price = row.getInt("price");
        piece.needrank = row.getInt("needrank");
        piece.needgrade = row.getInt("needgrade");
        for (const auto& [id, value] : row.getPairs("propertys"))
        {
            EquipProVO& property = piece.propertys.emplace_back();
            property.proID = id;
            property.value = value;
        }
        shop.put(piece.configid, std::move(piece));
    }
    return shop;
}

} // namespace

HashMap<int, EquipmentVO>& TreaConfig::ShopTreaMap()
{
    static HashMap<int, EquipmentVO> shop = readEquipment();
    return shop;
}
