#pragma once

#include "conf/GameDefine.h"
#include "net/protocol/Record.h"

#include <memory>
#include <string>

/// One of the player's heroes, with the names of the server's record. Times are seconds of its clock.
struct HeroBaseInfo
{
    explicit HeroBaseInfo(const Record& hero)
        : heroid(hero.getInt("heroid")), name(hero.getText("name")), level(hero.getInt("level")),
          photoid(hero.getInt("photoid")), strength(hero.getInt("strength")),
          exprience(hero.getInt("exprience")), needexprience(hero.getInt("needexprience")),
          city(hero.getInt("city")), status(hero.getInt("status")), grade(hero.getInt("grade")),
          leader(hero.getInt("leader")), agility(hero.getInt("agility")),
          nearattack(hero.getInt("nearattack")), neardefence(hero.getInt("neardefence")),
          speed(hero.getInt("speed")), afford(hero.getInt("afford")), gift(hero.getInt("gift")),
          trainStarTime(hero.getInt("trainStarTime")), traintime(hero.getInt("traintime")),
          trainmode(hero.getInt("trainmode"))
    {
    }

    bool isCaptured() const { return status == GameDefine::HeroStatus_NoActive; }

    int heroid;
    std::string name;
    int level;         ///< 0 to 150, see GameDefine::HeroLevelExp.
    int photoid;       ///< The portrait is "hero_" and this number.
    int strength;      ///< Energy.
    int exprience;     ///< All that was ever learnt …
    int needexprience; ///< … of which this much went into the levels so far.
    int city;          ///< 0: the player's first city.
    int status;        ///< A GameDefine::HeroState.
    int grade;         ///< From 1, see GameDefine::IntelligenceName.
    int leader;        ///< Command.
    int agility;
    int nearattack;
    int neardefence;
    int speed;
    int afford; ///< Load.
    int gift;   ///< Aptitude.
    int trainStarTime;
    int traintime; ///< When the training ends; 0 without one.
    int trainmode; ///< 0: none. 1 and 2 were paid with coins and can be switched to a faster rate.
};

/// Screens may still hold a hero whom a new list has replaced.
using HeroPtr = std::shared_ptr<const HeroBaseInfo>;
