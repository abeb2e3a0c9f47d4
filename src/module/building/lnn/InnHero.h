#pragma once

#include "net/protocol/Record.h"

#include <string>

/// Somebody at the inn who looks for a lord.
struct InnHero
{
    explicit InnHero(const Record& innheroinfo)
        : configid(innheroinfo.getInt("configid")), level(innheroinfo.getInt("level")),
          name(innheroinfo.getText("name")), picid(innheroinfo.getInt("picid")),
          star(innheroinfo.getInt("star")), gift(innheroinfo.getInt("gift")),
          nearattack(innheroinfo.getInt("nearattack")), neardef(innheroinfo.getInt("neardef")),
          speed(innheroinfo.getInt("speed")), flex(innheroinfo.getInt("flex"))
    {
    }

    int configid; ///< 0: hired, and the chair is empty.
    int level;
    std::string name;
    int picid; ///< The portrait is "hero_" and this number.
    int star;  ///< The grade, see GameDefine::IntelligenceName.
    int gift;  ///< Aptitude.
    int nearattack;
    int neardef;
    int speed;
    int flex;
};
