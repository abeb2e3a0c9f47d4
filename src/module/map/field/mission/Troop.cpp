#include "module/map/field/mission/Troop.h"

#include "conf/PlugEventType.h"
#include "module/comp/Scale9Image.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/map/field/mission/TroopList.h"
#include "module/msgBox/MsgBox.h"

#include <array>
#include <utility>

namespace mission
{

namespace
{

/// Workers, transporters, scouts, militiamen, and then those who fight.
constexpr TroopKinds kinds(bool workers, bool transporters, bool scouts, bool militiamen, bool fighters)
{
    TroopKinds result{workers, transporters, scouts, militiamen};
    for (std::size_t kind = 4; kind < result.size(); ++kind)
    {
        result[kind] = fighters;
    }
    return result;
}

/// Who may go, by the kind of the mission.
constexpr std::array armyEnableList{
    kinds(true, true, false, false, false),  // Transport.
    kinds(true, true, false, false, true),   // Invade.
    kinds(false, false, false, true, false), // Expand.
    kinds(false, false, true, false, false), // Scout.
    kinds(true, true, true, false, true),    // Reinforce.
    kinds(true, true, true, true, true),     // Station.
    kinds(true, true, false, false, true),   // Attack.
    kinds(true, true, false, false, false),  // Bookmarks need nobody.
    kinds(true, true, false, false, true),   // Conquer.
};

} // namespace

Troop::Troop(FolderPictures atlas) : pictures(std::move(atlas))
{
}

void Troop::initUI()
{
    BaseView::initUI();
    buildStep(L("0150048"), false);
    const TroopKinds& mayGo = armyEnableList[MissionLogic::ins().currentType];
    const TexturePtr emblem = pictures ? pictures->texture("troop") : nullptr;
    troops = &addChild<TroopList>(mayGo, emblem, bgH - headHeight - footHeight);
    troops->setPosition(bg->x(), bg->y() + headHeight - 4);
    nextBtn = &buildOnward("0150049", "button_next");
}

void Troop::getResult(MissionData& data) const
{
    data.troop = troops->soldiers();
}

void Troop::onTriggered(Event& event)
{
    if (event.target != nextBtn)
    {
        BaseView::onTriggered(event);
        return;
    }
    playTapSound();
    if (troops->total() < 1)
    {
        MsgBox::ins().showMsg(L("0152015"));
        return;
    }
    sendEvent(PlugEventType::MAP_FIELD_MISSION_NEXT);
}

} // namespace mission
