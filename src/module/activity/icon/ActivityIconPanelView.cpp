/*
 * Keeps one icon for each running activity that has one. When the activity state changes, refresh
 * compares the icons with ActivityLogic's running set, removes those that are over, adds new ones
 * and lets them all slide to their places. The icons map remembers what is shown, so that no
 * activity gets a second icon.
 */
#include "module/activity/icon/ActivityIconPanelView.h"

#include "conf/LogicEventType.h"
#include "module/activity/ActivityId.h"
#include "module/activity/ActivityLogic.h"
#include "module/activity/icon/OnlineIcon.h"

namespace
{

constexpr int ONE_LINE_COUNT = 5;
constexpr Point first{10, 130};
constexpr float distance = 72;

/// Null for what has no icon.
std::shared_ptr<View> makeIcon(int activity)
{
    switch (activity)
    {
    case ID_ONLINE:
        return engine::make<OnlineIcon>();
    case ID_SEVEN_DAY:
        return engine::make<SevenDayIcon>();
    case ID_SIGN:
        return engine::make<SignIcon>();
    case ID_DAILY_ACTIVE:
        return engine::make<DailyActiveIcon>();
    case ID_OTHER_ACTIVITY:
        return engine::make<OtherActivityIcon>();
    default:
        return nullptr;
    }
}

} // namespace

void ActivityIconPanelView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::ACTIVITY_STATE, this, &ActivityIconPanelView::refresh);
}

void ActivityIconPanelView::refresh()
{
    const std::set<int>& running = ActivityLogic::ins().running;
    std::erase_if(icons,
                  [&running](const auto& entry)
                  {
                      const bool isOver = !running.contains(entry.first);
                      if (isOver)
                      {
                          // Disposed here because the map's pointer is gone once the entry is
                          // erased.
                          entry.second->dispose();
                      }
                      return isOver;
                  });
    for (const int activity : running)
    {
        // Null both for an activity that already has its icon and for one that has none to make.
        const std::shared_ptr<View> icon = icons.contains(activity) ? nullptr : makeIcon(activity);
        if (icon)
        {
            icon->setPosition(first.x, first.y);
            addChild(icon);
            icons.emplace(activity, icon);
        }
    }
    layOut();
}

/// They slide to their places, five in a row.
void ActivityIconPanelView::layOut()
{
    constexpr double seconds = 0.5;
    for (int place = 0; const auto& [activity, icon] : icons)
    {
        // The map is sorted by activity id, which gives the order of the places. Place 7 is column
        // 2 of row 1: x = 10 + 72 * 2 = 154, y = 130 + 72 = 202.
        const auto column = static_cast<float>(place % ONE_LINE_COUNT);
        const auto row = static_cast<float>(place / ONE_LINE_COUNT);
        ++place;
        // A slide still under way from an earlier refresh would otherwise pull against the new
        // one.
        engine::FrameClock::ins().removeTweens(*icon);
        engine::FrameClock::ins()
            .tween(*icon, seconds, Easing::easeOut)
            .moveTo(first.x + distance * column, first.y + distance * row);
    }
}
