#pragma once

#include "server/Feature.h"

namespace practice
{

/// Resources that somebody sells for coins.
struct Offer
{
    int id = 0;
    int seller = 0; ///< The lord's id.
    int city = 0;   ///< Where the goods come from.
    int resource = food;
    int amount = 0;
    int price = 0; ///< For all of it.
    std::int64_t time = 0;

    SAVED_FIELDS(Offer, id, seller, city, resource, amount, price, time)
};

/// The market of a zone.
struct Bourse
{
    std::vector<Offer> offers; ///< Of the players.
    std::set<int> soldOut;     ///< Ids of what neighbours have sold; the latest.

    SAVED_FIELDS(Bourse, offers, soldOut)
};

/// All that is for sale in a zone, the players' first.
std::vector<Offer> offersIn(World& world, int zone);

/// Lords sell each other what their fields bring.
Feature trade();

} // namespace practice
