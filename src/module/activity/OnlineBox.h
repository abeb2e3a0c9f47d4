#pragma once

#include "module/activity/award/AwardData.h"

#include <optional>
#include <string>

/// Counts down to the next box for playing. Only time in the game counts.
class OnlineBox
{
public:
    enum Type
    {
        TYPE_0,
        TYPE_5, ///< Minutes to wait.
        TYPE_15,
        TYPE_30
    };

    /// A box that we wait for already goes on as it is.
    void start(int type);

    /// A second has passed.
    void tick();

    int type() const { return current; }
    bool isOpen() const { return isReady; }

    /// "04:59"; nothing before the first second.
    std::string text() const;

    /// What is in the box, if there is one.
    std::optional<AwardData> award() const;

private:
    int current = -1; ///< Not known yet. Above the last type all boxes of the day are open.
    int countDown = 0;
    bool isReady = false;
    bool hasBegun = false;
};
