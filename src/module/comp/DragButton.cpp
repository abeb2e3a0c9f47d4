#include "module/comp/DragButton.h"

#include "module/comp/SoleTouch.h"

#include <cmath>
#include <utility>

DragButton::DragButton(TexturePtr upTexture, std::string text, TexturePtr downTexture)
    : Button(std::move(upTexture), std::move(text), std::move(downTexture))
{
    setDisabledAlpha(1);
}

void DragButton::onMade()
{
    Button::onMade();
    // After the button's own handler: it has dealt with the end of a touch before the button answers again.
    addEventListener(UiEvent::touch, this, &DragButton::onTouch);
}

void DragButton::setEnabled(bool isEnabled)
{
    answersTaps = isEnabled;
    Button::setEnabled(isEnabled);
}

void DragButton::onTouch(const TouchEvent& event)
{
    if (!answersTaps)
    {
        return;
    }
    if (event.on(*this, TouchPhase::ended))
    {
        Button::setEnabled(true); // Also when another finger is down, or the button would stay dead.
    }
    else if (const Touch* const touch = soleTouch(event))
    {
        if (touch->phase == TouchPhase::began)
        {
            start = touch->position;
        }
        const Point way = touch->position - start;
        if (std::abs(way.x) > OFFSET || std::abs(way.y) > OFFSET)
        {
            Button::setEnabled(false); // Gives up the press.
        }
    }
}
