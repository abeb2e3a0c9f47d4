#include "config/TreaConfig.h"

#include "config/Records.h"

namespace
{

EquipmentVO readPiece(const TableRow& row)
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
    return piece;
}

} // namespace

HashMap<int, EquipmentVO>& TreaConfig::ShopTreaMap()
{
    static HashMap<int, EquipmentVO> shop =
        readRecords("tables/workshop-equipment.tsv", readPiece, &EquipmentVO::configid);
    return shop;
}
