#pragma once

#include "core/Singleton.h"
#include "engine/Geometry.h"

#include <cstdint>
#include <string>

/// Small conversions that many screens share: cells of the world map, dates and chat times, and the names and
/// pictures of rewards. Nothing here fails: what has no name or picture gets the empty text.
class Tool : public Singleton<Tool>
{
public:
    engine::Point toPoint(std::int32_t gridId) const;
    std::string gridId2String(std::int32_t gridId) const; ///< "(123,456)".

    /// "2014-05-13 08:53:20" on the clock that all players share, see GameClock.
    std::string getDateStr(double iTime, bool showYear = true) const;
    std::string getDateStrChat(double iTime) const; ///< "08:53".

    /// The name of a reward or a traded good, by its award type and its number within the type.
    std::string getGoodsName(int type, int subtype = 0) const;
    std::string toMaterilName(int id) const;

    /// The texture of a reward's icon.
    std::string getPicName(int type, int id) const;
};
