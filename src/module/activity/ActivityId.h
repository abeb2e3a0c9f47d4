#pragma once

/// The gifts for playing, as the server numbers them.
enum ActivityId
{
    ID_LEVEL_UP = 1, ///< Comes by itself and has no icon.
    ID_ONLINE = 2,
    ID_SEVEN_DAY = 3,
    ID_SIGN = 4,
    ID_DAILY_ACTIVE = 5,
    ID_OTHER_ACTIVITY = 6 ///< The timed events.
};
