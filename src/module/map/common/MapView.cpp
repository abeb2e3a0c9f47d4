/*
 * Runs a scrolling map: it lays out ground, buildings and walkers, follows the finger, and turns
 * taps into routes that the derived maps carry out. The entries are thrown away and made anew
 * whenever the city or the quest target changes, so code that waits keeps a lot number and looks
 * it up with entryAt. Building sites are laid over the entries afterwards from the running tasks.
 * guideTarget steers which entries are guided and is spent by the next tap on an entry or by fresh
 * city data.
 */
#include "module/map/common/MapView.h"

#include "conf/LogicEventType.h"
#include "config/BuildingDefine.h"
#include "core/view/Clips.h"
#include "model/ConstructInfo.h"
#include "model/TaskTargetVO.h"
#include "module/building/BuildingLogic.h"
#include "module/map/common/AmbientClip.h"
#include "module/map/common/BuildingMovie.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgTips.h"
#include "module/sign/SignGameLogic.h"
#include "utils/ResManager.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr Point mapSize{1390, 1200};
constexpr Point spare{50, 80}; // Beyond its end: more painting to the right, the main bar below.

// Building 12 gives "b120000", and an empty lot, building 0, gives "b00000".
std::string pictureOf(int building)
{
    return "b" + std::to_string(building) + "0000";
}

} // namespace

MapView::MapView(Style mapStyle, float startX) : style(mapStyle)
{
    setX(startX);
}

void MapView::initUI()
{
    // Ground, buildings and walkers are added in this order, so each covers the one before. Both
    // containers must exist before the build methods fill them, and the entries before addSites
    // looks them up.
    ground = &addChild<Container>();
    buildings = &addChild<Container>();
    buildGround();
    for (std::size_t tile = 0; tile < ground->childCount(); ++tile)
    {
        ground->childAt(tile).setTouchable(true); // The land follows the finger also where nothing stands.
    }
    ground->flatten();
    buildEntries();
    addSites();
    addChild(makeWalkers());
    addEventListener(UiEvent::touch, this, &MapView::onTouch);
}

void MapView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CITY_INFO, this, &MapView::onCityInfo);
    addListener(LogicEventType::BUILDING_GET_TASK, this, &MapView::onTasks);
    addListener(LogicEventType::BUILDING_UPGRADE, this, &MapView::addSites);
    addListener(LogicEventType::BUILDING_UPGRADE_FINIST, this, &MapView::onFinished);
    addListener(style.guideEvent, this, &MapView::onGuide);
}

void MapView::dispose()
{
    // These maps hold shared pointers beside those of the display list, so the entries and clips
    // would outlive the view's disposal if they weren't dropped.
    entries.clear();
    clips.clear();
    View::dispose();
}

// ---- The buildings

void MapView::onCityInfo()
{
    guideTarget = -1;
    rebuild();
}

void MapView::rebuild()
{
    // Takes the shared clips off the old entries first, so that they are free to hang on the new
    // ones.
    for (const auto& [lot, entry] : entries)
    {
        entry->clearDecoration();
    }
    entries.clear();
    buildings->removeChildren();
    buildEntries();
    // With a quest target set, the sites stay off here: addSites strips an entry of its
    // decoration, and the arrow would go with it.
    if (guideTarget == -1)
    {
        addSites();
    }
}

MapEntry& MapView::addEntry(int lot, int building, Point place, const std::string& picture,
                            const std::string& mask)
{
    const TexturePtr texture = mask.empty() ? TexturePtr(Picture(picture)) : res->getTexture(picture);
    const auto entry = engine::make<MapEntry>(texture, mask);
    entry->setPosition(place.x, place.y);
    entry->posID = lot;
    entry->buildingID = building;
    entry->setName(building ? "building_" + std::to_string(building) : "lot_" + std::to_string(lot));
    // Needs posID and buildingID, which isGuided reads, so it comes after them.
    entry->setGuided(isGuided(*entry));
    buildings->addChild(entry);
    // A lot may be added only once per build: a second entry would take the place here while the
    // first stayed on the screen.
    entries[lot] = entry;
    return *entry;
}

MapEntry& MapView::addLot(const Lots::Lot& lot, int building)
{
    const std::string picture = pictureOf(building);
    // The picture serves as its own mask, so a finger on its empty parts misses the building.
    MapEntry& entry = addEntry(lot.number, building, {lot.x, lot.y}, picture, picture);
    if (building != 0)
    {
        addBadge(entry, {60, style.badgeY}, BuildingLogic::ins().getBuildRank(building, lot.number));
    }
    // Empty lots can be guided without an arrow: when the wanted building already stands
    // somewhere, the arrow goes to it alone.
    if (entry.guided() && (building != 0 || !BuildingLogic::ins().standsAnywhere(guideTarget)))
    {
        addArrow(entry, building == 0 ? Point{45, 30} : Point{50, 0});
    }
    return entry;
}

void MapView::addBadge(MapEntry& entry, Point place, int level)
{
    const Image& shield =
        buildImage({.picture = "mail_report_been_attack", .x = place.x, .y = place.y, .parent = &entry});
    // The area is in the entry's own coordinates, the same in which isHit gets the finger.
    entry.addShield({place.x, place.y, shield.width(), shield.height()});
    buildText({.text = std::to_string(level),
               .area = {place.x, place.y + 8, 35, 20},
               .size = 16,
               .color = engine::white,
               .parent = &entry});
}

void MapView::addArrow(MapEntry& entry, Point place)
{
    addClip(entry, "Direction1", 12, place, 0.6F).setName("quest_arrow");
}

MapEntry* MapView::entryAt(int lot) const
{
    const auto entry = entries.find(lot);
    return entry == entries.end() ? nullptr : entry->second.get();
}

std::shared_ptr<Container> MapView::clip(std::span<const ClipPart> parts)
{
    // The key is the address of the parts, not what they contain, so callers have to pass the same
    // lasting table each time.
    std::shared_ptr<Container>& shared = clips[parts.data()];
    if (!shared)
    {
        shared = engine::make<AmbientClip>(parts);
    }
    return shared;
}

void MapView::onTasks()
{
    std::set<int> busyLots;
    for (const CityTask& task : TownLogic::ins().buildingTask)
    {
        busyLots.insert(task.lot);
    }
    // With sites {3, 7} and a task left only on 7, lot 3 is over and needs a rebuild to get its
    // normal look back. If tasks are only added, laying the sites anew is enough.
    const bool isAnySiteOver =
        std::ranges::any_of(sites, [&busyLots](int lot) { return !busyLots.contains(lot); });
    isAnySiteOver ? rebuild() : addSites();
}

void MapView::addSites()
{
    sites.clear();
    for (const CityTask& task : TownLogic::ins().buildingTask)
    {
        MapEntry* const entry = announces(task.lot) ? entryAt(task.lot) : nullptr;
        if (entry)
        {
            // Clears what an earlier call has put there, so that fires don't pile up; the level
            // badge goes too.
            entry->clearDecoration();
            addSite(*entry, task);
            sites.insert(task.lot);
        }
    }
}

void MapView::addSite(MapEntry& entry, const CityTask& task)
{
    const bool isNew = task.data == 1;
    if (isNew)
    {
        buildImage({.picture = "BuildingBG", .x = -10, .y = -20, .parent = &entry});
    }
    entry.addChild(makeBuildingSite(50, isNew ? style.newSiteY : -20));
}

// ---- Fingers

void MapView::onTouch(const TouchEvent& event)
{
    // Two fingers moving at once don't scroll.
    const auto moved = std::ranges::count(event.touches, TouchPhase::moved, &Touch::phase);
    if (moved == 1)
    {
        const Touch& touch = *std::ranges::find(event.touches, TouchPhase::moved, &Touch::phase);
        scroll(touch.position - touch.previousPosition);
    }
    if (event.touches.front().phase == TouchPhase::ended)
    {
        sendEvent(SEND_MAP_POINT, Point{x(), y()});
    }
}

void MapView::scroll(Point distance)
{
    // At the right and lower edges one step may lead beyond, as far as nobody sees the end of the painting.
    const auto step = [](float place, float change, float end, float beyond)
    { return place <= end && change < 0 ? place : std::clamp(place + change, end - beyond, 0.0F); };
    // On a stage 800 wide the painting ends at x -590. A step of -100 from -585 stops at -640, and
    // further steps left are ignored until the map has moved back right of -590. The clamp needs a
    // lower bound of at most 0, so the stage may measure up to 1440 by 1280.
    setPosition(step(x(), distance.x, static_cast<float>(stageW) - mapSize.x, spare.x),
                step(y(), distance.y, static_cast<float>(stageH) - mapSize.y, spare.y));
}

void MapView::onTriggered(Event& event)
{
    auto* const entry = dynamic_cast<MapEntry*>(event.target);
    if (!entry)
    {
        return;
    }
    event.stop();
    // Keeps the tapped entry alive, since rebuild drops it from both the map and the display list.
    const std::shared_ptr<DisplayObject> tapped = entry->shared_from_this();
    // Reset before rebuild, so that the new entries come without arrows and the sites return. The
    // old entry still has its guided flag, which decides below.
    const int target = std::exchange(guideTarget, -1);
    if (target != -1)
    {
        rebuild();
    }
    if (entry->guided())
    {
        routeGuided(*entry, target);
    }
    else if (MapEntry* const current = entryAt(entry->posID))
    {
        onTap(*current);
    }
}

void MapView::onTap(MapEntry& entry)
{
    entry.setHighlight(style.highlightColor, style.highlightAlpha);
    // The delayed steps keep the number and not the entry, which a rebuild may replace in the
    // meantime.
    const int lot = entry.posID;
    delayCall(style.highlightSeconds,
              [this, lot]
              {
                  if (MapEntry* const tapped = entryAt(lot))
                  {
                      tapped->clearHighlight();
                  }
              });
    delayCall(style.highlightSeconds + style.routeSeconds,
              [this, lot]
              {
                  MapEntry* const tapped = entryAt(lot); // What stands there by now counts.
                  if (tapped && SignGameLogic::ins().stage == SignGameLogic::Stage::inGame)
                  {
                      route(*tapped); // The player is still here.
                  }
              });
}

void MapView::openChallenge(std::string_view event, TownLogic::Switch which)
{
    if (TownLogic::ins().switchState(which) != 0)
    {
        sendEvent(event);
    }
    else
    {
        MsgBox::ins().showMsg(L("0100009"));
    }
}

// ---- Quests

bool MapView::isGuided(const MapEntry& entry) const
{
    const bool hasOwnPlace = guideTarget == BuildingDefine::TownHall || guideTarget == BuildingDefine::Wall;
    const bool isLot = Lots::isInTown(entry.posID) || Lots::isOutside(entry.posID);
    // A quest for a building guides to each one standing and to every empty lot where it could go.
    // The town hall and the wall have places of their own, so for them empty lots don't count.
    return guideTarget != -1 && ((entry.buildingID != 0 && entry.buildingID == guideTarget) ||
                                 (entry.buildingID == 0 && isLot && !hasOwnPlace));
}

void MapView::onGuide(const TaskTargetVO& target)
{
    guideTarget = target.targetID;
    rebuild();
}

// ---- News

void MapView::onFinished(const FinishedTask& task)
{
    if (!announces(task.lot))
    {
        return;
    }
    const bool isHere = TownLogic::ins().hasTask(task.id); // Otherwise it was another of the player's cities.
    const std::optional<Point> place = isHere ? fireworkPlace(task.buildingid, task.lot) : std::nullopt;
    if (place)
    {
        addChild<BuildingFinishFireMovie>(*place);
    }
    showNews(task, isHere);
}

std::optional<Point> MapView::fireworkPlace(int, int lot) const
{
    const auto* const place = std::ranges::find(Lots::all, lot, &Lots::Lot::number);
    // Lot coordinates are those of the map, so the firework, as a child of the map, scrolls along
    // with the building.
    return place != Lots::all.end() && entryAt(lot) ? std::optional(Point{place->x - 50, place->y - 650})
                                                    : std::nullopt;
}

void MapView::showNews(const FinishedTask& task, bool isHere)
{
    const int id = task.buildingid;
    const ConstructInfo* const construct = BuildingLogic::ins().getBuildingInfo(id);
    if (!construct)
    {
        return;
    }
    const bool isTroop = id >= BuildingDefine::MinID_Arms && id <= BuildingDefine::MaxID_Arms;
    const bool isLevelKnown = isHere && id < BuildingDefine::MinID_ChengFang;
    // A building still known at rank 4 is announced as "Lv.5". For another city the number would
    // come from the wrong one, so isLevelKnown keeps it out of the text.
    const int reached = BuildingLogic::ins().getBuildRank(id, task.lot) + 1; // The city's news come later.
    MsgTips::ins().showMsgTips(construct->name + (isLevelKnown ? " Lv." + std::to_string(reached) : "") +
                               L(isTroop ? "0100007" : "0100008"));
}
