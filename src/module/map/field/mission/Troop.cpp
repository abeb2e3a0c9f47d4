/*
 * Lets the player choose the soldiers of a march from the kinds that the mission allows. A table
 * gives whoMayGo() one flag for each kind, and the troop list is built from these flags. The next
 * step opens only once a soldier is chosen, and getResult() hands the list's counts to
 * MissionLogic.
 */
#include "module/map/field/mission/Troop.h"

#include "conf/PlugEventType.h"
#include "module/comp/Scale9Image.h"
#include "module/map/field/mission/MissionLogic.h"
#include "module/map/field/mission/TroopList.h"
#include "module/msgBox/MsgBox.h"

#include <algorithm>
#include <array>
#include <utility>

namespace mission
{

namespace
{

/// Workers, transporters, scouts, militiamen, and then those who fight.
constexpr TroopKinds kinds(bool workers, bool transporters, bool scouts, bool militiamen, bool fighters)
{
    // The four flags take indexes 0 to 3; the loop then gives every kind from 4 on the same flag.
    TroopKinds result{workers, transporters, scouts, militiamen};
    for (std::size_t kind = 4; kind < result.size(); ++kind)
    {
        result[kind] = fighters;
    }
    return result;
}

struct MissionTroops
{
    MissionLogic::Kind mission;
    TroopKinds mayGo;
};

// Searched by mission, so the order of the rows doesn't matter. Founding a city, for example, sets
// the flag at index 3 alone, so only militiamen may go.
constexpr std::array armyEnableList{
    MissionTroops{MissionLogic::MISSION_MAP_FIELD_TRANSPORT, kinds(true, true, false, false, false)},
    MissionTroops{MissionLogic::MISSION_MAP_FIELD_INVADE, kinds(true, true, false, false, true)},
    MissionTroops{MissionLogic::MISSION_MAP_FIELD_EXPAND, kinds(false, false, false, true, false)},
    MissionTroops{MissionLogic::MISSION_MAP_FIELD_SCOUT, kinds(false, false, true, false, false)},
    MissionTroops{MissionLogic::MISSION_MAP_FIELD_REINFORCE, kinds(true, true, true, false, true)},
    MissionTroops{MissionLogic::MISSION_MAP_FIELD_STATION, kinds(true, true, true, true, true)},
    MissionTroops{MissionLogic::MISSION_MAP_FIELD_ATTACK, kinds(true, true, false, false, true)},
    MissionTroops{MissionLogic::MISSION_MAP_FIELD_BOOKMARK, kinds(true, true, false, false, false)},
    MissionTroops{MissionLogic::MISSION_MAP_FIELD_CONQUER, kinds(true, true, false, false, true)},
};

/// The other missions send nobody.
TroopKinds whoMayGo()
{
    const auto row =
        std::ranges::find(armyEnableList, MissionLogic::ins().currentType, &MissionTroops::mission);
    // An empty TroopKinds has every flag false.
    return row == armyEnableList.end() ? TroopKinds{} : row->mayGo;
}

} // namespace

Troop::Troop(FolderPictures atlas) : pictures(std::move(atlas))
{
}

void Troop::initUI()
{
    BaseView::initUI();
    buildStep(L("0150048"), false);
    // The emblem stays null without an atlas.
    const TexturePtr emblem = pictures ? pictures->texture("troop") : nullptr;
    // The flags are taken once, here, so the mission type has to be set before the step is built.
    troops = &addChild<TroopList>(whoMayGo(), emblem, bgH - headHeight - footHeight);
    troops->setPosition(bg->x(), bg->y() + headHeight - 4);
    nextBtn = &buildOnward("0150049", "button_next");
}

void Troop::getResult(MissionData& data) const
{
    // Replaces the whole list of zeros that MissionLogic prepared. The troop list is made in
    // initUI(), so that has to run first.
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
    // Without a single soldier the player gets a message and stays on this step.
    if (troops->total() < 1)
    {
        MsgBox::ins().showMsg(L("0152015"));
        return;
    }
    sendEvent(PlugEventType::MAP_FIELD_MISSION_NEXT);
}

} // namespace mission
