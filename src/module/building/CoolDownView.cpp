#include "module/building/CoolDownView.h"

#include "conf/LogicEventType.h"
#include "display/RowList.h"
#include "model/lang/UITextConf.h"
#include "module/building/CoolDownItem.h"
#include "module/comp/Panels.h"
#include "module/map/town/TownLogic.h"
#include "module/sub/TabScreen.h"

CoolDownView::Kind CoolDownView::barracks()
{
    return {.tasks = &TownLogic::armyTask,
            .amount = "Train:",
            .seconds = "s",
            .waiting = "Troops Waiting to be Trained",
            .cancel = "Cancel",
            .speedUp = "SpeedUp",
            .items = PropsLogic::Type_Recruit_solid};
}

CoolDownView::Kind CoolDownView::wall()
{
    return {.tasks = &TownLogic::fontTask,
            .amount = uiText("0128004"),
            .seconds = uiText("0126002"),
            .waiting = uiText("0128005"),
            .cancel = uiText("0128006"),
            .speedUp = uiText("0128007"),
            .items = PropsLogic::Type_Recruit_solid};
}

CoolDownView::Kind CoolDownView::academy()
{
    return {.tasks = &TownLogic::techTask,
            .amount = uiText("0126001"),
            .seconds = uiText("0126002"),
            .waiting = uiText("0128005"),
            .cancel = uiText("0126003"),
            .speedUp = uiText("0126004"),
            .items = PropsLogic::Type_AddSpeed};
}

void CoolDownView::initUI()
{
    View::initUI();
    constexpr float top = TabScreen::pageTop;
    constexpr float edge = 8;
    addPagePanel(*this, top);
    list = &addChild<RowList>(Point{CoolDownItem::width, 940 - top - 2 * edge}, CoolDownItem::height);
    list->setPosition(24, top + edge);
    refresh();
}

void CoolDownView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::BUILDING_GET_TASK, this, &CoolDownView::refresh);
}

void CoolDownView::refresh()
{
    list->clearRows();
    const std::vector<CityTask>& tasks = TownLogic::ins().*kind.tasks;
    bool isRunning = true; // Only the first; the others wait for it.
    for (const CityTask& task : tasks)
    {
        list->addRow<CoolDownItem>(task, kind, isRunning);
        isRunning = false;
    }
    constexpr std::size_t placesInView = 4;
    for (std::size_t place = tasks.size(); place < placesInView; ++place)
    {
        addFreePlace();
    }
}

void CoolDownView::addFreePlace()
{
    auto& place = list->addRow<Container>();
    buildImage({.picture = "sub_technology_frame", .x = 22, .y = 16, .parent = &place}).setAlpha(0.4F);
    buildImage({.picture = "comp_hr_item",
                .y = CoolDownItem::height - 4,
                .width = CoolDownItem::width,
                .parent = &place});
}
