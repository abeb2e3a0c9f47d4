/*
 * Builds the tiles that show what quests pay, each with a picture, a frame and a caption. addTiles
 * has awardsToShow split the awards and lays the results out in a grid; each tile then takes its
 * picture from pictureOf and words its caption by the type of the award.
 */
#include "module/quests/QuestAwardItem.h"

#include "conf/GameDefine.h"
#include "config/ItemConfig.h"
#include "config/Task.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"

namespace
{

constexpr std::string_view sameLine = "\u00A0"; ///< Keeps the amount beside the last word.

/// "300", "1.5K".
std::string amountText(int count)
{
    constexpr int thousand = 1000;
    // Divided as a double, for whole numbers would turn 1500 into 1 instead of 1.5.
    return count < thousand ? std::to_string(count)
                            : engine::log::decimal(static_cast<double>(count) / thousand) + "K";
}

std::string_view resourceNameId(int bit)
{
    switch (bit)
    {
    case TaskAwardVO::food:
        return "0112010";
    case TaskAwardVO::iron:
        return "0112011";
    case TaskAwardVO::stone:
        return "0112012";
    // Stands for lumber, the last of the four. It relies on awardsToShow having left a single bit,
    // since a mix of bits would land here too.
    default:
        return "0112013";
    }
}

std::string itemCaption(const QuestAward& award)
{
    constexpr int firstItem = 100; // Items below stand for the item 100 higher.
    const ItemInfo* const item =
        ItemConfig::find(award.prizeID < firstItem ? award.prizeID + firstItem : award.prizeID);
    return item ? item->name + std::string(sameLine) + amountText(award.count) : "";
}

std::string troopCaption(const QuestAward& award)
{
    const ConstructInfo* const troop = BuildingLogic::ins().getBuildingInfo(award.prizeID);
    return troop ? troop->name + std::string(sameLine) + amountText(award.count) : "";
}

} // namespace

void QuestAwardItem::addTiles(View& parent, const std::vector<int>& awardIds, Point start)
{
    constexpr int columns = 4;
    constexpr Point pitch{110, 145};
    int place = 0;
    // Places run from left to right, then down: place 5 is column 1 of row 1, so 110 right of and
    // 145 below the start.
    for (const QuestAward& award : awardsToShow(awardIds))
    {
        parent.addChild<QuestAwardItem>(award).setPosition(
            start.x + pitch.x * static_cast<float>(place % columns),
            start.y + pitch.y * static_cast<float>(place / columns));
        ++place;
    }
}

void QuestAwardItem::initUI()
{
    constexpr float size = 102;
    constexpr float border = 5;
    constexpr float pictureSize = 81;
    constexpr float frameScale = 0.9F;
    constexpr float captionWidth = 110;
    View::initUI();
    const std::string picture = pictureOf(award);
    buildImage("comp_item_bg2").setScale(frameScale); // Coins and resources have no ground of their own.
    // A kind without a picture gets the coin.
    buildImage(picture.empty() ? "comp_res_icon_coin_3s" : picture, border, border, pictureSize, pictureSize);
    buildImage("comp_item_bg").setScale(frameScale);
    buildText({.text = caption(),
               .area = {(size * frameScale - captionWidth) / 2, size * frameScale + 4, captionWidth, 44},
               .size = 17,
               .color = parchment::value});
}

std::string QuestAwardItem::caption() const
{
    const std::string amount = amountText(award.count);
    switch (award.type)
    {
    case GameDefine::AwardType_Resource:
        return L(resourceNameId(award.prizeID)) + amount;
    case GameDefine::AwardType_Coin:
        return L("0112014") + amount;
    case GameDefine::AwardType_Item:
        return itemCaption(award);
    // Equipment and heroes are named by their kind alone, without an amount.
    case GameDefine::AwardType_Equipment:
        return L("0112015");
    case GameDefine::AwardType_Hero:
        return L("0112016");
    case GameDefine::AwardType_Prestige:
        return L("0112017") + amount;
    case GameDefine::AwardType_AlliancePoint:
        return L("0112018") + amount;
    case GameDefine::AwardType_Troops:
        return troopCaption(award);
    default: // Kinds that we don't know yet.
        return std::to_string(award.id) + ":" + std::to_string(award.count);
    }
}
