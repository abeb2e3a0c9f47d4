#pragma once

#include "Curiosity.h"
#include "Tour.h"

#include <map>
#include <memory>
#include <optional>
#include <random>
#include <set>
#include <string>
#include <vector>

/// Touches, swipes and types without a plan, and takes its time; what it doesn't know yet draws it most. It
/// finds crashes, overlays that stay and screens that can't be left or reached. TOUR_SEED chooses another
/// game; the same one plays the same game again.
class RandomPlayer : public Tour
{
protected:
    RandomPlayer();

    void play(int moves);

    /// The same while the server drops, delays and refuses. Afterwards all is well again.
    void playInTrouble(int moves);

    /// Plays from the town, with and without trouble, and comes home after each round. TOUR_ROUNDS makes it
    /// longer.
    void explore(int rounds, const std::string& account = "");

    /// Goes back to the home screen. Who has signed out signs in again.
    void comeHome(const std::string& account = "");

    /// Plays against a server in a bad mood. TOUR_ROUNDS makes it longer, too.
    void endure(int rounds, const std::string& account);

    /// Prints which screens it has seen, and which of the game's screens it has not.
    void tellScreens() const;

private:
    void meetFate(); ///< What happens to lords in weeks and months.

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
    std::vector<engine::DisplayObject*> buttonsInReach();
    std::shared_ptr<engine::DisplayObject> mostInterestingButton();
    bool isOnStage(const engine::DisplayObject& object);
    const engine::Container* groundOf(const engine::DisplayObject& object);
    std::optional<engine::Point> gripOn(const engine::Container& ground);
    void pullCloser(const engine::DisplayObject& button);

    template<class List>
    const auto& pickFrom(const List& list)
    {
        return list.at(static_cast<std::size_t>(pick(static_cast<int>(list.size()))));
    }

    std::mt19937 random;
    Curiosity curiosity;
    std::map<std::string, int> touches; ///< Of each row of a list, by its name.
    std::set<std::string> seenViews;
};
