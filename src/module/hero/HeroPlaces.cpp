#include "module/hero/HeroPlaces.h"

#include "utils/NumUtil.h"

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
    if (hero.level < 0 || hero.level >= static_cast<int>(levels.size()) - 1)
    {
        return NumUtil::roundUpToK(hero.exprience); // There is no next level to learn for.
    }
    return NumUtil::roundUpToK(std::int64_t{hero.exprience} - hero.needexprience) + "/" +
           NumUtil::roundUpToK(levels[hero.level + 1] - levels[hero.level]);
}
