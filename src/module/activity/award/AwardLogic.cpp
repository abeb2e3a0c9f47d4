#include "module/activity/award/AwardLogic.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "utils/Tool.h"

#include <utility>

ItemVO AwardLogic::describe(const Record& prize)
{
    const int type = prize.getInt("type");
    ItemVO item{.picName = Tool::ins().getPicName(type, prize.getInt("id")),
                .count = prize.getInt("count"),
                .description = prize.getText("info")};
    if (type == GameDefine::AwardType_EquipmentShard || type == GameDefine::AwardType_HeroShard)
    {
        item.option = "shard";
        item.optionData = type == GameDefine::AwardType_HeroShard ? "shard_hero" : "shard_equipment";
    }
    return item;
}

std::vector<ItemVO> AwardLogic::describe(const std::vector<Record>& prizes)
{
    std::vector<ItemVO> items;
    for (const Record& prize : prizes)
    {
        items.push_back(describe(prize));
    }
    return items;
}

void AwardLogic::celebrate(AwardData award)
{
    sendEvent(PlugEventType::OPEN_ACTIVITY_AWARD, std::make_shared<const AwardData>(std::move(award)));
}
