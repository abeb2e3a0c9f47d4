#include "module/activity/award/Celebration.h"

#include "core/view/View.h"

#include <cmath>
#include <numbers>
#include <span>

namespace
{

constexpr double secondsPerTurn = 5.2;
constexpr double flightSeconds = 1;
constexpr float gap = 30;

constexpr float middleRow = 159; // Below the caption.
constexpr float upperRow = 104;
constexpr float lowerRow = 220;

void placeRow(std::span<DisplayObject* const> row, float distance, float y)
{
    const float start =
        std::floor((static_cast<float>(View::stageW) - distance * (static_cast<float>(row.size()) - 1)) / 2);
    for (std::size_t index = 0; index < row.size(); ++index)
    {
        engine::FrameClock::ins()
            .tween(*row[index], flightSeconds, Easing::easeOutElastic)
            .moveTo(start + distance * static_cast<float>(index), y)
            .fadeTo(1);
    }
}

} // namespace

engine::Tween& turnForEver(DisplayObject& light)
{
    return engine::FrameClock::ins()
        .tween(light, secondsPerTurn)
        .rotateTo(2 * std::numbers::pi_v<float>)
        .repeat(0);
}

void flyToPlaces(const std::vector<DisplayObject*>& prizes, float captionY, std::size_t longestRow)
{
    if (prizes.empty())
    {
        return;
    }
    for (DisplayObject* const prize : prizes)
    {
        prize->setPosition(static_cast<float>(View::stageW) / 2, captionY + middleRow);
        prize->setAlpha(0);
    }
    const float distance = std::floor(prizes.front()->width()) + gap;
    const std::span all(prizes);
    if (all.size() <= longestRow)
    {
        placeRow(all, distance, captionY + middleRow);
        return;
    }
    const std::size_t half = (all.size() + 1) / 2;
    placeRow(all.first(half), distance, captionY + upperRow);
    placeRow(all.subspan(half), distance, captionY + lowerRow);
}
