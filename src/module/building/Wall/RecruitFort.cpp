#include "module/building/Wall/RecruitFort.h"

#include "display/RowList.h"
#include "module/building/BuildingLogic.h"
#include "module/building/Wall/DefenceHero.h"
#include "module/building/barracks/BarracksItem.h"
#include "module/sub/TabScreen.h"

void RecruitFort::initUI()
{
    View::initUI();
    constexpr float top = TabScreen::pageTop + DefenceHero::height + 8;
    RowList& list = addConstructList(*this, top, top + 554);
    for (const int fortification : {65, 66, 67, 69, 70})
    {
        list.addRow<BarracksItem>(*BuildingLogic::ins().getBuildingInfo(fortification));
    }
    addChild<DefenceHero>().setY(TabScreen::pageTop); // Its drum opens over the list.
}
