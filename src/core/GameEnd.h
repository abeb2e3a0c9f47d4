#pragma once

#include <functional>

/// What is there once for the whole game goes with it. A phone may well start the next game in the same
/// process, and that one must find nothing of the last.
class GameEnd
{
public:
    /// Runs a call when the game closes; what was begun last ends first.
    static void then(std::function<void()> call);

    /// Closes the game.
    static void run();
};
