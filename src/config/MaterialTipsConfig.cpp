#include "config/MaterialTipsConfig.h"

#include "config/Records.h"

namespace
{

MaterialShowTipsVO readMaterial(const TableRow& row)
{
    MaterialShowTipsVO material;
    material.materialID = row.getInt("materialID");
    material.materialName = row.getText("materialName");
    material.tips.push_back(row.getText("tip"));
    if (const std::string second = row.getText("secondTip"); !second.empty())
    {
        material.tips.push_back(second);
    }
    return material;
}

} // namespace

HashMap<int, MaterialShowTipsVO>& MaterialTipsConfig::lanMap()
{
    static HashMap<int, MaterialShowTipsVO> materials =
        readRecords("tables/materials.tsv", readMaterial, &MaterialShowTipsVO::materialID);
    return materials;
}
