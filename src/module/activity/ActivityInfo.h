#pragma once

#include "net/protocol/Record.h"

#include <optional>
#include <vector>

// How the player stands with the gifts for playing. Boxes and phases are counted from 0.

/// The gifts for the player's first seven days.
struct SevenDayInfo
{
    int day = 0; ///< How many days the player has been here.
    std::vector<int> boxs;

    explicit SevenDayInfo(const Record& reply);

    bool isReached(int box) const { return box < day; }
    bool isOpen(int box) const { return boxs.at(box) != 0; }

    /// The one to open next; nothing while none waits.
    std::optional<int> nextBox() const;
};

/// The rewards for coming by.
struct SignInfo
{
    int day = 0; ///< Of the run, counted from 1.
    bool isSignEnabled = false;

    explicit SignInfo(const Record& reply);

    bool isReached(int box) const { return box < day; }
    bool isOpen(int box) const { return box < day - (isSignEnabled ? 1 : 0); }
};

/// The points for the day's deeds.
struct DailyActiveInfo
{
    static constexpr int phaseCount = 5;

    enum class Phase
    {
        received,
        unreached,
        ready, ///< Its reward can be received.
        reached
    };

    int points = 0;
    int times = 0; ///< How many rewards have been received.
    bool isRewardWaiting = false;
    std::vector<Record> activities; ///< The finished ones first.
    std::vector<Record> rewards;    ///< By the phases.

    explicit DailyActiveInfo(const Record& reply);

    /// How many points a phase needs.
    static int threshold(int phase) { return 20 * (phase + 1); }
    Phase state(int phase) const;
};
