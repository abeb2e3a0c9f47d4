#include "module/hero/HeroPlaces.h"

#include <algorithm>

namespace
{

std::string shortNumber(int number)
{
    return number <= 1000 ? std::to_string(number) : std::to_string((number + 999) / 1000) + "K";
}

} // namespace

std::vector<Place> placesOf(const std::vector<HeroPtr>& heroes)
{
    std::vector<Place> places;
    for (const HeroPtr& hero : heroes)
    {
        places.push_back({.picture = "hero_" + std::to_string(hero->photoid),
                          .name = "hero_" + std::to_string(hero->heroid),
                          .isGrey = hero->isCaptured(),
                          .badge = hero->trainmode > 0 ? "trea_icon_trainning" : ""});
    }
    return places;
}

std::string experienceText(const HeroBaseInfo& hero)
{
    const auto& levels = GameDefine::HeroLevelExp;
    if (hero.level < 0 || hero.level + 1 >= static_cast<int>(levels.size()))
    {
        return shortNumber(hero.exprience); // There is no next level to learn for.
    }
    return shortNumber(hero.exprience - hero.needexprience) + "/" +
           shortNumber(levels[hero.level + 1] - levels[hero.level]);
}
