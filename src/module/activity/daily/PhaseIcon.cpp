/*
 * Draws one mark with its points and its reflection, and reports a touch on it by a bubbling
 * change event. DailyActiveView answers that by calling setLight on all its marks. Both setters
 * use mark, which is null until initUI has run.
 */
#include "module/activity/daily/PhaseIcon.h"

#include "Assets.h"
#include "module/comp/SoleTouch.h"

PhaseIcon::PhaseIcon(int points, float markScale) : value(points), scaleOfMark(markScale)
{
}

void PhaseIcon::initUI()
{
    View::initUI();
    setName("phase_" + std::to_string(value));
    constexpr float foot = 90;
    constexpr float air = 22; // Between the mark and its reflection, in their pictures.
    mark = &buildImage(Assets::getTexture("dailyActive_phase_icon_unfinish"));
    mark->setTouchable(true);
    buildImage(Assets::getTexture("dailyActive_phase_icon_reflection"), 0, foot - air);
    TextField& points = buildText({.text = std::to_string(value),
                                   .area = {0, 0, mark->width(), mark->height()},
                                   .color = parchment::warning});
    engine::TextStyle style = points.style();
    style.bold = true;
    points.setStyle(style);
    // The pivot is the middle of the foot, so setPosition places the foot and a larger scale lets
    // the mark grow upwards from there. The reflection begins at 90 - 22 = 68.
    setPivot(mark->width() / 2, foot);
    setScale(scaleOfMark);
    addEventListener(UiEvent::touch, this, &PhaseIcon::onTouch);
}

void PhaseIcon::setFinish(bool isReached)
{
    mark->setTexture(
        Assets::getTexture(isReached ? "dailyActive_phase_icon_finish" : "dailyActive_phase_icon_unfinish"));
}

void PhaseIcon::setLight(bool isSelected)
{
    constexpr engine::Glow red{.color = 0xFF0000, .blur = 4, .strength = 2};
    // An empty optional takes the glow away.
    mark->setGlow(isSelected ? std::optional(red) : std::nullopt);
}

void PhaseIcon::onTouch(const TouchEvent& event)
{
    if (soleTouch(event, TouchPhase::began))
    {
        dispatchEvent(UiEvent::change, {}, true);
    }
}
