#include "utils/Tool.h"

#include "basedata/LanguageModel.h"
#include "conf/GameDefine.h"
#include "config/BuildingConfig_en.h"
#include "config/EquipmentImgConfig.h"
#include "config/HeroImgConfig.h"
#include "config/ItemConfig.h"
#include "config/ShardConfig.h"
#include "utils/GameClock.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace
{

GameClock wallClock(double second)
{
    return GameClock::wall(static_cast<std::int64_t>(std::floor(second)));
}

std::string hoursAndMinutes(const GameClock& clock)
{
    return NumUtil::fill(clock.hours, 2) + ":" + NumUtil::fill(clock.minutes, 2);
}

/// Rewards and mails have names of their own for materials; some differ from those in the storage.
struct MaterialName
{
    int id;
    const char* key;
};

constexpr std::array materialNames{
    MaterialName{100, "0103101"}, MaterialName{101, "0103102"}, MaterialName{200, "0103103"},
    MaterialName{201, "0103104"}, MaterialName{202, "0103105"}, MaterialName{203, "0103106"},
    MaterialName{300, "0103107"}, MaterialName{301, "0103108"}, MaterialName{302, "0103109"},
    MaterialName{303, "0103110"}, MaterialName{306, "0103111"}, MaterialName{307, "0103112"},
    MaterialName{400, "0808021"}, MaterialName{401, "0808022"}, MaterialName{402, "0808030"},
    MaterialName{403, "0808023"}, MaterialName{404, "0808029"}, MaterialName{405, "0808045"},
    MaterialName{406, "0808039"}, MaterialName{407, "0808042"}, MaterialName{408, "0808031"},
    MaterialName{409, "0808033"}, MaterialName{410, "0808034"}, MaterialName{411, "0808035"},
    MaterialName{412, "0808044"}, MaterialName{413, "0808027"}, MaterialName{414, "0808032"},
    MaterialName{415, "0808043"}, MaterialName{416, "0808028"}, MaterialName{417, "0808046"},
    MaterialName{418, "0808041"}, MaterialName{419, "0808036"}, MaterialName{420, "0808037"},
    MaterialName{421, "0808024"}, MaterialName{422, "0808025"}, MaterialName{423, "0808026"},
    MaterialName{424, "0808047"}, MaterialName{425, "0808040"}, MaterialName{426, "0808038"}};

std::string text(const char* key)
{
    return LanguageModel::ins().getNationMsg(key);
}

std::string resourceName(int resource)
{
    constexpr int allResources = 15;
    switch (resource)
    {
    case GameDefine::AwardType_Resource_Food:
        return text("0101001");
    case GameDefine::AwardType_Resource_Wood:
        return text("0101002");
    case GameDefine::AwardType_Resource_Iron:
        return text("0101004");
    case GameDefine::AwardType_Resource_Stone:
        return text("0101003");
    case allResources:
        return text("0103030");
    default:
        return "";
    }
}

std::string resourcePicture(int resource)
{
    switch (resource)
    {
    case GameDefine::AwardType_Resource_Food:
        return "comp_res_icon_food_3s";
    case GameDefine::AwardType_Resource_Wood:
        return "comp_res_icon_wood_3s";
    case GameDefine::AwardType_Resource_Iron:
        return "comp_res_icon_iron_3s";
    case GameDefine::AwardType_Resource_Stone:
        return "comp_res_icon_stone_3s";
    default:
        return "";
    }
}

std::string numbered(const char* family, int picture)
{
    return picture == 0 ? "" : family + std::to_string(picture);
}

} // namespace

engine::Point Tool::toPoint(std::int32_t gridId) const
{
    return {static_cast<float>(gridId / 1000), static_cast<float>(gridId % 1000)};
}

std::string Tool::gridId2String(std::int32_t gridId) const
{
    return "(" + std::to_string(gridId / 1000) + "," + std::to_string(gridId % 1000) + ")";
}

std::string Tool::getDateStr(double iTime, bool showYear) const
{
    const GameClock clock = wallClock(iTime);
    return (showYear ? std::to_string(clock.year) + "-" : "") + NumUtil::fill(clock.month, 2) + "-" +
           NumUtil::fill(clock.day, 2) + " " + hoursAndMinutes(clock) + ":" + NumUtil::fill(clock.seconds, 2);
}

std::string Tool::getDateStrChat(double iTime) const
{
    return hoursAndMinutes(wallClock(iTime));
}

std::string Tool::getGoodsName(int type, int subtype) const
{
    switch (type)
    {
    case GameDefine::AwardType_Coin:
        return text("0101005");
    case GameDefine::AwardType_Resource:
        return resourceName(subtype);
    case GameDefine::AwardType_Material:
        return toMaterilName(subtype);
    case GameDefine::AwardType_Item:
    {
        const ItemInfo* item = ItemConfig::find(subtype);
        return item ? item->name : "";
    }
    case GameDefine::AwardType_Equipment:
    case GameDefine::AwardType_Chest:
        return text("0101009");
    case GameDefine::AwardType_Hero:
        return text("0101008");
    case GameDefine::AwardType_Soliders:
        return text("2701222");
    case GameDefine::AwardType_Rcash:
        return text("0101006");
    case GameDefine::AwardType_Solider:
    {
        const ConstructInfo* construct = BuildingConfig_en::find(subtype);
        return construct ? construct->name : "";
    }
    case GameDefine::AwardType_Prestige:
        return text("0103034");
    default:
        return "";
    }
}

std::string Tool::toMaterilName(int id) const
{
    const auto material = std::find_if(materialNames.begin(), materialNames.end(),
                                       [id](const MaterialName& name) { return name.id == id; });
    return material == materialNames.end() ? "" : text(material->key);
}

std::string Tool::getPicName(int type, int id) const
{
    switch (type)
    {
    case GameDefine::AwardType_Coin:
        return "comp_res_icon_coin_3s";
    case GameDefine::AwardType_Resource:
        return resourcePicture(id);
    case GameDefine::AwardType_Material:
        return "material_" + std::to_string(id);
    case GameDefine::AwardType_Item:
        return "item" + std::to_string(id < 100 ? id + 100 : id);
    case GameDefine::AwardType_Equipment:
        return numbered("trea_", EquipmentImgConfig::getEquipmentPicID(id));
    case GameDefine::AwardType_Hero:
        return numbered("hero_", HeroImgConfig::getHeroPicID(id));
    case GameDefine::AwardType_EquipmentShard:
        return numbered("trea_", ShardConfig::getShardPicID(id));
    case GameDefine::AwardType_HeroShard:
        return numbered("hero_", ShardConfig::getShardPicID(id));
    case GameDefine::AwardType_HeroCard:
        return "comp_card_hero";
    case GameDefine::AwardType_HeroPicture:
        return "hero_" + std::to_string(id);
    case GameDefine::AwardType_Prestige:
        return "comp_icon_prestige";
    case GameDefine::AwardType_AlliancePoint:
        return "comp_card_alliance";
    case GameDefine::AwardType_Troops:
        return "soild_" + std::to_string(id);
    default:
        return "";
    }
}
