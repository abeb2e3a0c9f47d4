#pragma once

#include "module/map/common/MapView.h"

/// The map of the town: wall, hall and 13 lots.
class TownView : public MapView
{
public:
    TownView();

protected:
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

    void buildGround() override;
    void buildEntries() override;
    std::shared_ptr<View> makeWalkers() override;
    void route(MapEntry& entry) override;
    void routeGuided(MapEntry& entry, int target) override;
    std::optional<Point> fireworkPlace(int buildingId, int lot) const override;
    bool announces(int) const override { return true; }
    void addSite(MapEntry& entry, const CityTask& task) override;

private:
    void buildWall();
    void buildHall();
    void onCityShown();
    void openBuilding(int building, const LotChoice& choice);
};
