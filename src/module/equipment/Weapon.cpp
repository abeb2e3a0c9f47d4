#include "module/equipment/Weapon.h"

Weapon::Weapon(const Record& piece)
    : weaponid(piece.getInt("weaponid")), configid(piece.getInt("configid")), name(piece.getText("name")),
      photoid(piece.getInt("photoid")), type(piece.getInt("type")), grade(piece.getInt("grade")),
      level(piece.getInt("level")), needrank(piece.getInt("needrank")), heroid(piece.getInt("heroid"))
{
    for (const Record& bonus : piece.getList("propertys"))
    {
        propertys.push_back({bonus.getInt("proID"), bonus.getText("name"), bonus.getInt("value")});
    }
    for (const Record& socket : piece.getList("holeinfos"))
    {
        holeinfos.push_back({socket.getInt("gemitemid"), socket.getInt("gemproperty")});
    }
}
