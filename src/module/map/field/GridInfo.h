#pragma once

#include "net/protocol/Record.h"

#include <string>

/// A cell of the world map and what stands on it.
struct GridInfo
{
    enum Type
    {
        wildLand,
        city,
        camp
    };

    GridInfo() = default;
    explicit GridInfo(const Record& gridinfo)
        : id(gridinfo.getInt("id")), type(gridinfo.getInt("type")), data(gridinfo.getInt("data")),
          name(gridinfo.getText("name")), ower(gridinfo.getInt("ower")),
          owername(gridinfo.getText("owername")), family(gridinfo.getText("family")),
          people(gridinfo.getInt("people")), nationid(gridinfo.getInt("nationid")),
          coin(gridinfo.getInt("coin")), point(gridinfo.getInt("point")),
          playerType(gridinfo.getInt("playerType"))
    {
    }

    int id = 0;   ///< x * 1000 + y
    int type = 0; ///< A Type, or what only newer games know.
    int data = 0; ///< The picture of wild land; a city's id.
    std::string name;
    int ower = 0; ///< Whose city it is.
    std::string owername;
    std::string family; ///< The owner's alliance.
    int people = 0;
    int nationid = 0;   ///< The level of a camp.
    int coin = 0;       ///< Of a camp: its trophies, a bit for each kind.
    int point = 0;      ///< The owner's prestige.
    int playerType = 0; ///< 1: the owner has just begun.
};
