#pragma once

#include "net/protocol/Record.h"

#include <string>

/// Something that the player has won, or may win.
struct PrizeVO
{
    PrizeVO() = default;
    PrizeVO(int prizeId, int awardType, int amount, std::string name)
        : id(prizeId), type(awardType), count(amount), info(std::move(name))
    {
    }
    explicit PrizeVO(const Record& prizeitem)
        : PrizeVO(prizeitem.getInt("id"), prizeitem.getInt("type"), prizeitem.getInt("count"),
                  prizeitem.getText("info"))
    {
    }

    int id = 0;   ///< Of resources the bits, see GameDefine::AwardResource.
    int type = 0; ///< A GameDefine::AwardType.
    int count = 0;
    std::string info;
};
