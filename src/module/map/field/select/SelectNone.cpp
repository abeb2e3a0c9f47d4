#include "module/map/field/select/SelectNone.h"

void SelectNone::initUI()
{
    SelectView::initUI();
    buildLines(L("0150027"), textTop, 60);
    buildMission("0150029", MissionLogic::MISSION_MAP_FIELD_EXPAND, lower, 1);
}

std::string SelectNone::title() const
{
    return L("0150028") + place();
}
