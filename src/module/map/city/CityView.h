#pragma once

#include "module/map/common/MapView.h"

/// The map of the land around the town: 16 lots for fields and mines, and the way back.
class CityView : public MapView
{
public:
    CityView();

protected:
    void buildGround() override;
    void buildEntries() override;
    std::shared_ptr<View> makeWalkers() override;
    void route(MapEntry& entry) override;
    void routeGuided(MapEntry& entry, int target) override;
    bool announces(int lot) const override;

private:
    void openLot(int building, int lot, bool isTask);
};
