#include "module/building/technologyPark/TechnologyParkView.h"

#include "config/BuildingDefine.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/building/CoolDownView.h"
#include "module/building/technologyPark/RerdanaView.h"
#include "module/building/technologyPark/TechnologyInfView.h"
#include "module/comp/DragButton.h"
#include "module/sub/InformationBox.h"

namespace
{

enum Tab
{
    details,
    research
};

} // namespace

TechnologyParkView::TechnologyParkView(bool isTask, int technology) : isGuided(isTask), wanted(technology)
{
    title = L("0104003");
    tabs = {{L("0104001"), "tab_details"}, {L("0104002"), "tab_research"}, {L("0102003"), "tab_cool_down"}};
    firstTab = wanted == 0 ? details : research;
}

void TechnologyParkView::initUI()
{
    TabScreen::initUI();
    openTechnology(wanted);
}

std::shared_ptr<View> TechnologyParkView::makePage(int tab)
{
    switch (tab)
    {
    case details:
        return engine::make<InformationBox>(BuildingDefine::Academy, 0, isGuided, pageTop);
    case research:
        return engine::make<RerdanaView>();
    default:
        return engine::make<CoolDownView>(CoolDownView::academy());
    }
}

/// A row of the list was tapped.
void TechnologyParkView::onTriggered(Event& event)
{
    if (const auto* const row = dynamic_cast<const DragButton*>(event.target))
    {
        playTapSound();
        openTechnology(std::any_cast<int>(row->data));
    }
}

void TechnologyParkView::openTechnology(int id)
{
    const ConstructInfo* const technology = BuildingLogic::ins().getBuildingInfo(id);
    if (technology && !technology->rankInfo.empty())
    {
        openDetail(engine::make<TechnologyInfView>(*technology));
    }
}
