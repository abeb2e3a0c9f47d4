/*
 * Runs the wizard as a stack of steps kept in MissionLogic::stepList, the last entry being the one
 * on top. The mission type picks the first step; from the troops the way leads to the general, for
 * some missions by way of the resources. Events for next, back and cancel drive it. The list holds
 * bare pointers that MissionLogic calls, so a step has to leave it before it is disposed of.
 */
#include "module/map/field/mission/MissionView.h"

#include "conf/PlugEventType.h"
#include "module/map/field/mission/AddBookmark.h"
#include "module/map/field/mission/General.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/map/field/mission/Resource.h"
#include "module/map/field/mission/SendCoin.h"
#include "module/map/field/mission/Troop.h"

#include <utility>

using mission::BaseView;

namespace
{

constexpr double slideSeconds = 0.3;

std::vector<BaseView*>& steps()
{
    return MissionLogic::ins().stepList;
}

} // namespace

MissionView::MissionView(FolderPictures atlas) : pictures(std::move(atlas))
{
    constexpr double seconds = 0.5;
    opening = {.seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.seconds = seconds, .easing = Easing::easeInBack};
}

void MissionView::initUI()
{
    // The list belongs to MissionLogic and outlives this view, so entries of an earlier wizard are
    // dropped first.
    steps().clear();
    if (const std::shared_ptr<BaseView> step = firstStep())
    {
        open(step);
    }
}

void MissionView::addListeners()
{
    PopupView::addListeners();
    addListener(PlugEventType::MAP_FIELD_MISSION_NEXT, this, &MissionView::onNext);
    addListener(PlugEventType::MAP_FIELD_MISSION_BACK, this, &MissionView::onPrevious);
    addListener(PlugEventType::MAP_FIELD_MISSION_CANCEL, this, &MissionView::onCancel);
}

std::shared_ptr<BaseView> MissionView::firstStep() const
{
    switch (MissionLogic::ins().currentType)
    {
    case MissionLogic::MISSION_MAP_FIELD_BOOKMARK:
        return engine::make<mission::AddBookmark>();
    case MissionLogic::MISSION_MAP_FIELD_SEND_COIN:
        return engine::make<mission::SendCoin>();
    case MissionLogic::MISSION_MAP_FIELD_ENTER:
        return nullptr;
    default:
        return engine::make<mission::Troop>(pictures);
    }
}

// A transport goes from Troop to Resource to General, an invasion from Troop straight to General.
// After any other step the result is null, and onNext() then does nothing.
std::shared_ptr<BaseView> MissionView::stepAfter(const BaseView& step) const
{
    const MissionLogic::Kind kind = MissionLogic::ins().currentType;
    const bool carries =
        kind == MissionLogic::MISSION_MAP_FIELD_TRANSPORT || kind == MissionLogic::MISSION_MAP_FIELD_STATION;
    const bool isTroop = dynamic_cast<const mission::Troop*>(&step) != nullptr;
    if (isTroop && carries)
    {
        return engine::make<mission::Resource>();
    }
    if (isTroop || dynamic_cast<const mission::Resource*>(&step))
    {
        return engine::make<mission::General>(pictures);
    }
    return nullptr;
}

void MissionView::open(const std::shared_ptr<BaseView>& step)
{
    addChild(step);
    // Only a bare pointer is kept here; the shared one goes to addChild().
    steps().push_back(step.get());
}

/// While steps slide, neither of them answers.
void MissionView::onNext()
{
    BaseView* const before = steps().empty() ? nullptr : steps().back();
    const std::shared_ptr<BaseView> next = before ? stepAfter(*before) : nullptr;
    if (!next)
    {
        return;
    }
    open(next);
    // The flag serves for the way in as well; the end of the slide clears it.
    next->setLeaving(true);
    next->setX(static_cast<float>(stageW));
    next->setAlpha(0);
    engine::FrameClock::ins()
        .tween(*next, slideSeconds, Easing::easeOut)
        .moveToX(0)
        .fadeTo(1)
        .then(*next, [&step = *next] { step.setLeaving(false); });
}

void MissionView::onPrevious()
{
    // The first step has none below it to go back to.
    if (steps().size() < 2)
    {
        return;
    }
    BaseView& step = *steps().back();
    // Taken off the list at once, so that a request sent during the slide no longer counts this
    // step.
    steps().pop_back();
    step.setLeaving(true);
    // A slide inwards that still runs would pull against this one, and its end would clear the
    // leaving flag.
    engine::FrameClock::ins().removeTweens(step);
    engine::FrameClock::ins()
        .tween(step, slideSeconds, Easing::easeOut)
        .moveToX(static_cast<float>(stageW))
        .fadeTo(0)
        .then(step, [&step] { step.dispose(); });
}

void MissionView::onCancel()
{
    // Emptied before closing, so that no pointer to a step outlasts the view.
    steps().clear();
    close();
}
