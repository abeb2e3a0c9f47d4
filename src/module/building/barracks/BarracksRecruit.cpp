#include "module/building/barracks/BarracksRecruit.h"

#include "display/RowList.h"
#include "module/building/BuildingLogic.h"
#include "module/building/barracks/BarracksItem.h"
#include "module/sub/TabScreen.h"

void BarracksRecruit::initUI()
{
    View::initUI();
    constexpr int worker = 97;
    constexpr int catapult = 107; // Theseus and the militia come by themselves.
    RowList& list = addConstructList(*this, TabScreen::pageTop + 8);
    for (int troop = worker; troop <= catapult; ++troop)
    {
        list.addRow<BarracksItem>(*BuildingLogic::ins().getBuildingInfo(troop));
    }
}
