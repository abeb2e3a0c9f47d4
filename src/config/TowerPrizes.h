#pragma once

#include "conf/GameDefine.h"

#include <array>

/// What the guards of the tower leave behind.
struct TowerPrizes
{
    struct Prize
    {
        int type; ///< A GameDefine::AwardType.
        int id;
        int count;
    };

    /// On every layer, and more with each.
    static constexpr std::array always{
        Prize{GameDefine::AwardType_Coin, 0, 20},
        Prize{GameDefine::AwardType_Resource, 15, 150},
    };

    /// One of these, too, from some layers up.
    static constexpr std::array further{
        Prize{GameDefine::AwardType_Item, 101, 1},    Prize{GameDefine::AwardType_Troops, 109, 10},
        Prize{GameDefine::AwardType_Item, 126, 1},    Prize{GameDefine::AwardType_Item, 107, 1},
        Prize{GameDefine::AwardType_Item, 173, 1},    Prize{GameDefine::AwardType_Item, 137, 2},
        Prize{GameDefine::AwardType_Item, 120, 1},    Prize{GameDefine::AwardType_Item, 311, 1},
        Prize{GameDefine::AwardType_Item, 191, 1},    Prize{GameDefine::AwardType_Item, 316, 1},
        Prize{GameDefine::AwardType_Troops, 103, 20}, Prize{GameDefine::AwardType_Item, 321, 1},
    };

    /// One of these instead on every fifth layer.
    static constexpr std::array finest{
        Prize{GameDefine::AwardType_EquipmentShard, 1110, 2}, Prize{GameDefine::AwardType_Item, 250, 2},
        Prize{GameDefine::AwardType_HeroShard, 2200, 2},      Prize{GameDefine::AwardType_Item, 156, 1},
        Prize{GameDefine::AwardType_EquipmentShard, 1550, 2},
    };
};
