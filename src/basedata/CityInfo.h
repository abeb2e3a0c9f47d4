#pragma once

#include <cstdint>
#include <string>
#include <vector>

class Record;

/// Something that helps or protects a city for a while.
struct CityBuff
{
    int id;
    std::uint32_t time; ///< When it ends, by the server's clock.
};

/// The city that is being shown. Every reply of the server replaces the whole record: keep no reference.
struct CityInfo
{
    CityInfo() = default;
    explicit CityInfo(const Record& cityinfo);

    std::uint32_t cityid = 0;
    std::uint32_t gridid = 0; ///< x * 1000 + y on the world map.
    std::string cityname;

    int food = 0;
    int foodspeed = 0; ///< Each hour.
    int foodmax = 0;
    int fooduse = 0; ///< What the troops eat in an hour.
    int wood = 0;
    int woodspeed = 0;
    int woodmax = 0;
    int iron = 0;
    int ironspeed = 0;
    int ironmax = 0;
    int stone = 0;
    int stonespeed = 0;
    int stonemax = 0;

    int peoplemax = 0;
    int people = 0;
    std::int64_t peopleCanUse = 0;

    std::vector<int> techs; ///< Levels: technologies 33 to 64, then the troops' trainings from 151 on.
    std::vector<int> armys; ///< Troops from 97 on.
    std::vector<int> forts; ///< Fortifications from 65 on.

    // The ids of the tasks in the city's queues.
    std::vector<std::string> buildingqueue;
    std::vector<std::string> techqueue;
    std::vector<std::string> fortqueue;
    std::vector<std::string> armyqueue;

    /// `id`: a BuffKind::Id. When it ends is the server's business.
    bool hasBuff(int id) const;

    std::vector<CityBuff> citybuff;
    int citydefheroID = 0; ///< Who defends the city.
};
