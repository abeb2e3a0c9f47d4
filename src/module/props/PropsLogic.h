#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <string>
#include <variant>
#include <vector>

struct ItemInfo;

/// What a screen gives along with a use: ids of marches and heroes, or of tasks, which are texts.
using PropsParams = std::vector<std::variant<int, std::string>>;

/// Knows which items serve which purpose, and uses them.
class PropsLogic : public Logic, public Singleton<PropsLogic>
{
public:
    /// What an item is used for; PropsView is opened with one of these.
    enum Type
    {
        Type_UseId,
        Type_AddSpeed,  ///< Params: the kind of the task (1 construction, 2 research), its id.
        Type_AddWenTao, ///< Defence.
        Type_AddWuLve,  ///< Attack.
        Type_ZhaoHui,   ///< Calls a march back. Params: its id.
        Type_VIPBuilding,
        Type_JiXingJun, ///< Speeds a march up. Params: its id.
        Type_RenameItem,
        Type_IntelligenceItem, ///< Params: the hero's id.
        Type_EnergyItem,       ///< Params: the hero's id.
        Type_SpeakerItem,
        Type_RetreatArmy,
        Type_BuyCoin,
        Type_CommonMoveCity,
        Type_RandomMoveCity,
        Type_ChangeNation,
        Type_TurnTableItem,
        Type_AddAliancePoint,
        Type_AddArmySpeed, ///< Params: the march's id, the city's id.
        Type_InnRefreshHero,
        Type_AddMyAttack,
        Type_AddMyDefense,
        Type_AddHeroExp, ///< Params: the hero's id.
        Type_AddReplaceHost,
        Type_AddChargetDart, ///< Params: the march's id, the city's id.
        Type_AddReplaceViceHost,
        Type_equipmentStone,
        Type_jewel,
        Type_dakong,
        Type_Recruit_solid, ///< Params: the kind of the task, its id.
        Type_InnRefreshHero2
    };

    using ItemList = std::vector<ItemInfo*>;

    /// The items for a use. `option`: 3 or more offers the speed-ups for troops instead of those for
    /// buildings.
    ItemList getPropsByType(int useType, int option = 0) const;
    ItemList getPropsByIds(const std::vector<int>& ids) const;

    void useProps(const ItemInfo& itemData, int useType, const PropsParams& useParams) const;

    // Of the popup that was opened last.
    int type = Type_UseId;
    PropsParams params;
};
