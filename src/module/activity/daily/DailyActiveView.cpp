/*
 * Shows the day's points on a bar with phase marks, the reward of one chosen phase, and the
 * activities that earn points. Fresh info from the server arrives as a logic event and runs
 * refresh, which redraws everything from ActivityLogic's dailyActive; a received reward starts the
 * celebration. Touches on the marks and taps on the rows bubble up from the children. Both refresh
 * and select dereference dailyActive, so it must be set before the popup fills itself.
 */
#include "module/activity/daily/DailyActiveView.h"

#include "Assets.h"
#include "conf/CommonEventType.h"
#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "display/RowList.h"
#include "model/ActiveDegreeItemVO.h"
#include "module/activity/ActivityLogic.h"
#include "module/activity/award/AwardLogic.h"
#include "module/activity/daily/DailyItem.h"
#include "module/activity/daily/PhaseIcon.h"
#include "module/activity/daily/RewardLine.h"
#include "module/comp/ProgressBar.h"
#include "module/comp/Scale9Image.h"
#include "net/protocol/Message.h"
#include "utils/Tool.h"

#include <algorithm>
#include <utility>

namespace
{

// Below the top of the frame.
constexpr float barTop = 56;
constexpr float marksFoot = 174;
constexpr float ruleTop = 196;
constexpr float bandTop = 276;
constexpr float bandHeight = 38;

// So many points fill the bar: 45 points give a ratio of 0.45. As a double it keeps the division
// from being cut to a whole number.
constexpr double fullBar = 100;

} // namespace

DailyActiveView::DailyActiveView()
{
    bgH = 880;
    slideFromBelow();
}

void DailyActiveView::initUI()
{
    RibbonPopup::initUI();
    buildRibbon(L("0121001"));
    buildPhases();
    const float left = bg->x() + (bg->width() - RewardLine::width) / 2;
    buildImage("popup_hr", left, bg->y() + ruleTop, RewardLine::width);
    rewards = &addChild<RewardLine>();
    rewards->setPosition(left, bg->y() + ruleTop + 5);
    buildPoints();
    constexpr float foot = 15;
    constexpr float listTop = bandTop + bandHeight;
    // With bgH at 880 the list starts at 276 + 38 = 314 and is 880 - 314 - 15 = 551 high, room for
    // five whole rows of 96 and part of a sixth.
    list = &addChild<RowList>(Point{DailyItem::width, bgH - listTop - foot}, DailyItem::height);
    list->setPosition(bg->x() + (bg->width() - DailyItem::width) / 2, bg->y() + listTop);
    list->setBarEnabled(true);
}

void DailyActiveView::buildPhases()
{
    bar = &addChild<ProgressBar>(engine::make<Image>(Assets::getTexture("progressBar_red_bg")),
                                 engine::make<Image>(Assets::getTexture("progressBar_red_front")));
    bar->setPosition(bg->x() + 26, bg->y() + barTop);
    const float barWidth = bar->width();
    for (int phase = 0; phase < DailyActiveInfo::phaseCount; ++phase)
    {
        const auto place = static_cast<float>(phase);
        auto& mark = addChild<PhaseIcon>(DailyActiveInfo::threshold(phase), 0.7F + 0.0375F * place);
        // Marks stand at even steps by index, whatever their thresholds, and the last is at the
        // bar's right end. The scale grows by 0.0375 a step, so index 2 gets 0.775.
        mark.setPosition(bar->x() + barWidth * (place + 1) / DailyActiveInfo::phaseCount,
                         bg->y() + marksFoot);
        phases.push_back(&mark);
    }
}

void DailyActiveView::buildPoints()
{
    const Image& band =
        buildImage("comp_table_head_bg", bg->x() + 10, bg->y() + bandTop, bg->width() - 20, bandHeight);
    points = &buildText({.area = {band.x(), band.y(), band.width(), bandHeight}, .color = wood::title});
}

void DailyActiveView::addListeners()
{
    RibbonPopup::addListeners();
    addListener(LogicEventType::ACTIVITY_DAILY_ACTIVE_INFO, this, &DailyActiveView::refresh);
    addListener(LogicEventType::ACTIVITY_DAILY_ACTIVE_RECEIVE, this, &DailyActiveView::onReceived);
    addEventListener(UiEvent::change, this, &DailyActiveView::onPhaseTouched);
    addEventListener(CommonEventType::CANCEL, this, &DailyActiveView::onRowLeadsAway);
}

/// What is known may be old: deeds count all the time.
void DailyActiveView::initData()
{
    refresh();
}

void DailyActiveView::askServer()
{
    ActivityLogic::ins().reqDailyActiveInfo();
}

void DailyActiveView::refresh()
{
    const DailyActiveInfo& info = *ActivityLogic::ins().dailyActive;
    bar->setRatio(info.points / fullBar);
    for (int phase = 0; phase < DailyActiveInfo::phaseCount; ++phase)
    {
        phases.at(phase)->setFinish(info.points >= DailyActiveInfo::threshold(phase));
    }
    points->setText(L("0121006") + std::to_string(info.points));
    fillList();
    // The -1 that received starts with makes the first refresh pick a phase too. When times goes
    // from 1 to 2, phase 2 is chosen, the next in line; once all are taken, the minimum holds the
    // choice at the last phase. If only the points changed, the player's own choice stays.
    if (std::exchange(received, info.times) != info.times)
    {
        chosen = std::min(info.times, DailyActiveInfo::phaseCount - 1);
        list->setContentPosition({});
    }
    // Runs even when the choice is the same, because new points can make its reward ready.
    select(chosen);
}

void DailyActiveView::fillList()
{
    list->clearRows();
    for (const Record& activity : ActivityLogic::ins().dailyActive->activities)
    {
        // Ids that the table doesn't know are skipped. The count is written into the table's own
        // entry, which the row refers to and doesn't copy, so it must be there before the row is
        // built.
        if (ActiveDegreeItemVO* const item = ActivityLogic::getActDegreeItemById(activity.getInt("id")))
        {
            item->count = activity.getInt("count");
            list->addRow<DailyItem>(*item);
        }
    }
}

void DailyActiveView::select(int phase)
{
    chosen = phase;
    for (int index = 0; index < DailyActiveInfo::phaseCount; ++index)
    {
        phases.at(index)->setLight(index == phase);
    }
    rewards->describe(*ActivityLogic::ins().dailyActive, phase);
}

void DailyActiveView::onPhaseTouched(Event& event)
{
    // A change sent by some other child is not found among the marks and is ignored.
    const auto phase = std::ranges::find(phases, event.target);
    if (phase != phases.end())
    {
        select(static_cast<int>(phase - phases.begin()));
    }
}

void DailyActiveView::onReceived(const Message& reply)
{
    const int item = reply.getInt("iItemID");
    AwardLogic::ins().celebrate(
        {.items = {{.picName = Tool::ins().getPicName(GameDefine::AwardType_Item, item),
                    .count = reply.getInt("iCounts")}},
         .title = L("0121007"),
         .btnStr = L("0114101")});
}
