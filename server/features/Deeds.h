#pragma once

#include "server/world/World.h"

namespace practice
{

/// What quests and rewards for the day's work count. World files keep the numbers, so they never change.
enum class Deed
{
    build = 1,    ///< Which: the building. The count is 1 for each level.
    research = 2, ///< Which: the technology.
    train = 3,    ///< Which: the training.
    recruit = 4,  ///< Which: the kind of soldiers.
    fortify = 5,  ///< Which: the kind of fortification.
    useItem = 6,  ///< Which: the item.
    buyItem = 7,  ///< Which: the item.
    sendMail = 8,
    finishQuest = 9, ///< Which: the quest.
    hireHero = 10,
    login = 11,

    // Of the world beyond the walls.
    attackCamp = 20, ///< Won. Which: the camp's level.
    attackCity = 21, ///< Won.
    transport = 22,
    foundCity = 23,

    // Of heroes and their equipment.
    trainHero = 30,
    enhance = 31,
    transmute = 32,

    // Of games and challenges.
    roulette = 40,
    furnace = 41,
    tribe = 42,
    tower = 43,
    force = 44
};

/// Whatever succeeds is counted here, for an order before its reply leaves.
void countDeed(World& world, Lord& lord, Deed deed, int which = 0, int count = 1);

/// How often a lord has done it, ever. It only grows: whoever counts for a day or a quest remembers where
/// that began.
int countOf(const Lord& lord, Deed deed);
int countOf(const Lord& lord, Deed deed, int which);

} // namespace practice
