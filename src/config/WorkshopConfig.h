#pragma once

#include <cstdint>
#include <span>

/// What the workshop asks for, what it gives, and how often it fails. The screens show it, and the server
/// keeps to it.
namespace WorkshopConfig
{

// Enhancing.
inline constexpr int topLevel = 19;
inline constexpr int mostStones = 4;
inline constexpr int magicWand = 140;

/// The stone that a piece of that level takes; 0: none.
int stoneFor(int level);

/// In percent, at most 100. Nothing raises a piece of the top level.
int chance(int level, int stones, bool hasWand);

constexpr std::int64_t enhancingCost(int level)
{
    return (std::int64_t{level} + 1) * 100;
}

/// Some pieces are too good for any smith.
bool canBeEnhanced(int configid);

// Trading.

/// Whether a workshop of that level doesn't sell a piece yet.
bool isLocked(int needrank, int workshopLevel);

/// What the smith pays, in coins.
int sellingPrice(int configid, int grade, int level);

// Sockets and gems.
inline constexpr int socketCount = 3;
inline constexpr int gemsForNext = 4; ///< So many equal gems make one of the next level.

struct DrillingCost
{
    enum Type
    {
        material = 3,
        item = 4
    };

    Type type;
    int id;
    int count;
};

/// By the number of sockets that are open already. Nothing when all are.
std::span<const DrillingCost> drillingCosts(int openSockets);

enum class Gem
{
    none,
    attack,
    defense,
    speed
};

/// The family of an item.
Gem gemFamily(int itemID);

/// From 1 to 5; 0 when the item is no gem.
int gemLevel(int itemID);
inline constexpr int topGemLevel = 5;

/// What may be set into pieces for that place, a number of GameDefine::EquipmentPosition.
Gem gemFor(int place);

} // namespace WorkshopConfig
