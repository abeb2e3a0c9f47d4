#include "module/tribe/TribeHeroCard.h"

#include "config/ShardConfig.h"
#include "core/view/TextLook.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/player/PlayerInfoLogic.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float border = 6;
constexpr float equipmentY = 124;
constexpr float factsY = 212;

std::string gradeName(int grade)
{
    const auto& names = ShardConfig::statArr;
    return std::string(std::cmp_less(grade, names.size()) && grade >= 0 ? names[grade] : "");
}

std::string cityName(int id)
{
    const auto& cities = PlayerInfoLogic::ins().playerInfo.cityArr;
    const auto city = std::ranges::find(cities, id, &SimpleCity::id);
    return city == cities.end() ? std::to_string(id) : city->name;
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
    const auto value = [this](const auto& text) { return hero ? engine::log::text(text) : "-"; };
    const int attack = hero ? hero->nearattack : 0;
    buildFact("0137022", 0, hero ? hero->name : "-");
    buildFact("0137023", 2, hero ? gradeName(hero->grade) : "-");
    buildFact("0137024", 4, hero ? cityName(hero->city) : "-");
    const TextField& line = buildFact("0137025", 1, value(attack));
    buildFact("0137026", 3, value(hero ? hero->strength : 0));
    buildFact("0137027", 5, value(hero ? hero->level : 0));
    if (hero)
    {
        const Rect written = line.textBounds();
        buildText({.text = "+ " + std::to_string(EquipmentLogic::ins().bonusOf(hero->heroid, "Attack")),
                   .area = {line.x() + written.right() + 8, line.y(), 90, line.height()},
                   .color = parchment::gain,
                   .align = TextAlign::left,
                   .isOneLine = true,
                   .name = "bonus_attack"});
    }
}

/// Two columns, line by line.
TextField& TribeHeroCard::buildFact(std::string_view labelId, int place, const std::string& value)
{
    constexpr float lineHeight = 36;
    constexpr float columnWidth = 250;
    const float x = place % 2 == 0 ? 0 : columnWidth;
    TextField& line = buildText({.area = {x, factsY + lineHeight * static_cast<float>(place / 2),
                                          place % 2 == 0 ? columnWidth - 12 : 480 - columnWidth, lineHeight},
                                 .color = parchment::value,
                                 .align = TextAlign::left,
                                 .isOneLine = true});
    showFact(line, L(labelId), value);
    return line;
}
