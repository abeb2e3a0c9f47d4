#include "module/guide/GuideChapters.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "config/BuildingDefine.h"
#include "core/layer/LayerManager.h"
#include "core/notice/Notifier.h"
#include "model/ConstructInfo.h"
#include "model/TaskItemVO.h"
#include "module/building/BuildingLogic.h"
#include "module/building/Lots.h"
#include "module/map/common/MapView.h"
#include "module/map/town/TownLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/quests/QuickTaskView.h"
#include "module/sub/InfomationBoxLogic.h"

#include <algorithm>

namespace
{

using Condition = std::function<bool()>;
using Action = std::function<void()>;

/// What the guide builds, and where it likes it best.
struct Site
{
    int building;
    int lot;
};
constexpr Site cottage{BuildingDefine::Cottage, 1};
constexpr Site farm{BuildingDefine::Farm, 51};
constexpr Site townHall{BuildingDefine::TownHall, Lots::townHall};

// By their numbers in the book.
constexpr int cottageQuest = 1;
constexpr int townHallQuest = 2;

// ---- How things stand

bool stands(const Site& site)
{
    return BuildingLogic::ins().standsAnywhere(site.building);
}

bool isOrdered(const Site& site)
{
    return stands(site) || TownLogic::ins().isUnderConstruction(site.building);
}

bool isFree(int lot)
{
    const BuildingLogic& buildings = BuildingLogic::ins();
    const int building = Lots::isInTown(lot) ? buildings.townPosArr[lot]
                                             : buildings.cityPosArr[lot - Lots::outside.front().number];
    return building == 0 && std::ranges::count(TownLogic::ins().buildingTask, lot, &CityTask::lot) == 0;
}

/// Its own, or another one when the player has built something else there.
int lotFor(const Site& site)
{
    if (site.lot == Lots::townHall || isFree(site.lot))
    {
        return site.lot;
    }
    const std::span<const Lots::Lot> lots =
        Lots::isInTown(site.lot) ? std::span<const Lots::Lot>(Lots::inTown) : Lots::outside;
    const auto free = std::ranges::find_if(lots, isFree, &Lots::Lot::number);
    return free == lots.end() ? site.lot : free->number;
}

bool isMarked(int chapter)
{
    return !PlayerInfoLogic::ins().isGuideStepOpen(chapter);
}

QuestRef findQuest(int id)
{
    const auto& quests = QuestsLogic::ins()._routineTask;
    const auto quest = std::ranges::find(quests, id, &TaskItemVO::id);
    return {GameDefine::Task_Type_Tech, id, static_cast<int>(quest - quests.begin())};
}

bool isRewardReady(int quest)
{
    const TaskItemVO* const found = QuestsLogic::ins().questAt(findQuest(quest));
    return found && QuestsLogic::ins().stateOf(*found) == GameDefine::Task_Finish;
}

bool isRewardCollected(int quest)
{
    const QuestsLogic& quests = QuestsLogic::ins();
    const TaskItemVO* const found = quests.questAt(findQuest(quest));
    return found ? quests.stateOf(*found) == GameDefine::Task_AllComplete
                 : !quests._routineTask.empty(); // It has left the list.
}

Condition standing(Site site)
{
    return [site] { return stands(site); };
}

Condition ordered(Site site)
{
    return [site] { return isOrdered(site); };
}

Condition rewardReady(int quest)
{
    return [quest] { return isRewardReady(quest); };
}

Condition rewardCollected(int quest)
{
    return [quest] { return isRewardCollected(quest); };
}

bool isNothingBeingBuilt()
{
    return TownLogic::ins().buildingTask.empty();
}

bool isScreenOpen()
{
    return LayerManager::ins().hasSubScreen();
}

// ---- What the controls do that are lit

Action send(std::string_view event)
{
    return [event] { Notifier::ins().sendEvent(event); };
}

/// The light falls on the second row.
std::vector<int> offersWithSecond(int building)
{
    std::vector<int> offers{BuildingDefine::Sawmill, BuildingDefine::Farm, BuildingDefine::Quarry,
                            BuildingDefine::IronMine};
    if (building >= BuildingDefine::MinID_Inner)
    {
        offers = TownLogic::ins().townArrDs;
    }
    const auto offer = std::ranges::find(offers, building);
    if (offer != offers.end() && offers.size() > 1)
    {
        std::iter_swap(offer, offers.begin() + 1);
    }
    return offers;
}

Action openList(Site site)
{
    return [site]
    {
        Notifier::ins().sendEvent(PlugEventType::OPEN_SUB_BUILDING_INFO,
                                  LotChoice{offersWithSecond(site.building), 0, lotFor(site)});
    };
}

Action openBox(Site site)
{
    return [site]
    {
        Notifier::ins().sendEvent(PlugEventType::OPEN_SUB_INFOMATION_BOX_1,
                                  LotChoice{{}, site.building, lotFor(site)});
    };
}

Action order(Site site)
{
    return [site]
    {
        if (!isOrdered(site))
        {
            InfomationBoxLogic::ins().reqUpgradeBuilding(site.building, 1, GameDefine::Type_Building,
                                                         lotFor(site));
        }
        Notifier::ins().sendEvent(PlugEventType::OPEN_HOME);
    };
}

void openFirstQuest()
{
    Notifier::ins().sendEvent(PlugEventType::OPEN_SUB_QUESTS_SECOND, findQuest(cottageQuest));
}

void collectFirstReward()
{
    QuestsLogic::ins().reqCommitTask(findQuest(cottageQuest));
}

void openQuickTask()
{
    engine::make<QuickTaskView>(true)->show();
}

// ---- Signs

GuideSign say(std::string_view tip)
{
    return {.tipStr = tip, .isShowArrow = true};
}

/// While something takes its time.
GuideSign remark(std::string_view tip)
{
    return {.tipStr = tip};
}

GuideSign queueTab(std::string_view name, std::string_view tip)
{
    return {.control = name, .tipStr = tip, .tipY = 370};
}

const GuideSign secondRow{.light = Rect{30, 280, 515, 140},
                          .hand = Point{320, 545},
                          .handType = GuideSign::up};
const GuideSign buildButton{.light = Rect{198, 800, 180, 66},
                            .hand = Point{255, 675},
                            .handType = GuideSign::down};

constexpr double tabSeconds = 2.5;

// ---- The chapters

GuideChapter welcome()
{
    return {
        .isDone = [] { return isMarked(1) || isOrdered(cottage); },
        .rows = {
            {.sign = say("0120001")},
            {.sign = say("0120002")},
            {.sign = say("0120003")},
            {.sign = say("0120004")},
            {.sign = {.light = Rect{140, 400, 110, 60}, .hand = Point{375, 392}, .handType = GuideSign::left},
             .callFunction = openList(cottage)},
            {.sign = secondRow, .callFunction = openBox(cottage)},
            {.sign = buildButton, .callFunction = order(cottage)},
            {.isReady = ordered(cottage), .goesOn = true},
        }};
}

GuideChapter firstReward()
{
    return {
        .isDone = [] { return isMarked(2) || isRewardCollected(cottageQuest); },
        .rows = {
            {.isReady = rewardReady(cottageQuest), .sign = say("0120005")},
            {.sign = say("0120006")},
            {.sign = {.light = Rect{500, 890, 50, 32}, .hand = Point{490, 762}, .handType = GuideSign::down},
             .callFunction = send(PlugEventType::OPEN_SUB_QUESTS)},
            {.isReady = isScreenOpen,
             .sign = {.light = Rect{45, 186, 310, 25},
                      .hand = Point{230, 340},
                      .handType = GuideSign::up,
                      .tipStr = "0120007"},
             .callFunction = openFirstQuest},
            {.sign = {.light = Rect{280, 541, 185, 65},
                      .control = "button_quest_action",
                      .hand = Point{343, 410},
                      .handType = GuideSign::down},
             .callFunction = collectFirstReward},
            {.event = PlugEventType::CLOSE_PRIZEVIEW,
             .sign = {.light = Rect{25, 23, 40, 40},
                      .hand = Point{188, 0},
                      .handType = GuideSign::left,
                      .tipStr = "0120031"}},
        }};
}

GuideChapter outsideTheWalls()
{
    return {.isDone = [] { return isMarked(3) || isOrdered(farm); },
            .rows = {
                {.after = 2,
                 .sign = {.light = Rect{20, 890, 55, 50},
                          .hand = Point{200, 870},
                          .handType = GuideSign::left,
                          .tipStr = "0120030"},
                 .callFunction = send(PlugEventType::OPEN_MAP_CITY)},
                {.sign = {.light = Rect{70, 365, 110, 60},
                          .hand = Point{305, 357},
                          .handType = GuideSign::left,
                          .tipStr = "0120009"},
                 .callFunction = openList(farm)},
                {.sign = secondRow, .callFunction = openBox(farm)},
                {.sign = buildButton, .callFunction = order(farm)},
                {.isReady = ordered(farm), .sign = remark("0120028"), .goesOn = true},
                {.after = 1,
                 .isReady = standing(farm),
                 .sign = {.light = Rect{250, 175, 290, 185},
                          .hand = Point{440, 485},
                          .handType = GuideSign::up,
                          .tipStr = "0120010"}},
            }};
}

/// While the Town Hall is being built, the player gets to know the queues.
GuideChapter heartOfTheTown()
{
    return {.isDone = ordered(townHall), // Whatever the server has noted: the last chapters need it.
            .rows = {
                {.isDone = isNothingBeingBuilt, .sign = remark("0120028"), .goesOn = true},
                {.isReady = isNothingBeingBuilt, // After a lost connection the Farm may not be finished.
                 .sign = {.light = Rect{350, 310, 290, 250},
                          .hand = Point{226, 460},
                          .handType = GuideSign::right,
                          .tipStr = "0120011"},
                 .callFunction = openBox(townHall)},
                {.sign = buildButton, .callFunction = order(townHall)},
                {.isReady = ordered(townHall), .sign = queueTab("queue_0101008", "0120034"), .goesOn = true},
                {.after = tabSeconds, .sign = queueTab("queue_0101009", "0120035"), .goesOn = true},
                {.after = tabSeconds, .sign = queueTab("queue_0101010", "0120036"), .goesOn = true},
                {.after = tabSeconds, .goesOn = true},
            }};
}

GuideChapter queues()
{
    return {.isDone = [] { return isMarked(5); },
            .rows = {
                {.sign = queueTab("queue_0101011", "0120037"), .goesOn = true},
                {.after = tabSeconds, .sign = say("0120012")},
            }};
}

GuideChapter nextQuest()
{
    return {.isDone = [] { return isMarked(6); },
            .rows = {
                {.isDone = isNothingBeingBuilt, .sign = remark("0120028"), .goesOn = true},
                {.isDone = rewardCollected(townHallQuest),
                 .after = 3,
                 .isReady = rewardReady(townHallQuest),
                 .sign = {.light = Rect{515, 205, 40, 40},
                          .hand = Point{392, 255},
                          .handType = GuideSign::right,
                          .tipStr = "0120029"},
                 .callFunction = openQuickTask},
                {.isDone = rewardCollected(townHallQuest),
                 .event = PlugEventType::CLOSE_PRIZEVIEW,
                 .sign = say("0120018")},
            }};
}

} // namespace

const std::vector<GuideChapter>& guideChapters()
{
    static const std::vector<GuideChapter> all{welcome(),        firstReward(), outsideTheWalls(),
                                               heartOfTheTown(), queues(),      nextQuest()};
    return all;
}
