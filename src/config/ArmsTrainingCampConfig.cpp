#include "config/ArmsTrainingCampConfig.h"

#include "conf/GameDefine.h"
#include "utils/Table.h"

namespace
{

HashMap<int, ArmsTrainingInfo> readTrainings()
{
    HashMap<int, ArmsTrainingInfo> trainings;
    for (const TableRow& row : Table("tables/trainings.tsv"))
    {
        ArmsTrainingInfo training;
        training.id = row.getInt("id");
        training.type = GameDefine::Type_Technology;
        training.subType = row.getInt("subType");
        training.sTechType = row.getInt("sTechType");
        training.name = row.getText("name");
        training.desc = row.getText("desc");
        training.basePls = row.getInts("basePls");
        trainings.put(training.id, std::move(training));
    }
    return trainings;
}

} // namespace

HashMap<int, ArmsTrainingInfo>& ArmsTrainingCampConfig::config()
{
    static HashMap<int, ArmsTrainingInfo> trainings = readTrainings();
    return trainings;
}

ArmsTrainingInfo* ArmsTrainingCampConfig::getEachArms(int subType, int sTechType)
{
    for (ArmsTrainingInfo* training : config().values())
    {
        if (training->subType == subType && training->sTechType == sTechType)
        {
            return training;
        }
    }
    return nullptr;
}
