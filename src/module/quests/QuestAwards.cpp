/*
 * Prepares quest awards for display. awardsToShow looks the ids up in the task configuration and
 * splits awards of several resources, whose prizeID is a set of bits; pictureOf then names the
 * picture for one such entry and counts on that split.
 */
#include "module/quests/QuestAwards.h"

#include "conf/GameDefine.h"
#include "config/Task.h"
#include "utils/Tool.h"

#include <array>

namespace
{

// Their order here is the order of the tiles.
constexpr std::array resources{TaskAwardVO::food, TaskAwardVO::iron, TaskAwardVO::stone, TaskAwardVO::lumber};

std::string pictureOfResource(int bit)
{
    switch (bit)
    {
    case TaskAwardVO::food:
        return "comp_res_icon_food_3s";
    case TaskAwardVO::iron:
        return "comp_res_icon_iron_3s";
    case TaskAwardVO::stone:
        return "comp_res_icon_stone_3s";
    default:
        return "comp_res_icon_wood_3s";
    }
}

} // namespace

std::vector<QuestAward> awardsToShow(const std::vector<int>& awardIds)
{
    std::vector<QuestAward> shown;
    for (const int id : awardIds)
    {
        const TaskAwardVO* const award = Task::taskAwardMap().get(id);
        if (award && award->type == GameDefine::AwardType_Resource)
        {
            for (const int bit : resources)
            {
                // Each resource gets the full count, not a share: food and stone together with a
                // count of 500 become two entries of 500 each. An award with none of the four bits
                // adds nothing.
                if ((award->prizeID & bit) != 0)
                {
                    shown.push_back({id, award->type, bit, award->count});
                }
            }
        }
        else if (award)
        {
            // Other kinds keep their prizeID whole, as it is no set of bits there. An id given
            // twice is shown twice.
            shown.push_back({id, award->type, award->prizeID, award->count});
        }
    }
    return shown;
}

std::string pictureOf(const QuestAward& award)
{
    switch (award.type)
    {
    case GameDefine::AwardType_Resource:
        return pictureOfResource(award.prizeID);
    case GameDefine::AwardType_Equipment:
        // Built from the id itself: 12 gives "item12".
        return "item" + std::to_string(award.prizeID);
    case GameDefine::AwardType_Hero: // Nobody knows yet who comes.
        return "comp_card_hero";
    case GameDefine::AwardType_Coin:
    case GameDefine::AwardType_Material:
    case GameDefine::AwardType_Item:
    case GameDefine::AwardType_Prestige:
    case GameDefine::AwardType_AlliancePoint:
    case GameDefine::AwardType_Troops:
        return Tool::ins().getPicName(award.type, award.prizeID);
    default:
        return "";
    }
}
