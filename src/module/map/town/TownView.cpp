#include "module/map/town/TownView.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "conf/SoundConfig.h"
#include "config/BuildingDefine.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/building/Lots.h"
#include "module/building/OpenedByQuest.h"
#include "module/faq/FaqView.h"
#include "module/map/common/AmbientClip.h"
#include "module/map/common/BuildingMovie.h"
#include "module/map/common/Walkers.h"
#include "module/map/town/TownLogic.h"
#include "module/map/town/TownPlug.h"

#include <array>

namespace
{

using Building = BuildingDefine::Building;

constexpr Point wallPlace{57, 260};
constexpr Point hallPlace{785, 295};

/// No lots of the server's.
enum Place
{
    towerPlace = 100,
    signPlace
};

/// Buildings with a screen of their own.
struct Screen
{
    Building building;
    std::string_view event;
    std::string_view sound = SoundConfig::TAP;
};
constexpr std::array screens{
    Screen{Building::Academy, PlugEventType::OPEN_SUB_TECHNOLOGY_INFO, SoundConfig::OPEN_ACADEMY},
    Screen{Building::Workshop, PlugEventType::OPEN_SUB_WORKSHOP_INFO, SoundConfig::OPEN_WORKSHOP},
    Screen{Building::Marketplace, PlugEventType::OPEN_MARKET},
    Screen{Building::Inn, PlugEventType::OPEN_SUB_LNN_INFO},
    Screen{Building::TrainingBattalion, PlugEventType::OPEN_SUB_TRAINCAMP},
    Screen{Building::Barracks, PlugEventType::OPEN_SUB_BARRACKS, SoundConfig::OPEN_BARRACKS},
    Screen{Building::Wall, PlugEventType::OPEN_SUB_WALL},
};

const Screen* screenOf(int building)
{
    for (const Screen& screen : screens)
    {
        if (screen.building == building)
        {
            return &screen;
        }
    }
    return nullptr;
}

} // namespace

TownView::TownView()
    : MapView({.highlightSeconds = 0.1,
               .routeSeconds = 0.05,
               .highlightColor = 0xFFF4C1,
               .highlightAlpha = 0.7F,
               .badgeY = 75,
               .newSiteY = -20,
               .guideEvent = PlugEventType::TOWNBUILD},
              TownPlug::ins().townX)
{
}

void TownView::initData()
{
    MapView::initData();
    setTouchable(!TownLogic::ins().istouchable);
}

void TownView::addListeners()
{
    MapView::addListeners();
    addListener(LogicEventType::CITY_INFO, this, &TownView::onCityShown);
}

void TownView::onCityShown()
{
    setTouchable(true);
    TownLogic::ins().istouchable = false;
}

void TownView::buildGround()
{
    buildImage({.picture = "TownBG_1", .parent = ground});
    buildImage({.picture = "TownBG_2", .x = 1024, .parent = ground});
    buildImage({.picture = "TownBG_3", .y = 1024, .parent = ground});
    buildImage({.picture = "TownBG_4", .x = 1024, .y = 1024, .parent = ground});
}

std::shared_ptr<View> TownView::makeWalkers()
{
    return engine::make<TownSheepView>();
}

void TownView::buildEntries()
{
    for (const auto water : {AmbientClips::fountains(), AmbientClips::townSurf(), AmbientClips::waterfalls(),
                             AmbientClips::splashes()})
    {
        buildings->addChild(clip(water));
    }
    buildWall();
    buildHall();
    for (const Lots::Lot& lot : Lots::inTown)
    {
        const int building = BuildingLogic::ins().townPosArr[static_cast<std::size_t>(lot.number)];
        MapEntry& entry = addLot(lot, building);
        const auto life = building == Building::Barracks   ? AmbientClips::barracks()
                          : building == Building::Academy  ? AmbientClips::academy()
                          : building == Building::Workshop ? AmbientClips::workshop()
                                                           : std::span<const ClipPart>();
        if (!life.empty())
        {
            entry.addChildAt(clip(life), 1);
        }
    }
    MapEntry& sign = addEntry(signPlace, 0, {685, 270}, "FAQconte", "");
    sign.setName("faq");
    sign.addChild(clip(AmbientClips::faqSign()));
    MapEntry& tower = addEntry(towerPlace, 0, {1150, 480}, "hundred tower", "");
    tower.setName("tower");
}

void TownView::buildWall()
{
    MapEntry& wall = addEntry(Lots::wall, Building::Wall, wallPlace, "b90000", "b90000");
    wall.addChild(clip(AmbientClips::wallFires()));
    wall.addChild(clip(AmbientClips::wallFlags()));
    const int level = BuildingLogic::ins().getBuildRank(Building::Wall);
    addBadge(wall, {280, 155}, level);
    addBadge(wall, {480, 605}, level);
    if (wall.guided())
    {
        addArrow(wall, {200, 110});
        addArrow(wall, {350, 480});
    }
}

void TownView::buildHall()
{
    MapEntry& hall = addEntry(Lots::townHall, Building::TownHall, hallPlace, "b70000", "b70000");
    hall.addChild(clip(AmbientClips::townHall()));
    addBadge(hall, {60, 110}, BuildingLogic::ins().getBuildRank(Building::TownHall));
    if (hall.guided())
    {
        addArrow(hall, {140, 0});
    }
}

void TownView::addSite(MapEntry& entry, const CityTask& task)
{
    if (entry.posID == Lots::wall)
    {
        entry.addChild(makeBuildingSite(410, 475));
        entry.addChild(makeBuildingSite(100, 320));
    }
    else if (entry.posID == Lots::townHall)
    {
        entry.addChild(makeBuildingSite(80, 45));
        const auto mirrored = makeBuildingSite(0, 0);
        mirrored->setScale(-1, 1);
        mirrored->setPosition(270, 40);
        entry.addChild(mirrored);
    }
    else
    {
        MapView::addSite(entry, task);
    }
}

void TownView::onTriggered(Event& event)
{
    const auto* const entry = dynamic_cast<MapEntry*>(event.target);
    if (entry && entry->posID >= towerPlace)
    {
        event.stop();
        if (entry->posID == towerPlace)
        {
            openChallenge(PlugEventType::OPEN_TOWER, TownLogic::towerSwitch);
        }
        else
        {
            playTapSound();
            engine::make<FaqView>()->show();
        }
        return;
    }
    MapView::onTriggered(event);
}

void TownView::route(MapEntry& entry)
{
    const LotChoice choice{TownLogic::ins().townArrDs, entry.buildingID, entry.posID, false};
    if (entry.buildingID == 0)
    {
        playTapSound();
        sendEvent(PlugEventType::OPEN_SUB_BUILDING_INFO, choice);
        return;
    }
    if (const Screen* const screen = screenOf(entry.buildingID))
    {
        playSound(screen->sound);
        sendEvent(screen->event, entry.buildingID);
        return;
    }
    openBuilding(entry.buildingID, choice);
}

void TownView::openBuilding(int building, const LotChoice& choice)
{
    playSound(building == Building::TownHall ? SoundConfig::OPEN_TOWNHALL : SoundConfig::TAP);
    sendEvent(PlugEventType::OPEN_SUB_INFOMATION_BOX_1, choice);
}

void TownView::routeGuided(MapEntry& entry, int target)
{
    // Buildings stand in the town only once: an empty lot, too, leads to the one that is wanted.
    const bool stands = target != 0 && BuildingLogic::ins().standsAnywhere(target);
    const int lot = stands ? BuildingLogic::ins().getBuildingInfo(target)->posid : entry.posID;
    const LotChoice choice{TownLogic::ins().townArrDs, target, lot, true};
    const Screen* const screen = screenOf(target);
    if (target == 0)
    {
        playTapSound();
        sendEvent(PlugEventType::OPEN_SUB_BUILDING_INFO, choice);
    }
    else if (screen && stands)
    {
        playSound(screen->sound);
        sendEvent(screen->event, openedByQuest);
    }
    else
    {
        openBuilding(target, choice);
    }
}

std::optional<Point> TownView::fireworkPlace(int buildingId, int lot) const
{
    if (buildingId == Building::TownHall)
    {
        return Point{815, -355};
    }
    if (buildingId == Building::Wall)
    {
        return Point{207, 20};
    }
    return MapView::fireworkPlace(buildingId, lot);
}
