#include "module/tribe/TribeHeroCard.h"

#include "config/ShardConfig.h"
#include "core/view/TextLook.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>
#include <utility>

namespace
{

constexpr float border = 6;
constexpr float equipmentY = 124;
constexpr float factsY = 212;

std::string cityName(int id)
{
    const auto& cities = PlayerInfoLogic::ins().playerInfo.cityArr;
    const auto city = std::ranges::find(cities, id, &SimpleCity::id);
    return city == cities.end() ? std::to_string(id) : city->name;
}

/// What the card tells of a hero: two columns, line by line.
constexpr std::array labels{"0137022", "0137025", "0137023", "0137026", "0137024", "0137027"};
constexpr std::size_t attackPlace = 1;

std::array<std::string, labels.size()> factsOf(const HeroBaseInfo& hero)
{
    return {hero.name,
            NumUtil::withCommas(hero.nearattack),
            ShardConfig::nameOfGrade(hero.grade),
            std::to_string(hero.strength),
            cityName(hero.city),
            std::to_string(hero.level)};
}

} // namespace

TribeHeroCard::TribeHeroCard(HeroPtr whom) : hero(std::move(whom))
{
}

void TribeHeroCard::initUI()
{
    View::initUI();
    setTouchable(false);
    if (hero)
    {
        buildImage("hero_" + std::to_string(hero->photoid), border, border);
    }
    buildImage(hero ? "comp_item_bg" : "comp_item_bg2");
    if (!hero)
    {
        buildImage("comp_no_hero", border, border);
    }
    buildEquipment();
    buildFacts();
}

/// Nothing but the pieces themselves tells for certain who wears them at the moment.
void TribeHeroCard::buildEquipment()
{
    constexpr int places = 6;
    constexpr float pitch = 81.5F;
    constexpr float scale = 0.7F;
    std::vector<int> pictures;
    for (const WeaponPtr& piece : EquipmentLogic::ins().equipmentArr)
    {
        if (hero && piece->heroid == hero->heroid)
        {
            pictures.push_back(piece->photoid);
        }
    }
    for (int place = 0; place < places; ++place)
    {
        auto& frame = addChild<Container>();
        frame.setPosition(pitch * static_cast<float>(place), equipmentY);
        frame.setScale(scale);
        const bool isWorn = std::cmp_less(place, pictures.size());
        if (isWorn)
        {
            buildImage({.picture = "trea_" + std::to_string(pictures[place]),
                        .x = border,
                        .y = border,
                        .parent = &frame});
        }
        buildImage({.picture = isWorn ? "comp_item_bg" : "comp_item_bg2", .parent = &frame});
    }
}

void TribeHeroCard::buildFacts()
{
    std::array<std::string, labels.size()> facts;
    facts.fill("-");
    if (hero)
    {
        facts = factsOf(*hero);
    }
    for (std::size_t place = 0; place < facts.size(); ++place)
    {
        const TextField& line = buildFact(place, facts[place]);
        if (hero && place == attackPlace)
        {
            buildBonus(line);
        }
    }
}

TextField& TribeHeroCard::buildFact(std::size_t place, const std::string& value)
{
    constexpr float lineHeight = 36;
    constexpr float columnWidth = 250;
    const bool isLeft = place % 2 == 0;
    TextField& line =
        buildText({.area = {isLeft ? 0 : columnWidth, factsY + lineHeight * static_cast<float>(place / 2),
                            isLeft ? columnWidth - 12 : 480 - columnWidth, lineHeight},
                   .color = parchment::value,
                   .align = TextAlign::left,
                   .isOneLine = true});
    showFact(line, L(labels[place]), value);
    return line;
}

/// What the equipment adds to the attack.
void TribeHeroCard::buildBonus(const TextField& attack)
{
    buildText({.text = "+ " + NumUtil::withCommas(EquipmentLogic::ins().bonusOf(hero->heroid, "Attack")),
               .area = {attack.x() + attack.textBounds().right() + 8, attack.y(), 90, attack.height()},
               .color = parchment::gain,
               .align = TextAlign::left,
               .isOneLine = true,
               .name = "bonus_attack"});
}
