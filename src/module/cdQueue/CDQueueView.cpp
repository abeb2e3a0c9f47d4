#include "module/cdQueue/CDQueueView.h"

#include "conf/LogicEventType.h"
#include "core/logic/LocalLogic.h"
#include "model/lang/UITextConf.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/DragButton.h"
#include "module/comp/SelectButton.h"
#include "module/comp/SelectGroup.h"
#include "module/map/town/TownLogic.h"
#include "module/props/PropsView.h"
#include "utils/NumUtil.h"
#include "utils/Tool.h"

#include <algorithm>
#include <iterator>
#include <ranges>

namespace
{

constexpr int second = 1000;
constexpr float cdHeight = 48;
constexpr float lowest = 153;
constexpr int mostRows = 3;
constexpr float tabWidth = 96;

} // namespace

std::string timeformate(std::int64_t seconds)
{
    return NumUtil::timeLeft(seconds, uiText("0129004"), uiText("0129005"), uiText("0129006"));
}

CDQueueView::CDQueueView() : timer(second, [this] { walking(); })
{
}

void CDQueueView::initUI()
{
    View::initUI();
    lines = &addChild<Container>();
    buildTabs();
    btnCtrlQueue = &buildButton(
        {.up = "comp_queue_close", .down = "comp_queue_close", .x = 4 * tabWidth, .name = "button_queue"});
    resetCDList();
    timer.start();
}

void CDQueueView::buildTabs()
{
    std::vector<TabSettings::Tab> tabs;
    for (const std::string captionId : {"0101008", "0101009", "0101010", "0101011"})
    {
        tabs.push_back({L(captionId), "queue_" + captionId});
    }
    tabBar =
        &buildTabBar({.up = "comp_queue_up", .down = "comp_queue_down", .tabs = tabs, .gap = 3, .size = 17});
    tabBar->setIndex(building, Announce::no);
    for (std::size_t tab = 0; tab < badges.size(); ++tab)
    {
        badges[tab] = &tabBar->addChild<Container>();
        badges[tab]->setTouchable(false);
        badges[tab]->setPosition(static_cast<float>(tab + 1) * tabWidth - 29, -10);
        Image& disc = buildImage({.picture = "comp_queue_num", .parent = badges[tab]});
        numbers[tab] = &buildText({.area = {0, 0, disc.width(), disc.height()},
                                   .size = 17,
                                   .color = engine::white,
                                   .parent = badges[tab]});
    }
}

void CDQueueView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::BUILDING_GET_TASK, this, &CDQueueView::resetCDList);
    addListener(LogicEventType::BUILDING_UPGRADE_FINIST, this, &CDQueueView::onFinish);
    addListener(LogicEventType::GUIDE_BEGINS, this, &CDQueueView::onGuide);
    tabBar->addEventListener(UiEvent::change, this, &CDQueueView::onChange);
}

void CDQueueView::onChange(int newIndex)
{
    index = newIndex;
    resetCDList();
}

std::vector<CDQueueView::Row> CDQueueView::gather() const
{
    const TownLogic& town = TownLogic::ins();
    std::vector<Row> gathered;
    switch (index)
    {
    case building:
        std::ranges::transform(town.buildingTask, std::back_inserter(gathered), rowOfLevel);
        break;
    case research:
        std::ranges::transform(town.techTask, std::back_inserter(gathered), rowOfLevel);
        break;
    case training:
        for (const std::vector<CityTask>* const tasks : {&town.armyTask, &town.fontTask})
        {
            std::ranges::transform(*tasks | std::views::take(1), std::back_inserter(gathered), rowOfUnits);
        }
        break;
    default:
        std::ranges::transform(town.armyArr, std::back_inserter(gathered), rowOfMarch);
    }
    return gathered;
}

CDQueueView::Row CDQueueView::rowOfLevel(const CityTask& task)
{
    return {task.id,
            BuildingLogic::ins().nameOf(task.buildingid) + " Lv" + std::to_string(task.data),
            LocalLogic::ins().deadlineAt(std::int64_t{task.starttime} + task.needtime),
            task.needtime,
            PropsLogic::Type_AddSpeed,
            {task.kind, task.id}};
}

CDQueueView::Row CDQueueView::rowOfUnits(const CityTask& task)
{
    return {task.id,
            BuildingLogic::ins().nameOf(task.buildingid) + uiText("0129001") + NumUtil::withCommas(task.data),
            LocalLogic::ins().deadlineAt(std::int64_t{task.startTime} + task.totalTime),
            task.totalTime,
            PropsLogic::Type_Recruit_solid,
            {3, task.id}};
}

CDQueueView::Row CDQueueView::rowOfMarch(const March& march)
{
    return {march.waterid,
            uiText("0129003") + Tool::ins().gridId2String(march.targetgrid),
            LocalLogic::ins().deadlineAt(std::int64_t{march.starttime} + march.arrivetime),
            march.arrivetime,
            PropsLogic::Type_JiXingJun,
            {march.waterid}};
}

void CDQueueView::resetCDList()
{
    setNumVisible();
    if (!isOpen)
    {
        return;
    }
    lines->disposeChildren();
    rows = gather();
    const float top = cdHeight * static_cast<float>(mostRows - static_cast<int>(rows.size())) + 9;
    tabBar->setY(top);
    btnCtrlQueue->setY(top);
    float y = top;
    for (Row& row : rows)
    {
        y += cdHeight;
        addLine(row, y);
        draw(row);
    }
}

void CDQueueView::addLine(Row& row, float y)
{
    row.line = &lines->addChild<Container>();
    row.line->setPosition(0, y);
    buildImage({.picture = "comp_queue_bg", .parent = row.line});
    row.progress = &buildImage({.picture = "comp_queue_bg2", .parent = row.line});
    row.label = &buildText({.area = {12, 0, 372, 46},
                            .size = 18,
                            .color = engine::white,
                            .align = TextAlign::left,
                            .isOneLine = true,
                            .parent = row.line});
    buildDragButton({.picture = "comp_queue_speedup",
                     .caption = L(index == building ? "0101058" : "0129002"),
                     .x = 394,
                     .size = 20,
                     .name = "speed_up",
                     .parent = row.line});
}

void CDQueueView::draw(const Row& row)
{
    const std::int64_t left = std::min(row.end.secondsLeft(), row.need); // The game's clock may be behind.
    const float rest = row.need > 0 ? static_cast<float>(left) / static_cast<float>(row.need) : 0;
    row.progress->setScale(1 - rest, 1);
    row.label->setText(row.text + "(" + timeformate(left) + ")");
}

void CDQueueView::walking()
{
    const auto isOver = [](const Row& row) { return row.end.secondsLeft() == 0; };
    for (const Row& row : rows)
    {
        if (isOver(row))
        {
            TownLogic::ins().finishTask(row.taskId);
        }
        else if (isOpen)
        {
            draw(row);
        }
    }
    if (std::erase_if(rows, isOver) > 0)
    {
        resetCDList();
    }
}

void CDQueueView::onFinish(const FinishedTask& task)
{
    for (Row& row : rows)
    {
        if (row.taskId == task.id)
        {
            row.end = engine::Deadline();
        }
    }
}

void CDQueueView::setNumVisible()
{
    const TownLogic& town = TownLogic::ins();
    const std::size_t inTraining =
        town.armyTask.empty() ? town.fontTask.size() : 1 + std::min<std::size_t>(1, town.fontTask.size());
    const std::array counts{town.buildingTask.size(), inTraining, town.techTask.size(), town.armyArr.size()};
    for (std::size_t tab = 0; tab < badges.size(); ++tab)
    {
        badges[tab]->setVisible(isOpen && counts[tab] > 0);
        numbers[tab]->setText(std::to_string(counts[tab]));
    }
}

void CDQueueView::toggle()
{
    isOpen = !isOpen;
    const Picture picture(isOpen ? "comp_queue_close" : "comp_queue_open");
    btnCtrlQueue->setUpState(picture);
    btnCtrlQueue->setDownState(picture);
    tabBar->setVisible(isOpen);
    lines->disposeChildren();
    if (isOpen)
    {
        index = building;
        tabBar->setIndex(building, Announce::no);
        resetCDList();
        return;
    }
    btnCtrlQueue->setY(lowest);
    setNumVisible();
}

void CDQueueView::onGuide()
{
    if (!isOpen)
    {
        toggle();
    }
}

void CDQueueView::onTriggered(Event& event)
{
    event.stop();
    if (event.target == btnCtrlQueue)
    {
        toggle();
        return;
    }
    const auto* const button = dynamic_cast<const DragButton*>(event.target);
    const auto row = std::ranges::find_if(rows, [button](const Row& each)
                                          { return button && each.line && button->isInside(*each.line); });
    if (row != rows.end())
    {
        PropsView::ins().setListByType(row->useType, row->useParams);
        PropsView::ins().show();
    }
}
