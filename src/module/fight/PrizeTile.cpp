/*
 * Turns a prize into the item that a tile shows, with an extra mark for shards.
 */
#include "module/fight/PrizeTile.h"

#include "conf/GameDefine.h"
#include "utils/Tool.h"

ItemVO tileOf(const PrizeVO& prize, const engine::AssetManager& marks)
{
    ItemVO tile{.picName = Tool::ins().getPicName(prize.type, prize.id),
                .count = prize.count,
                .description = prize.info};
    // Means a hero's shard; a whole hero gets no mark.
    const bool isHero = prize.type == GameDefine::AwardType_HeroShard;
    if (isHero || prize.type == GameDefine::AwardType_EquipmentShard)
    {
        tile.option = "shard";
        tile.optionData = marks.texture(isHero ? "shard_hero" : "shard_equipment");
    }
    return tile;
}
