#pragma once

#include "model/BaseData.h"

#include <string>

/// A kind of item, and how many of it the player owns.
struct ItemInfo : BaseData
{
    int itemID = 0;      ///< Its picture is "item" and this number.
    std::string note;    ///< What it does.
    std::string useNote; ///< How to use it.
    int fclass = 0;      ///< Decides the tab of the shop.
    std::string name;    ///< Several items share one: look them up by id.
    int subClass = 0;
    int price = 0; ///< In Q-Cash, for one.
    int vipPrice = 0;
    int effectType = 0;
    int online = 0; ///< 1: on sale.
    int canExchange = 0;
    int kind = 0;
    int expireTime = 0;
    int senditemID = 0; ///< The variant that a request may name in its place.
    int directuse = 0;  ///< 1: the storage offers a button to use it.
    int showIndex = 0;
    int discountPrice = 0;

    // The item store writes what follows.
    int count = 0;
    int storageType = 0;
};
