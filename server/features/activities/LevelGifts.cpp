/*
 * Grants a lord who isn't a neighbour coins, tokens and a card for the level reached, and pushes
 * what was granted together with that level.
 */
#include "server/features/activities/LevelGifts.h"

#include "conf/GameDefine.h"
#include "config/ItemDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"

#include <array>

namespace practice
{

void celebrateLevel(World& world, Lord& lord)
{
    if (isNeighbour(lord.id))
    {
        return;
    }
    // Only the new level counts: rising from 5 to 7 at once brings 700 coins, not 600 and 700.
    const std::array gift{Prize{GameDefine::AwardType_Coin, 0, 100 * lord.level},
                          Prize{GameDefine::AwardType_Item, 103, 1}, // Intermediate Tokens.
                          Prize{GameDefine::AwardType_Item, ItemDefine::LuckyCard, 1}};
    Message message = Message::reply(ProtocolCode::ActivityLevelUp);
    message.body.set("prizes", grantAll(world, lord, gift)).set("level", lord.level);
    world.push(lord, std::move(message));
}

} // namespace practice
