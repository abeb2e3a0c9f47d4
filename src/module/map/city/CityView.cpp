#include "module/map/city/CityView.h"

#include "conf/PlugEventType.h"
#include "conf/SoundConfig.h"
#include "config/BuildingDefine.h"
#include "module/building/BuildingLogic.h"
#include "module/building/Lots.h"
#include "module/map/city/CityPlug.h"
#include "module/map/common/AmbientClip.h"
#include "module/map/common/Walkers.h"
#include "module/map/town/TownLogic.h"

namespace
{

/// No lots of the server's.
enum Place
{
    furnacePlace = 100,
    tribePlace
};

std::string_view soundOf(int building)
{
    switch (building)
    {
    case BuildingDefine::Sawmill:
        return SoundConfig::OPEN_SAWMILL;
    case BuildingDefine::Farm:
        return SoundConfig::OPEN_FARM;
    case BuildingDefine::Quarry:
        return SoundConfig::OPEN_QUARRY;
    case BuildingDefine::IronMine:
        return SoundConfig::OPEN_IRON;
    default:
        return "";
    }
}

} // namespace

CityView::CityView()
    : MapView({.highlightSeconds = 0.3,
               .routeSeconds = 0.1,
               .highlightColor = engine::white,
               .highlightAlpha = 0.25F,
               .badgeY = 80,
               .newSiteY = -40,
               .guideEvent = PlugEventType::CITYBUILD},
              CityPlug::ins().townX)
{
}

void CityView::buildGround()
{
    buildImage({.picture = "CityBG_2", .x = 1022, .parent = ground});
    buildImage({.picture = "CityBG_1", .parent = ground});
    buildImage({.picture = "CityBG_3", .y = 1024, .parent = ground});
    buildImage({.picture = "CityBG_4", .x = 1024, .y = 1024, .parent = ground});
}

std::shared_ptr<View> CityView::makeWalkers()
{
    return engine::make<CitySheepView>();
}

void CityView::buildEntries()
{
    buildings->addChild(clip(AmbientClips::citySurf()));
    buildImage({.picture = "rockInSurf", .x = 260, .y = 976, .parent = buildings});

    MapEntry& hall = addEntry(Lots::townHall, BuildingDefine::TownHall, {647, 175}, "b70001", "b70001");
    hall.setName("back_to_town");
    hall.setGuided(false);
    hall.addChild(clip(AmbientClips::cityTown()));

    MapEntry& furnace = addEntry(furnacePlace, 0, {900, 306}, "Furnace", "");
    furnace.setName("furnace");
    furnace.addChild(clip(AmbientClips::furnaceFire()));
    MapEntry& tribe = addEntry(tribePlace, 0, {1169, 323}, "trube", "");
    tribe.setName("tribe");
    tribe.addChild(clip(AmbientClips::tribeFlag()));

    for (std::size_t index = 0; index < Lots::outside.size(); ++index)
    {
        addLot(Lots::outside[index], BuildingLogic::ins().cityPosArr[index]);
    }
}

void CityView::route(MapEntry& entry)
{
    switch (entry.posID)
    {
    case Lots::townHall:
        playSound(SoundConfig::BACK_TO_TOWN);
        sendEvent(PlugEventType::OPEN_MAP_TOWN);
        break;
    case furnacePlace:
        openChallenge(PlugEventType::OPEN_FURNACE, TownLogic::battalionSwitch);
        break;
    case tribePlace:
        openChallenge(PlugEventType::OPEN_TRUBE, TownLogic::tribeSwitch);
        break;
    default:
        openLot(entry.buildingID, entry.posID, false);
    }
}

void CityView::openLot(int building, int lot, bool isTask)
{
    playSound(soundOf(building));
    if (building == 0)
    {
        const std::vector<int> fields{BuildingDefine::Sawmill, BuildingDefine::Farm, BuildingDefine::Quarry,
                                      BuildingDefine::IronMine};
        sendEvent(PlugEventType::OPEN_SUB_BUILDING_INFO, LotChoice{fields, 0, lot, isTask});
    }
    else
    {
        sendEvent(PlugEventType::OPEN_SUB_INFOMATION_BOX_3, LotChoice{{}, building, lot, isTask});
    }
    playTapSound();
}

void CityView::routeGuided(MapEntry& entry, int target)
{
    openLot(target, entry.posID, target != 0);
}

bool CityView::announces(int lot) const
{
    return Lots::isOutside(lot);
}
