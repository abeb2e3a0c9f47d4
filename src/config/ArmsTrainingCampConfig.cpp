#include "config/ArmsTrainingCampConfig.h"

#include "conf/GameDefine.h"
#include "config/Records.h"

namespace
{

ArmsTrainingInfo readTraining(const TableRow& row)
{
    ArmsTrainingInfo training;
    training.id = row.getInt("id");
    training.type = GameDefine::Type_Technology;
    training.subType = row.getInt("subType");
    training.sTechType = row.getInt("sTechType");
    training.name = row.getText("name");
    training.desc = row.getText("desc");
    training.basePls = row.getInts("basePls");
    return training;
}

} // namespace

HashMap<int, ArmsTrainingInfo>& ArmsTrainingCampConfig::config()
{
    static HashMap<int, ArmsTrainingInfo> trainings =
        readRecords("tables/trainings.tsv", readTraining, &ArmsTrainingInfo::id);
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

int ArmsTrainingCampConfig::soulsFor(const ArmsTrainingInfo& training, int level)
{
    const ArmsTrainingInfo* const defence = getEachArms(training.subType, ArmyTechType_Defence);
    return defence ? defence->bonusAt(level) : 0;
}
