#pragma once

#include "Tour.h"

/// A tour that leads through several features. It knows the ways between them, which all players take.
class Traveller : public Tour
{
protected:
    /// Opens the land on show around the city where we are.
    void openWorld();

    /// Finds a cell of the land by its place and opens it.
    void goTo(int x, int y);

    /// A button of the main bar, which is wider than the screen.
    void tapInBar(std::string_view button);

    void openMailbox();

    /// Our own alliance.
    void openAlliance();

    /// As its host, names an alliance as an enemy.
    void declareWar(std::string_view enemy);

    /// A door in the town or outside: drags the map along until it can be touched.
    void enter(std::string_view door);

    /// Chooses so many soldiers of a kind in an open list, like "troop_101".
    void take(const std::string& troop, int count);

    /// Chooses an entry of a drum by its place below the one that is selected.
    void choose(std::string_view field, int rowsBelow);

    /// Skips a battle to its result, keeps a picture of that, and closes it.
    void seeBattle(std::string_view result);

    /// For what takes minutes.
    void await(const std::string& what, const std::function<bool()>& hasHappened);

private:
    /// Or until there is nothing more.
    void dragUntilInReach(std::string_view name, engine::Point from, engine::Point to);

    /// Drags what lies at that height to both of its ends, if need be.
    void tapAlong(std::string_view name, float y);
};
