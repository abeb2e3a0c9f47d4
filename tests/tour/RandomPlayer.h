#pragma once

#include "Tour.h"

#include <random>

/// Touches, swipes and types without a plan, and takes its time. It finds crashes, overlays that stay and
/// screens that can't be left. TOUR_SEED chooses another game; the same one plays the same game again.
class RandomPlayer : public Tour
{
protected:
    RandomPlayer();

    void play(int moves);

private:
    void touchButton();
    void touchAnywhere();
    void swipeAnywhere();
    void typeSomething();
    void rest();
    void lookAway();
    void loseContext();

    int pick(int count) { return std::uniform_int_distribution(0, count - 1)(random); }
    engine::Point pickPoint();

    std::mt19937 random;
};
