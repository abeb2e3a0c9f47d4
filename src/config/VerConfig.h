#pragma once

#include <algorithm>
#include <array>
#include <cstdint>
#include <string_view>

/// Limits and prizes that hold for the whole game.
struct VerConfig
{
    static constexpr int MaxQueueItemBuild = 1;
    static constexpr int MaxVipQueueItemBuild = 3;
    static constexpr int MaxQueueItemZhenBing = 10;  ///< Troops.
    static constexpr int MaxQueueItemChengFang = 10; ///< Fortifications.
    static constexpr int MaxQueueItemKeJi = 10;      ///< Technologies.

    static constexpr std::string_view RESTRICT = "_a-zA-Z0-9"; ///< What may be typed into a name.
    static constexpr int ARMY_MAX_NUM = -1;                    ///< No limit.
    static constexpr int DEFENCE_MAX_NUM = -1;

    static constexpr unsigned NEWUSER_PROTECT_TIMES = 604800; ///< Seconds: a week.
    static constexpr int GAME_TIME_OFFSET = -28800; ///< Seconds from UTC to the clock that players read.

    /// What a camp on the world map may hold, by its prize level from 1 to 5.
    static constexpr std::array<std::string_view, 6> RoundCoin{"",          "(20~60)",    "(70~160)",
                                                               "(250~550)", "(700~1400)", "(1500~2700)"};
    static constexpr std::array<std::string_view, 6> RoundRes{
        "", "(300~1350)", "(1500~3000)", "(5000~11250)", "(12500~20000)", "(25000~50000)"};

    /// What a tribe pays to a hero of some grade, level or attack.
    struct TribePrize
    {
        std::string_view level;
        std::string_view res;
        std::string_view coin;
        std::string_view soldier;
    };

    /// The prizes of the three tribes.
    static constexpr std::array<std::array<TribePrize, 6>, 3> prizeArr{{
        {{{"Junior", "5000 X 4", "70", "20"},
          {"Intermediate", "5000 X 4", "100", "20"},
          {"Senior", "5000 X 4", "140", "20"},
          {"Famous", "5000 X 4", "190", "20"},
          {"Legend", "5000 X 4", "250", "20"},
          {"Super/Mythic", "5000 X 4", "320", "20"}}},
        {{{"0-25", "12000 X 4", "40", "20"},
          {"26-50", "24000 X 4", "40", "20"},
          {"51-75", "37000 X 4", "40", "20"},
          {"76-100", "51000 X 4", "40", "20"},
          {"101-125", "66000 X 4", "40", "20"},
          {"126-150", "82000 X 4", "40", "20"}}},
        {{{"1-500", "5000 X 4", "40", "40"},
          {"501-1500", "5000 X 4", "40", "50"},
          {"1501-3000", "5000 X 4", "40", "70"},
          {"3001-4500", "5000 X 4", "40", "100"},
          {"4500-6500", "5000 X 4", "40", "140"},
          {"6500-1000000", "5000 X 4", "40", "190"}}},
    }};

    /// Which of a tribe's prizes a hero earns, from 0. The tribes are counted from 1, and each measures
    /// something else: the first a hero's grade, the second the level, the third the attack.
    static constexpr int tribeTier(int tribe, std::int64_t measure)
    {
        constexpr std::array<std::array<int, 5>, 3> nextTiers{
            {{2, 3, 4, 5, 6}, {26, 51, 76, 101, 126}, {501, 1501, 3001, 4501, 6501}}};
        return static_cast<int>(
            std::ranges::count_if(nextTiers[tribe - 1], [measure](int from) { return measure >= from; }));
    }
};
