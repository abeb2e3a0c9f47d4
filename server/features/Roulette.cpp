/*
 * Shows a fixed wheel of prizes and lets a lord pay a lucky card for a turn. Both handlers read
 * the same constant table, and a turn changes the lord and the count of deeds but not the wheel.
 */
#include "server/features/Roulette.h"

#include "conf/GameDefine.h"
#include "config/ItemDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Items.h"
#include "server/features/Prizes.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

/// Clockwise. The game finds a prize by its id alone, so each has one of its own; coins and prestige need
/// none otherwise.
constexpr std::array wheel{
    Prize{GameDefine::AwardType_Coin, 3, 1000},
    Prize{GameDefine::AwardType_Item, 103, 3},
    Prize{GameDefine::AwardType_Resource, GameDefine::AwardType_Resource_Food, 5000},
    Prize{GameDefine::AwardType_EquipmentShard, 1110, 2},
    Prize{GameDefine::AwardType_Material, 300, 3},
    Prize{GameDefine::AwardType_Hero, 205, 1},
    Prize{GameDefine::AwardType_Item, 126, 2},
    Prize{GameDefine::AwardType_Resource, GameDefine::AwardType_Resource_Wood, 5000},
    Prize{GameDefine::AwardType_Item, ItemDefine::LuckyCard, 2},
    Prize{GameDefine::AwardType_HeroShard, 2200, 2},
    Prize{GameDefine::AwardType_Coin, 5, 10000},
    Prize{GameDefine::AwardType_Item, 183, 3},
    Prize{GameDefine::AwardType_Equipment, 112, 1},
    Prize{GameDefine::AwardType_Resource, GameDefine::AwardType_Resource_Iron, 5000},
    Prize{GameDefine::AwardType_Material, 307, 5},
    Prize{GameDefine::AwardType_Item, 108, 2},
    Prize{GameDefine::AwardType_Prestige, 6, 50},
    Prize{GameDefine::AwardType_HeroShard, 2402, 2},
    Prize{GameDefine::AwardType_Resource, GameDefine::AwardType_Resource_Stone, 5000},
    Prize{GameDefine::AwardType_EquipmentShard, 1114, 2},
};

// Sends the prizes in the order of the table. The result of a turn names a type and an id, not a
// position, so the game has to find the prize in this list.
void showWheel(Call& call)
{
    call.reply.body.set("items", describeAll(wheel));
}

// The card is paid before the roll and the grant. The prize is picked by its position from 0 to
// 19, without weights, so repeating a prize in the table is the way to favor it.
void turnWheel(Call& call)
{
    useItem(call, ItemDefine::LuckyCard);
    const Prize& prize = wheel.at(call.world.roll(0, wheel.size() - 1));
    grant(call.world, call.lord, prize);
    countDeed(call.world, call.lord, Deed::roulette);
    // The remaining cards are read after the grant because the wheel holds lucky cards as well.
    // The info text starts with the count, such as "1000 x " for the first prize.
    call.reply.body.set("type", prize.type)
        .set("id", prize.id)
        .set("luckCardRemain", call.lord.items[ItemDefine::LuckyCard])
        .set("info", std::to_string(prize.count) + " x " + describe(prize).getText("info"));
    announce(call.world, call.lord, {Change::items});
}

} // namespace

Feature roulette()
{
    return {.name = "roulette",
            .answers = {{ProtocolCode::GetluckyDrawList, showWheel},
                        {ProtocolCode::GetluckyDrawResult, turnWheel}}};
}

} // namespace practice
