#include "module/building/trainCamp/SoldierItem.h"

#include "conf/PlugEventType.h"
#include "module/building/trainCamp/SubTrainCamp.h"
#include "module/comp/SoleTouch.h"

namespace
{

LevelUpItemView::Row rowOf(const ArmsTrainingInfo& training)
{
    return {.construct = training.subType, .title = training.name, .text = SubTrainCamp::textOf(training)};
}

} // namespace

SoldierItem::SoldierItem(const ArmsTrainingInfo& shown)
    : LevelUpItemView([&shown] { return rowOf(shown); }), id(shown.id)
{
}

void SoldierItem::addListeners()
{
    LevelUpItemView::addListeners();
    addEventListener(UiEvent::touch, this, &SoldierItem::onTouch);
}

void SoldierItem::onTouch(const TouchEvent& event)
{
    if (soleTouch(event, TouchPhase::began))
    {
        hasMoved = false;
    }
    else if (soleTouch(event, TouchPhase::moved))
    {
        hasMoved = true;
    }
}

void SoldierItem::onTriggered(Event& event)
{
    event.stop();
    if (!hasMoved)
    {
        playTapSound();
        sendEvent(PlugEventType::OPEN_SUB_TRAIN_CAMP_SECOND, id);
    }
}
