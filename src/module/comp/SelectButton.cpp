/*
 * Lays two pictures and a caption over each other and shows one picture at a time. setSelected()
 * is the one place that changes the state, whether it is called by onTouch(), by a group or by an
 * owner, and it sends "change" at the end.
 */
#include "module/comp/SelectButton.h"

#include "module/comp/SoleTouch.h"

#include <utility>

SelectButton::SelectButton(TexturePtr upState, TexturePtr downState, std::string label,
                           SelectCaption captionStyle)
    : upTexture(std::move(upState)), downTexture(std::move(downState)), text(std::move(label)),
      style(std::move(captionStyle))
{
}

void SelectButton::onMade()
{
    up = &addChild<Image>(upTexture);
    down = &addChild<Image>(downTexture);
    buildCaption();
    // Brings the pictures and the caption into line with the state; until now both pictures are
    // visible.
    setSelected(false);
    addEventListener(UiEvent::touch, this, &SelectButton::onTouch);
}

void SelectButton::buildCaption()
{
    caption = &addChild<TextField>(
        up->width(), up->height(), text,
        engine::TextStyle{
            .font = style.fontName, .size = style.fontSize, .color = style.colorUp, .bold = style.bold});
    caption->setTouchable(false);
    caption->setShrinkToFit(true);
    // With an alignment the field moves by lhAlign but keeps the picture's width, so it can reach
    // beyond the picture's right edge.
    if (style.halign)
    {
        caption->setAlign(*style.halign, engine::VerticalAlign::center);
        caption->setX(style.lhAlign);
    }
}

void SelectButton::setSelected(bool isNowSelected)
{
    selected = isNowSelected;
    up->setVisible(!selected);
    down->setVisible(selected);
    caption->setColor(selected ? style.colorDown : style.colorUp);
    // Sent even when the state stays the same: a SelectGroup that moves its choice makes each of
    // its buttons send it.
    dispatchEvent(UiEvent::change);
}

void SelectButton::onTouch(const TouchEvent& event)
{
    if (togglesItself && soleTouch(event, TouchPhase::began))
    {
        setSelected(!selected);
    }
}
