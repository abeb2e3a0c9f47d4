#include "module/tower/TowerPrizeTiles.h"

#include "module/activity/award/AwardItemIcon.h"
#include "module/fight/PrizeTile.h"

#include <algorithm>

void addPrizeTiles(View& page, std::span<const TowerPrizes::Prize> prizes, Point place)
{
    constexpr int columns = 5;
    constexpr float pitch = 98;
    constexpr float size = 88;
    for (int index = 0; const TowerPrizes::Prize& prize : prizes)
    {
        constexpr int uncounted = 0; // Each layer has other amounts.
        ItemVO item = tileOf({prize.id, prize.type, uncounted, ""}, *View::asset);
        if (prize.type == GameDefine::AwardType_Resource)
        {
            item.picName = "comp_res_icon_all_3s";
        }
        auto& tile = page.addChild<AwardItemIcon>(item);
        tile.setScale(size / std::max(tile.width(), 1.0F));
        tile.setPosition(place.x + pitch * static_cast<float>(index % columns),
                         place.y + pitch * static_cast<float>(index / columns));
        tile.setTouchable(false);
        ++index;
    }
}
