#include "config/ShardConfig.h"

#include "conf/GameDefine.h"
#include "utils/Table.h"

#include <algorithm>
#include <utility>

namespace
{

std::vector<ShardInfo> readShards()
{
    std::vector<ShardInfo> shards;
    for (const TableRow& row : Table("tables/shards.tsv"))
    {
        ShardInfo& shard = shards.emplace_back();
        shard.itemID = row.getInt("itemID");
        shard.type = row.getInt("type");
        shard.name = row.getText("name");
        shard.picID = row.getInt("picID");
        shard.stat = row.getInt("stat");
        shard.attack = row.getInt("attack");
        shard.defense = row.getInt("defense");
        shard.scout = row.getInt("scout");
        shard.informatics = row.getInt("informatics");
        shard.speed = row.getInt("speed");
        shard.load = row.getInt("load");
        shard.shard = row.getInt("shard");
    }
    return shards;
}

} // namespace

std::vector<ShardInfo>& ShardConfig::ShardArr()
{
    static std::vector<ShardInfo> shards = readShards();
    return shards;
}

const ShardInfo* ShardConfig::find(int id)
{
    const auto shard = std::ranges::find(ShardArr(), id, &ShardInfo::itemID);
    return shard == ShardArr().end() ? nullptr : &*shard;
}

int ShardConfig::getShardPicID(int id)
{
    const ShardInfo* const shard = find(id);
    return shard ? shard->picID : 0;
}

std::string ShardConfig::nameOfGrade(int grade)
{
    const std::string_view usual = GameDefine::IntelligenceName[grade];
    const bool isHighest = usual.empty() && grade >= 0 && std::cmp_less(grade, statArr.size());
    return std::string(isHighest ? statArr[grade] : usual);
}
