#pragma once

#include "server/world/World.h"

struct CSTRankInfo;

/// What a city has, gains and needs, by the same tables as the game's.
namespace practice::economy
{

/// The row of the level that a construct reaches next; null at its top.
const CSTRankInfo* findLevel(int construct, int level);

/// Of several buildings of a kind the highest.
int levelOf(const City& city, int construct);

/// Where a city keeps the level of a technology or of a training.
int techIndex(int construct);

/// How many soldiers or fortifications of that kind a city has.
int& unitsOf(City& city, int construct);

/// Level 0 leaves the lot empty.
void setLevel(City& city, int building, int lot, int level);

/// How strong a building's or technology's effect is at its present level.
int effectOf(const City& city, int construct);

int hourlyGain(const City& city, Resource resource);
int hourlyFood(const City& city); ///< What the troops eat.
int capacity(const City& city);
int peopleLimit(const City& city);
int peopleAtWork(const City& city);

/// Brings the stock up to date. Whoever reads or changes it, or what it grows by, does this first.
void gather(City& city, std::int64_t now);

/// The cost of reaching a level, or of so many units.
Amounts costOf(const CSTRankInfo& level, int amount = 1);
bool canPay(const City& city, const Amounts& cost);
void pay(City& city, const Amounts& cost);

/// What fields and transports bring: never more than the stores hold, unless they hold more already.
void receive(City& city, Resource resource, double amount);

/// What a lord has won, paid for or gets back. It finds room in full stores, too: nothing is thrown away.
/// A negative amount takes away, as far as there is something.
void store(City& city, Resource resource, double amount);
void store(City& city, const Amounts& amounts);

} // namespace practice::economy
