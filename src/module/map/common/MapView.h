#pragma once

#include "core/view/View.h"
#include "module/building/Lots.h"
#include "module/map/common/MapEntry.h"
#include "module/map/town/TownLogic.h"

#include <map>
#include <memory>
#include <set>
#include <span>
#include <string>

struct CityTask;
struct ClipPart;
struct TaskTargetVO;

/// What a tap on a lot tells the screen that opens.
struct LotChoice
{
    std::vector<int> ArrD; ///< What can be built there.
    int NameID = 0;        ///< The building; 0 for an empty lot.
    int PosID = 0;
    bool isTask = false; ///< A quest has led the player here.
};

/// A painted land with the player's buildings. It is larger than the stage and follows the finger.
class MapView : public View
{
public:
    static constexpr std::string_view SEND_MAP_POINT =
        "send_map_point"; ///< Carries the Point where it is now.

    void dispose() override;

protected:
    /// In what the two maps differ.
    struct Style
    {
        double highlightSeconds; ///< How long a tapped building shines.
        double routeSeconds;     ///< From then on until its screen opens.
        engine::Color highlightColor;
        float highlightAlpha;
        float badgeY;   ///< Of the level on a lot.
        float newSiteY; ///< Of the fires on a lot that has been empty.
        std::string_view guideEvent;
    };

    MapView(Style mapStyle, float startX);

    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

    virtual void buildGround() = 0;

    /// Puts every building in its place, as the city has them now.
    virtual void buildEntries() = 0;
    virtual std::shared_ptr<View> makeWalkers() = 0;

    /// Opens what a tapped entry stands for.
    virtual void route(MapEntry& entry) = 0;

    /// Sends the event, unless the server has switched off what it opens.
    void openChallenge(std::string_view event, TownLogic::Switch which);

    virtual void routeGuided(MapEntry& entry, int target) = 0;

    /// Where the fireworks over a finished building go; nothing when it doesn't stand here.
    virtual std::optional<Point> fireworkPlace(int buildingId, int lot) const;
    virtual bool announces(int lot) const = 0;

    /// The fires and workers on an entry.
    virtual void addSite(MapEntry& entry, const CityTask& task);

    void rebuild();
    MapEntry& addEntry(int lot, int building, Point place, const std::string& picture,
                       const std::string& mask);
    MapEntry& addLot(const Lots::Lot& lot, int building);
    void addBadge(MapEntry& entry, Point place, int level);
    void addArrow(MapEntry& entry, Point place);
    MapEntry* entryAt(int lot) const;

    /// A clip that keeps running while the buildings around it are made anew.
    std::shared_ptr<Container> clip(std::span<const ClipPart> parts);

    /// The building that a quest wants, as the player was just led to it; -1: none.
    int guideTarget = -1;
    Container* ground = nullptr;
    Container* buildings = nullptr;

private:
    void onTouch(const TouchEvent& event);
    void scroll(Point distance);
    void onTap(MapEntry& entry);
    void onGuide(const TaskTargetVO& target);
    void onCityInfo();
    void onTasks();
    void addSites();
    void onFinished(const FinishedTask& task);
    void showNews(const FinishedTask& task, bool isHere);
    bool isGuided(const MapEntry& entry) const;

    Style style;
    std::map<int, std::shared_ptr<MapEntry>> entries; ///< By their lots.
    std::set<int> sites;                              ///< The lots where something is being built.
    std::map<const ClipPart*, std::shared_ptr<Container>> clips;
};
