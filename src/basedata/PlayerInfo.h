#pragma once

#include <cstdint>
#include <string>
#include <vector>

class Record;

/// A city as lists of cities show it.
struct SimpleCity
{
    explicit SimpleCity(const Record& city);

    int id;
    std::string name;
    int grid; ///< x * 1000 + y on the world map.
    int attacktime;
};

/// What the game knows about the player who is signed in.
struct PlayerInfo
{
    std::uint32_t id = 0; ///< 0 before the first sign-in.
    std::string key;      ///< Goes along with every request.
    std::string nickName = "-";
    int headid = 0; ///< The portrait, counted from 0 among those of the lord's sex.
    int sex = 0;    ///< 0 male, 1 female.
    int level = 0;
    int rank = 0; ///< The same number as the level, as the player screen shows it.
    int vipLevel = 0;
    int point = 0; ///< Prestige.
    int currentCityID = 0;
    int nationID = 0;           ///< 1 to 7.
    std::uint32_t familyID = 0; ///< The alliance; 0 without one.
    int isPay = 0;              ///< 0: has never paid.
    int trow = 0;
    std::vector<SimpleCity> cityArr;
    std::string familyName;
    int frank = 0; ///< In the alliance.
    int cnum = 0;  ///< Defence.
    int fnum = 0;  ///< Attack.

    /// Takes the player's record. Values that can't be right leave the old ones.
    void update(const Record& playerinfo);

    /// Takes what the player screen shows in addition.
    void setDetails(const Record& panel);

    void setLevel(int newLevel);
    void setCurrentCity(int cityId);
    void setCities(const std::vector<Record>& citys);

private:
    void setNation(int nation);
};
