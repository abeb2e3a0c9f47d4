/*
 * Ties the purposes of the item popup to the items that serve them and to the requests that use
 * them. Both sit in one table: getPropsByType reads the items of a row, except for Type_AddSpeed,
 * and useProps calls its function. These functions share one signature and read the parameters
 * through Given by their place, so whoever sets the parameters must keep the order that the type
 * expects. A type without a row has no items and no effect.
 */
#include "module/props/PropsLogic.h"

#include "model/ItemInfo.h"
#include "module/alliance/AllianceLogic.h"
#include "module/building/lnn/LnnLogic.h"
#include "module/cdQueue/SpeedupLogic.h"
#include "module/item/ItemLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

namespace
{

/// The parameters by their place; one that is missing reads as 0 or "".
class Given
{
public:
    explicit Given(const PropsParams& useParams) : params(useParams) {}

    // A value of the other type reads as missing too. The size is checked before the element is
    // touched.
    int number(std::size_t index) const
    {
        const int* const value = index < params.size() ? std::get_if<int>(&params[index]) : nullptr;
        return value ? *value : 0;
    }

    std::string text(std::size_t index) const
    {
        const std::string* const value =
            index < params.size() ? std::get_if<std::string>(&params[index]) : nullptr;
        return value ? *value : std::string();
    }

private:
    // Only borrowed, so a Given must not outlive the parameters it was made from.
    const PropsParams& params;
};

using Use = void (*)(int itemID, const Given& given);

const PlayerInfo& player()
{
    return PlayerInfoLogic::ins().playerInfo;
}

// Stands in the rows that list items but have no request of their own here.
void useNothing(int, const Given&)
{
}

void speedTaskUp(int itemID, const Given& given)
{
    SpeedupLogic::ins().reqSpeedup(given.number(0), itemID, given.text(1));
}

// Place 0 is not read here. A task such as "AR12" gives 4; other texts give 3, the empty one
// included.
void speedRecruitsUp(int itemID, const Given& given)
{
    constexpr int fortifications = 3;
    constexpr int troops = 4;
    const std::string task = given.text(1);
    SpeedupLogic::ins().reqSpeedup(task.starts_with("AR") ? troops : fortifications, itemID, task);
}

// The player's details are asked for after the gift, so that the answer can show its effect.
void helpAlliance(int itemID, const Given&)
{
    AllianceLogic::giveItem(itemID);
    PlayerInfoLogic::ins().reqPlayerDetailInfo();
}

void callBack(int, const Given& given)
{
    constexpr int recallHorn = 32; // Items below 100 stand for their twins above.
    MessageSender::ins().GetCancleArmy(given.text(0), recallHorn);
}

void buffCity(int itemID, const Given&)
{
    ItemLogic::ins().useItemById(itemID);
}

void speedMarchUp(int itemID, const Given& given)
{
    SpeedupLogic::ins().reqSpeedupArmy(given.text(0), itemID);
}

void speedMarchUpFromCity(int itemID, const Given& given)
{
    MessageSender::ins().SpeedArmy(given.text(0), given.number(1), itemID);
}

// The item passed in is ignored; 162, the only one listed for this type, is sent.
void resetHero(int, const Given& given)
{
    constexpr int wisdomItem = 162;
    MessageSender::ins().ResetHero(given.number(0), wisdomItem);
}

void feedHero(int itemID, const Given& given)
{
    MessageSender::ins().GetFoodItem(itemID, given.number(0), 0, 1);
}

void teachHero(int itemID, const Given& given)
{
    MessageSender::ins().UseHeroItem(itemID, given.number(0), 0, 1);
}

// Takes no parameters: the city is the one that is current at the moment of use.
void retreat(int itemID, const Given&)
{
    MessageSender::ins().GetTributaryItem(player().currentCityID, itemID, 3);
}

void openChest(int itemID, const Given&)
{
    MessageSender::ins().openChest(itemID);
}

void refreshInn(int itemID, const Given&)
{
    LnnLogic::ins().reqRefreshLnnHero(0, itemID, 0);
}

struct UseType
{
    int type = PropsLogic::Type_UseId;
    std::vector<int> items;
    Use use = useNothing;
};

// Built on the first call and kept. A row without a function falls back on useNothing. A type
// should have a single row, since the search stops at the first.
const std::vector<UseType>& useTypes()
{
    static const std::vector<UseType> types{
        {PropsLogic::Type_AddSpeed, {}, speedTaskUp}, // Its items come from the catalogue.
        {PropsLogic::Type_AddWenTao, {151, 152}, helpAlliance},
        {PropsLogic::Type_AddWuLve, {150, 152}, helpAlliance},
        {PropsLogic::Type_ZhaoHui, {132}, callBack},
        {PropsLogic::Type_VIPBuilding, {156, 157, 158}, buffCity},
        {PropsLogic::Type_JiXingJun, {120}, speedMarchUp},
        {PropsLogic::Type_RenameItem, {163}},
        {PropsLogic::Type_IntelligenceItem, {162}, resetHero},
        {PropsLogic::Type_EnergyItem, {126, 127, 128, 129, 130}, feedHero},
        {PropsLogic::Type_RetreatArmy, {133}, retreat},
        {PropsLogic::Type_BuyCoin, {155}, openChest},
        {PropsLogic::Type_CommonMoveCity, {118}},
        {PropsLogic::Type_RandomMoveCity, {134}},
        {PropsLogic::Type_ChangeNation, {119}},
        {PropsLogic::Type_TurnTableItem, {116}},
        {PropsLogic::Type_AddAliancePoint, {164, 165, 166}, helpAlliance},
        {PropsLogic::Type_AddArmySpeed, {120}, speedMarchUpFromCity},
        {PropsLogic::Type_InnRefreshHero, {179}, refreshInn},
        {PropsLogic::Type_AddMyAttack, {195, 196}, buffCity},
        {PropsLogic::Type_AddMyDefense, {197, 198}, buffCity},
        {PropsLogic::Type_AddHeroExp, {191, 192}, teachHero},
        {PropsLogic::Type_AddReplaceHost, {144}},
        {PropsLogic::Type_AddChargetDart, {421, 422, 423, 424, 425}, speedMarchUpFromCity},
        {PropsLogic::Type_AddReplaceViceHost, {453}},
        {PropsLogic::Type_equipmentStone, {137, 138, 139, 140}},
        {PropsLogic::Type_jewel, {312, 313, 317, 318, 322, 323}},
        {PropsLogic::Type_dakong, {326}},
        {PropsLogic::Type_Recruit_solid, {107, 108, 109, 110}, speedRecruitsUp},
        {PropsLogic::Type_InnRefreshHero2, {180}},
    };
    return types;
}

/// No item serves the types without a row.
UseType useTypeOf(int type)
{
    const auto found = std::ranges::find(useTypes(), type, &UseType::type);
    // Returns a copy, so callers can treat the empty row of a missing type like a found one.
    return found == useTypes().end() ? UseType() : *found;
}

} // namespace

PropsLogic::ItemList PropsLogic::getPropsByType(int useType, int option) const
{
    if (useType != Type_AddSpeed)
    {
        return getPropsByIds(useTypeOf(useType).items);
    }
    constexpr int speedUps = 1;
    // An option of 2 gives subclass 1, an option of 3 or more gives subclass 3.
    const int subClass = option < 3 ? 1 : 3;
    ItemList list = ItemLogic::ins().getItemByType(speedUps);
    // Items whose online is not 1 are dropped here; the fixed lists of the other types are not
    // checked for it.
    std::erase_if(list, [subClass](const ItemInfo* each)
                  { return each->online != 1 || each->subClass != subClass; });
    return list;
}

// Keeps the order of the ids and skips those without an item info. The count is not looked at, so
// items the player has run out of stay in the list.
PropsLogic::ItemList PropsLogic::getPropsByIds(const std::vector<int>& ids) const
{
    ItemList list;
    for (const int id : ids)
    {
        if (ItemInfo* const info = ItemLogic::ins().getItemInfo(id))
        {
            list.push_back(info);
        }
    }
    return list;
}

void PropsLogic::useProps(const ItemInfo& itemData, int useType, const PropsParams& useParams) const
{
    // The function gets the id from getUseIDOfItem, which need not be the item's own.
    useTypeOf(useType).use(ItemLogic::ins().getUseIDOfItem(itemData.itemID), Given(useParams));
}
