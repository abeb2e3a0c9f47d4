/*
 * Sets one tile for each prize, 110 apart, with its count and, for four types of prize, a picture.
 */
#include "module/act/PrizeRow.h"

#include "conf/GameDefine.h"
#include "module/quests/PrizeBox.h"
#include "utils/Tool.h"

namespace
{

/// Others are shown as a frame with their count.
std::string pictureOf(const Record& prize)
{
    const int type = prize.getInt("type");
    const bool hasPicture = type == GameDefine::AwardType_Coin || type == GameDefine::AwardType_Resource ||
                            type == GameDefine::AwardType_Material || type == GameDefine::AwardType_Item;
    return hasPicture ? Tool::ins().getPicName(type, prize.getInt("id")) : "";
}

} // namespace

void PrizeRow::onMade()
{
    constexpr float distance = 110;
    // Three prizes stand at -110, 0 and 110, two at -55 and 55. The size becomes a float before
    // the subtraction, so an empty list can't wrap around.
    float x = -distance * (static_cast<float>(prizes.size()) - 1) / 2;
    for (const Record& prize : prizes)
    {
        addChild<PrizeBox>(PrizeData{.picName = pictureOf(prize), .count = prize.getInt("count")}).setX(x);
        x += distance;
    }
}
