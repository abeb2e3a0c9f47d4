#pragma once

#include "model/BaseData.h"

#include <string>

/// A reward of an activity, as the client shows it. What the player really gets is the server's business.
struct ActRewardVO : BaseData
{
    /// How these rewards count resources; other records do it in other ways.
    enum Resource
    {
        food = 1,
        lumber = 2,
        stone = 3,
        iron = 4
    };

    int actID = 0;
    int actSubID = 0;
    int awardType = 0; ///< A GameDefine::AwardType.
    int awardSubType = 0;
    int count = 0;
    int picType = 0;   ///< A GameDefine::ImageType: the picture of an item, or a named icon.
    std::string picID; ///< The item's number, or the icon's name.
    std::string info;  ///< Shown when the player touches the reward.
};
