#include "config/MaterialTipsConfig.h"

#include "utils/Table.h"

namespace
{

HashMap<int, MaterialShowTipsVO> readMaterials()
{
    HashMap<int, MaterialShowTipsVO> materials;
    for (const TableRow& row : Table("tables/materials.tsv"))
    {
        MaterialShowTipsVO material;
        material.materialID = row.getInt("materialID");
        material.materialName = row.getText("materialName");
        material.tips.push_back(row.getText("tip"));
        if (const std::string second = row.getText("secondTip"); !second.empty())
        {
            material.tips.push_back(second);
        }
        materials.put(material.materialID, std::move(material));
    }
    return materials;
}

} // namespace

HashMap<int, MaterialShowTipsVO>& MaterialTipsConfig::lanMap()
{
    static HashMap<int, MaterialShowTipsVO> materials = readMaterials();
    return materials;
}
