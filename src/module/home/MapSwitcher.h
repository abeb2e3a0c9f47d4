#pragma once

#include "core/view/View.h"
#include "module/home/HomeLogic.h"

#include <array>

/// Leads from one map to the next.
class MapSwitcher : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void onTown() { show(HomeLogic::MAP_TOWN); }
    void onCity() { show(HomeLogic::MAP_CITY); }
    void onField() { show(HomeLogic::MAP_FIELD); }
    void show(HomeLogic::MapType map);
    using View::show;

    std::array<Image*, 3> icons{}; ///< By map.
    Image* arc = nullptr;
    MovieClip* ring = nullptr;
};
