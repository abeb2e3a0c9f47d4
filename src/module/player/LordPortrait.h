#pragma once

#include "Assets.h"

#include <algorithm>
#include <string>

/// What a lord looks like; `headId` counts from 0. Somebody has to hold the pictures of Assets::playerInfo.
inline engine::TexturePtr lordPortrait(bool isFemale, int headId)
{
    constexpr int last = 4;
    return Assets::getTexture((isFemale ? "pic_female_" : "pic_male_") +
                              std::to_string(std::clamp(headId, 0, last) + 1));
}
