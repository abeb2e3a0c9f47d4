#pragma once

#include "net/protocol/Record.h"

#include <memory>
#include <string>
#include <vector>

/// A bonus of a piece of equipment, which the server names: "Attack", "Speed Up".
struct Property
{
    int proID = 0; ///< A GameDefine::EquipmentProperty.
    std::string name;
    int value = 0;
};

struct EquipmentHoldInfo
{
    static constexpr int closed = -1; ///< Not drilled yet.
    static constexpr int empty = 0;

    int gemitemid = closed; ///< Or the item that is set in it.
    int gemproperty = 0;    ///< What the gem adds.
};

/// One of the player's pieces of equipment, with the names of the server's record.
struct Weapon
{
    explicit Weapon(const Record& piece);

    int weaponid;
    int configid; ///< Of the piece in the workshop's shop.
    std::string name;
    int photoid; ///< The picture is "trea_" and this number.
    int type;    ///< Where a hero wears it, see GameDefine::EquipmentPosition.
    int grade;   ///< From 1, see GameDefine::EquipmentStatus.
    int level;
    int needrank; ///< The hero's level must be above it.
    int heroid;   ///< Who wears it; 0: nobody.
    std::vector<Property> propertys;
    std::vector<EquipmentHoldInfo> holeinfos; ///< Its sockets.
};

/// Screens may still hold a piece which a new list has replaced.
using WeaponPtr = std::shared_ptr<const Weapon>;
