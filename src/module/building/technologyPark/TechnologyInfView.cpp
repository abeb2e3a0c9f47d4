#include "module/building/technologyPark/TechnologyInfView.h"

#include "model/ConstructInfo.h"
#include "module/map/town/TownLogic.h"

TechnologyInfView::TechnologyInfView(const ConstructInfo& technology)
    : NextLevelView(technology, technology.id, textOf(technology))
{
}

std::string TechnologyInfView::textOf(const ConstructInfo& technology)
{
    const CSTRankInfo* const present = technology.findLevel(technology.rank);
    return technology.desc + " " + (present ? present->info : std::string());
}

NextLevelView::Order TechnologyInfView::describe() const
{
    const CSTRankInfo* const next = construct.findLevel(construct.rank + 1);
    return {.needs = TownLogic::ins().requirements(construct.id),
            .isAtTop = !next,
            .topText = "Top Level",
            .seconds = next ? next->cdTime : 0};
}
