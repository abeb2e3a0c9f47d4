#pragma once

#include "model/ShardInfo.h"

#include <array>
#include <string>
#include <string_view>
#include <vector>

/// Every kind of shard.
class ShardConfig
{
public:
    static std::vector<ShardInfo>& ShardArr();

    /// Null when there is no such shard.
    static const ShardInfo* find(int id);

    /// The texture's number; 0 when there is no such shard.
    static int getShardPicID(int id);

    /// As the screens of heroes call it; the two highest have a name only here.
    static std::string nameOfGrade(int grade);

    static constexpr std::array<std::string_view, 6> panArr{"Attack",      "Defense", "Anti-Scout",
                                                            "Informatics", "Speed",   "Load"};
    static constexpr std::array<std::string_view, 9> statArr{
        "", "Common", "Uncommon", "Rare", "Famous", "Legend", "Super", "Special", "Mythic"};
};
