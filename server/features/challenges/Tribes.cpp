#include "server/features/challenges/Tribes.h"

#include "conf/GameDefine.h"
#include "config/VerConfig.h"
#include "net/ProtocolCode.h"
#include "server/battle/Muster.h"
#include "server/features/EquipmentStore.h"
#include "server/features/Prizes.h"
#include "server/features/challenges/Challenger.h"

#include <algorithm>
#include <charconv>

namespace practice
{

namespace
{

constexpr int waitSeconds = 600;
constexpr int allResources = 15;
constexpr int spearMilitia = 109;

enum Type
{
    mountain = 1, ///< The tribes are counted from 1.
    forest,
    steppe,
    question
};

Tribes& tribesOf(const Call& call)
{
    Tribes& tribes = call.lord.states.get<Tribes>();
    if (tribes.day != dayOf(call.world))
    {
        tribes.day = dayOf(call.world);
        tribes.conquests = {};
    }
    return tribes;
}

/// What the hero can do by himself, and what his equipment promises. Gems don't impress anybody here.
int attackOf(const Lord& lord, const Hero& hero)
{
    int attack = hero.attack;
    for (const Equipment& piece : lord.equipment)
    {
        for (const Record& bonus : describeBonuses(piece))
        {
            const bool counts =
                piece.heroId == hero.id && bonus.getInt("proID") == GameDefine::EquipPro_Attack;
            attack += counts ? bonus.getInt("value") : 0;
        }
    }
    return attack;
}

int measureOf(const Lord& lord, const Hero& hero, int tribe)
{
    return tribe == mountain ? hero.grade : tribe == forest ? hero.level : attackOf(lord, hero);
}

/// "5000 X 4": so much of each of the four.
int readAmount(std::string_view text)
{
    int amount = 0;
    std::from_chars(text.data(), text.data() + text.size(), amount);
    return amount;
}

void conquer(Call& call, int tribe)
{
    Tribes& tribes = tribesOf(call);
    int& conquests = tribes.conquests.at(tribe - 1);
    require(conquests == 0, Refusal::tribeConquered);
    require(tribes.nextTime <= call.world.now, Refusal::twoTribes);
    const auto [hero, city] =
        challengerOf(call.lord, call.request.getInt("heroid"), Refusal::heroNotForTribes);

    const VerConfig::TribePrize& prize =
        VerConfig::prizeArr[tribe - 1][VerConfig::tribeTier(tribe, measureOf(call.lord, hero, tribe))];
    const std::vector won{readAmount(prize.res), readAmount(prize.coin), readAmount(prize.soldier)};
    grant(call.world, call.lord, {GameDefine::AwardType_Resource, allResources, won[0]}, &city);
    grant(call.world, call.lord, {GameDefine::AwardType_Coin, 0, won[1]}, &city);
    grant(call.world, call.lord, {GameDefine::AwardType_Troops, spearMilitia, won[2]}, &city);
    learnFromBattle(city, hero, {}); // Nobody falls, but it is a long walk.
    announce(call.world, call.lord, {Change::heroes});
    ++conquests;
    tribes.nextTime = call.world.now + waitSeconds;
    countDeed(call.world, call.lord, Deed::tribe, tribe);
    call.reply.body.set("next", won);
}

void answer(Call& call)
{
    const int type = call.request.getInt("type");
    require(type >= mountain && type <= question, Refusal::noSuchQuest);
    if (type != question)
    {
        conquer(call, type);
    }
    const Tribes& tribes = tribesOf(call);
    int open = 0; // A digit for each.
    for (const int conquests : tribes.conquests)
    {
        open = open * 10 + (conquests == 0 ? 1 : 0);
    }
    call.reply.body.set("nexttime", std::max<std::int64_t>(0, tribes.nextTime - call.world.now))
        .set("remaincount", open);
}

} // namespace

Feature tribes()
{
    return {.name = "tribes", .answers = {{ProtocolCode::Tribe, answer}}};
}

} // namespace practice
