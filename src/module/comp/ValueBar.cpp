#include "module/comp/ValueBar.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

namespace
{

constexpr float barX = 21;
constexpr float barY = 20;
constexpr float buttonY = 7;
constexpr float pointerY = 27;
constexpr float overlap = 3; // How far the pointer may slide over each button.

// Steps like 0.01 are no exact binary fractions: they are counted in whole units.
constexpr double unitsInOne = 10000;

std::int64_t toUnits(double value)
{
    return std::llround(value * unitsInOne);
}

} // namespace

void ValueBar::initUI()
{
    View::initUI();
    const Image& track = buildImage("comp_valuebar_bar", barX, barY);
    fill = &addChild<Container>();
    fill->setPosition(barX, barY);
    fill->setTouchable(false);
    buildImage({.picture = "comp_valuebar_fill", .parent = fill});
    minus = &buildButton({.picture = "comp_valuebar_minus", .y = buttonY, .name = "button_minus"});
    plus = &buildButton({.picture = "comp_valuebar_plus",
                         .x = barX + track.width() - barX,
                         .y = buttonY,
                         .name = "button_plus"});

    pointer = &buildButton({.picture = "comp_valuebar_pointer", .name = "slider"});
    const float halfWidth = std::floor(pointer->width() / 2);
    pointer->setPivot(halfWidth, std::floor(pointer->height() / 2));
    pointer->setY(pointerY);
    pointer->addEventListener(UiEvent::touch, this, &ValueBar::onPointerTouched);

    travelStart = minus->width() + halfWidth - overlap;
    travelEnd = plus->x() - halfWidth + overlap;
    setValue(0);
}

void ValueBar::setValue(double value)
{
    if (value < lowest)
    {
        value = lowest;
    }
    else if (value > highest)
    {
        value = highest;
    }
    current = value;

    const double range = highest - lowest;
    const double ratio = range == 0 ? 0 : (current - lowest) / range;
    pointer->setX(std::trunc(travelStart + static_cast<float>(ratio) * (travelEnd - travelStart)));
    fill->setClip(Rect{0, 0, pointer->x() - barX, 100});
}

void ValueBar::changeValue(double value)
{
    setValue(value);
    dispatchEvent(UiEvent::change, engine::Payload(current), true);
}

void ValueBar::setMin(double value)
{
    lowest = value;
    changeValue(current);
}

void ValueBar::setMax(double value)
{
    highest = value;
    changeValue(current);
}

void ValueBar::onTriggered(Event& event)
{
    event.stopAtOnce(); // The bar's buttons are nobody else's business.
    if (event.target == minus)
    {
        stepBy(-1);
    }
    else if (event.target == plus)
    {
        stepBy(1);
    }
}

/// Falls toward zero onto a multiple of the step.
void ValueBar::stepBy(int steps)
{
    const std::int64_t stepUnits = std::max<std::int64_t>(toUnits(step), 1);
    std::int64_t units = toUnits(current) + steps * stepUnits;
    units -= units % stepUnits;
    changeValue(static_cast<double>(units) / unitsInOne);
}

void ValueBar::onPointerTouched(const TouchEvent& event)
{
    const Touch* const touch = dragger.follow(event);
    if (touch && touch->phase == TouchPhase::began)
    {
        pointerStart = pointer->x();
        fingerStart = touch->position.x;
    }
    else if (touch && touch->phase == TouchPhase::moved)
    {
        dragTo(pointerStart + touch->position.x - fingerStart);
    }
}

void ValueBar::dragTo(float x)
{
    const double ratio = (std::clamp(x, travelStart, travelEnd) - travelStart) / (travelEnd - travelStart);
    changeValue(lowest + ratio * (highest - lowest));
}
