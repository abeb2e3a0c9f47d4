/*
 * Turns one city record of the server into plain fields. The constructor copies the numbers, texts
 * and queues, works out the free people and then collects the buffs, which hasBuff searches.
 */
#include "basedata/CityInfo.h"

#include "net/protocol/Record.h"

#include <algorithm>

// Members are initialised in the order of their declaration, so peoplemax and people must stay
// declared before peopleCanUse, which is derived from them. The subtraction is done in 64 bits so
// that it can't overflow, and it may go below zero: 500 at most with 620 present gives -120.
CityInfo::CityInfo(const Record& cityinfo)
    : cityid(static_cast<std::uint32_t>(cityinfo.getNumber("cityid"))),
      gridid(static_cast<std::uint32_t>(cityinfo.getNumber("gridid"))),
      cityname(cityinfo.getText("cityname")), food(cityinfo.getInt("food")),
      foodspeed(cityinfo.getInt("foodspeed")), foodmax(cityinfo.getInt("foodmax")),
      fooduse(cityinfo.getInt("fooduse")), wood(cityinfo.getInt("wood")),
      woodspeed(cityinfo.getInt("woodspeed")), woodmax(cityinfo.getInt("woodmax")),
      iron(cityinfo.getInt("iron")), ironspeed(cityinfo.getInt("ironspeed")),
      ironmax(cityinfo.getInt("ironmax")), stone(cityinfo.getInt("stone")),
      stonespeed(cityinfo.getInt("stonespeed")), stonemax(cityinfo.getInt("stonemax")),
      peoplemax(cityinfo.getInt("peoplemax")), people(cityinfo.getInt("people")),
      peopleCanUse(std::int64_t{peoplemax} - people), techs(cityinfo.getInts("techs")),
      armys(cityinfo.getInts("armys")), forts(cityinfo.getInts("forts")),
      buildingqueue(cityinfo.getTexts("buildingqueue")), techqueue(cityinfo.getTexts("techqueue")),
      fortqueue(cityinfo.getTexts("fortqueue")), armyqueue(cityinfo.getTexts("armyqueue")),
      citydefheroID(cityinfo.getInt("citydefheroID"))
{
    for (const Record& buff : cityinfo.getRecord("citybuff").getList("buff"))
    {
        citybuff.push_back({buff.getInt("id"), static_cast<std::uint32_t>(buff.getNumber("time"))});
    }
}

bool CityInfo::hasBuff(int id) const
{
    // Compares ids only. A buff whose time has passed still counts until a new record replaces
    // this one.
    return std::ranges::find(citybuff, id, &CityBuff::id) != citybuff.end();
}
