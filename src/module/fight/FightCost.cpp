/*
 * Adds up what the player's side brought into a battle and lost there, and shows both with the
 * remainder. The constructor does all the counting, for the side that FightLogic takes for the
 * player's; initUI only draws from start and lost. A battle of type force gets a grade beside the
 * troops picture, while for other types the picture is centered.
 */
#include "module/fight/FightCost.h"

#include "module/fight/FightLogic.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>

namespace
{

struct Grade
{
    double below; ///< Of the troops that were lost.
    std::string_view name;
};

// Must stay in rising order, since gradeOf takes the first limit above the lost part. The limits
// are exclusive: 5 lost of 100 is not below 0.05 and gives "a".
constexpr std::array grades{Grade{0.01, "sss"}, Grade{0.03, "ss"}, Grade{0.05, "s"}, Grade{0.1, "a"},
                            Grade{0.3, "b"},    Grade{0.5, "c"},   Grade{0.7, "d"}};
constexpr std::string_view worstGrade = "e";

std::string_view gradeOf(double lostPart)
{
    const auto* const grade =
        std::ranges::find_if(grades, [lostPart](const Grade& each) { return lostPart < each.below; });
    return grade == grades.end() ? worstGrade : grade->name;
}

} // namespace

FightCost::FightCost(const engine::AssetManager& pictures, const FightVO& battle)
    : assets(pictures), isGraded(battle.type == FightVO::force)
{
    const bool isInvader = FightLogic::ins().invaderIsMe(battle);
    const std::vector<int>& before = isInvader ? battle.aSoldierInit : battle.dSoldierInit;
    const std::vector<int>& dead = isInvader ? battle.aSoldierDead : battle.dSoldierDead;
    for (std::size_t kind = 0; kind < before.size(); ++kind)
    {
        // Keeps lost between 0 and start, so the survivors cannot fall below zero. With 100 and 50
        // before and 20 and 70 dead, start is 150 and lost is 20 + 50 = 70. A kind without an
        // entry among the dead has lost nobody.
        const int count = std::max(0, before[kind]);
        start += count;
        lost += kind < dead.size() ? std::clamp(dead[kind], 0, count) : 0;
    }
}

void FightCost::initUI()
{
    constexpr float headingHeight = 40;
    const auto width = static_cast<float>(stageW);
    buildText({.text = "Troops:",
               .area = {0, -headingHeight, width, headingHeight},
               .size = 24,
               .color = wood::label});
    buildImage(assets.texture("result_hr"), width / 4, 0, width / 2);
    Image& troops = buildImage(assets.texture("result_troop"), 80, 14);
    if (isGraded)
    {
        buildGrade(troops);
    }
    else
    {
        troops.setX((width - troops.width()) / 2);
    }
    buildNumbers();
}

void FightCost::buildGrade(const Image& troops)
{
    // A side without troops counts as wholly lost and gets the worst grade, which also avoids a
    // division by zero.
    const double lostPart = start > 0 ? static_cast<double>(lost) / static_cast<double>(start) : 1;
    buildImage(assets.texture("result_level_" + std::string(gradeOf(lostPart))),
               troops.x() + troops.width() + 20, troops.y() + 20);
}

void FightCost::buildNumbers()
{
    constexpr float columnWidth = 150;
    struct Figure
    {
        std::string_view captionId;
        std::int64_t count;
        engine::Color color;
    };
    // Centers the three columns: a stage 640 wide would put them at 95, 245 and 395.
    float x = (static_cast<float>(stageW) - 3 * columnWidth) / 2;
    for (const Figure& figure :
         {Figure{"0152020", start, wood::value}, Figure{"0152021", lost, wood::warning},
          Figure{"0152029", start - lost, wood::gain}})
    {
        buildText({.text = NumUtil::withCommas(figure.count),
                   .area = {x, 124, columnWidth, 32},
                   .size = 24,
                   .color = figure.color,
                   .isOneLine = true});
        buildText({.text = L(figure.captionId),
                   .area = {x, 154, columnWidth, 26},
                   .size = 18,
                   .color = wood::label});
        x += columnWidth;
    }
}
