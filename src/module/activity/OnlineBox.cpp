#include "module/activity/OnlineBox.h"

#include "conf/GameDefine.h"
#include "config/ActConfig.h"
#include "model/lang/UITextConf.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>

namespace
{

struct Box
{
    int seconds;
    int rewards; ///< In the table of rewards.
    std::string_view tip;
};

/// By their types.
constexpr std::array boxes{
    Box{0, 0, "0114102"},
    Box{300, ActConfig::DayCountDown_5, "0114103"},
    Box{900, ActConfig::DayCountDown_15, "0114104"},
    Box{1800, ActConfig::DayCountDown_30, "0114105"},
};

const Box* findBox(int type)
{
    return type >= 0 && type < static_cast<int>(boxes.size()) ? &boxes.at(type) : nullptr;
}

struct Icon
{
    std::string_view name;
    const char* picture;
};

constexpr std::array icons{
    Icon{"prestige", "comp_icon_prestige"}, Icon{"coins", "comp_res_icon_coin_3s"},
    Icon{"res15", "comp_res_icon_all_3s"},  Icon{"res1", "comp_res_icon_food_3s"},
    Icon{"res2", "comp_res_icon_wood_3s"},  Icon{"res3", "comp_res_icon_stone_3s"},
    Icon{"res4", "comp_res_icon_iron_3s"},
};

std::string pictureOf(const ActRewardVO& reward)
{
    switch (reward.picType)
    {
    case GameDefine::ImageType_Item:
        return "item" + reward.picID;
    case GameDefine::ImageType_Building:
        return reward.picID;
    case GameDefine::ImageType_Army:
        return "soild_" + reward.picID;
    case GameDefine::ImageType_Gem:
        return "material_" + reward.picID;
    case GameDefine::ImageType_Hero:
        return "hero_" + reward.picID;
    case GameDefine::ImageType_Act:
    {
        const auto* const icon = std::ranges::find(icons, reward.picID, &Icon::name);
        return icon == icons.end() ? "" : icon->picture;
    }
    default:
        return "";
    }
}

} // namespace

void OnlineBox::start(int type)
{
    const Box* const box = findBox(type);
    if (type == current && box)
    {
        return;
    }
    *this = {};
    current = type;
    countDown = box ? box->seconds : 0;
}

void OnlineBox::tick()
{
    if (!findBox(current) || isReady)
    {
        return;
    }
    hasBegun = true;
    isReady = countDown == 0;
    countDown = std::max(countDown - 1, 0);
}

std::string OnlineBox::text() const
{
    if (!findBox(current))
    {
        return current == -1 ? "" : "Over";
    }
    const NumUtil::TimeUnits minutes{.hours = std::nullopt, .minutes = ":", .seconds = ""};
    return hasBegun ? NumUtil::second2Time(static_cast<std::uint32_t>(countDown), minutes, true) : "";
}

std::optional<AwardData> OnlineBox::award() const
{
    const Box* const box = findBox(current);
    if (!box)
    {
        return std::nullopt;
    }
    AwardData award{.title = uiText("0114106"), .tip = uiText(box->tip), .btnStr = uiText("0114107")};
    for (const ActRewardVO& reward : *ActConfig::ConfigMap().get(box->rewards))
    {
        award.items.push_back(
            {.picName = pictureOf(reward), .count = reward.count, .description = reward.info});
    }
    return award;
}
