#include "config/BuildingDefine.h"

#include "model/lang/UITextConf.h"

std::array<std::string, BuildingDefine::MaxID_JianZhu + 1> BuildingDefine::BuildNameEn{"",
                                                                                       "Sawmil",
                                                                                       "Farm",
                                                                                       "Quarry",
                                                                                       "Iron Mine",
                                                                                       "Secret Warehouse",
                                                                                       "Warehouse",
                                                                                       "Town Hall",
                                                                                       "Barracks",
                                                                                       "Wall",
                                                                                       "Academy",
                                                                                       "Market Place",
                                                                                       "WorkShop",
                                                                                       "Embassy",
                                                                                       "Beacon Tower",
                                                                                       "Cottage",
                                                                                       "ShiLiaoFang",
                                                                                       "MuLiaoFang",
                                                                                       "Rally Spot",
                                                                                       "Expansion Beruau",
                                                                                       "Inn",
                                                                                       "Training Battalion"};

void BuildingDefine::setBuildNameEn()
{
    constexpr int textBeforeFirst = 101031;
    for (int id = MinID_JianZhu; id <= MaxID_JianZhu; ++id)
    {
        BuildNameEn[id] = UITextConf::ins().getLangByKey("0" + std::to_string(textBeforeFirst + id));
    }
}
