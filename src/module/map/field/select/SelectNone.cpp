/*
 * Shows wild land with its picture and a text, and offers one mission, to expand there.
 */
#include "module/map/field/select/SelectNone.h"

void SelectNone::initUI()
{
    SelectView::initUI();
    buildStory({{.text = L("0150027"), .color = parchment::text}});
    buildMission("0150029", MissionLogic::MISSION_MAP_FIELD_EXPAND, lower, 1);
}

std::string SelectNone::title() const
{
    return L("0150028") + place();
}
