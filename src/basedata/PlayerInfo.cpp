/*
 * Copies the server's records into the one long-lived player object. update takes the player's own
 * record and setDetails the additions of the player screen; both pass the nation through the same
 * check, so neither can erase a known one with zero.
 */
#include "basedata/PlayerInfo.h"

#include "net/protocol/Record.h"

SimpleCity::SimpleCity(const Record& city)
    : id(city.getInt("id")), name(city.getText("name")), grid(city.getInt("grid")),
      attacktime(city.getInt("attacktime"))
{
}

void PlayerInfo::update(const Record& playerinfo)
{
    id = static_cast<std::uint32_t>(playerinfo.getNumber("id"));
    nickName = playerinfo.getText("name");
    headid = playerinfo.getInt("head");
    sex = playerinfo.getInt("sex");
    setLevel(playerinfo.getInt("rank"));
    vipLevel = playerinfo.getInt("sign");
    const int prestige = playerinfo.getInt("point");
    // Zero or less keeps the old value: 1200 stays 1200 when the record says 0.
    point = prestige > 0 ? prestige : point;
    setNation(playerinfo.getInt("nationid"));
    familyID = static_cast<std::uint32_t>(playerinfo.getNumber("familyid"));
    isPay = playerinfo.getInt("isPay");
    trow = playerinfo.getInt("trow");
}

void PlayerInfo::setDetails(const Record& panel)
{
    familyName = panel.getText("familyname");
    setNation(panel.getInt("nationid"));
    fnum = panel.getInt("fnum");
    cnum = panel.getInt("cnum");
    setCities(panel.getList("citys"));
    frank = panel.getInt("frank");
}

void PlayerInfo::setLevel(int newLevel)
{
    // Only the level is guarded: -1 at level 12 makes the rank -1 and leaves the level 12.
    rank = newLevel;
    level = newLevel >= 0 ? newLevel : level;
}

void PlayerInfo::setCurrentCity(int cityId)
{
    // City ids start above zero, so 0 can't unselect the current city.
    currentCityID = cityId > 0 ? cityId : currentCityID;
}

void PlayerInfo::setCities(const std::vector<Record>& citys)
{
    // The list is replaced, not merged; an empty one leaves no cities.
    cityArr.clear();
    for (const Record& city : citys)
    {
        cityArr.emplace_back(city);
    }
}

void PlayerInfo::setNation(int nation)
{
    nationID = nation > 0 ? nation : nationID;
}
