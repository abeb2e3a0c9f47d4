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

    /// The same while the server drops, delays and refuses. Afterwards all is well again.
    void playInTrouble(int moves);

private:
    void dropConnection() { server.game.drop(); }
    void refuseConnections() { server.game.trouble.refusesConnections = true; }
    void delayAnswers() { server.game.trouble.delayMilliseconds = pick(8000); }
    void sendCrumbs() { server.game.trouble.largestChunk = static_cast<std::size_t>(pick(20)) + 1; }
    void refuseRequests();
    void ignoreRequests();

    void touchButton();
    void touchAnywhere();
    void swipeAnywhere();
    void typeSomething();
    void rest();
    void lookAway();
    void loseContext();

    int pick(int count) { return std::uniform_int_distribution(0, count - 1)(random); }
    engine::Point pickPoint();

    template<class List>
    const auto& pickFrom(const List& list)
    {
        return list.at(static_cast<std::size_t>(pick(static_cast<int>(list.size()))));
    }

    std::mt19937 random;
};
