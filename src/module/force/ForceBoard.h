#pragma once

#include "core/view/View.h"
#include "module/force/ForceMap.h"

#include <array>

class TouchImage;

/// The country of a map with its strongholds. An arrow bobs above the next one to win.
class ForceBoard : public View
{
public:
    ForceBoard(const engine::AssetManager& pictures, const Rect& area);

    void update(const ForceMap& map);

    /// Whose stronghold that is; -1 for anything else.
    int slotOf(const DisplayObject* tapped) const;

protected:
    void initUI() override;

private:
    void buildCountry();
    void buildStrongholds();
    void showCountry(int country);
    void showStronghold(int slot, const ForceMap& map);
    void showArrow(int slot, int country);

    const engine::AssetManager& assets;
    const Rect area;
    Image* ground = nullptr;
    Image* way = nullptr;
    Image* arrow = nullptr;
    std::array<TouchImage*, ForceMap::slotCount> strongholds{};
};
