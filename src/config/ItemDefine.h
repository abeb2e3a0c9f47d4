#pragma once

/// The numbers of items that do something which no other does.
struct ItemDefine
{
    static constexpr int AdvancedTeleporter = 118; ///< Moves a city where its owner wants.
    static constexpr int RandomTeleporter = 134;   ///< Moves a city anywhere.
    static constexpr int LuckyCard = 250;          ///< Lets its owner turn the roulette once.
};
