#include "uicomponents/Button.h"

namespace ui
{

Button::Button(std::string text, bool isToggle) : firstLabel(std::move(text)), beginsAsToggle(isToggle)
{
}

void Button::configUI()
{
    BaseButton::configUI();
    setToggle(beginsAsToggle);
    if (!firstLabel.empty())
    {
        setLabel(std::move(firstLabel));
    }
}

IconLabel& Button::iconLabel()
{
    if (!caption)
    {
        caption = engine::make<IconLabel>();
        caption->setTakesKeys(false);
        caption->setAlign(IconLabel::CENTER);
        setTarget(caption);
    }
    return *caption;
}

const std::string& Button::label()
{
    return iconLabel().label();
}

void Button::setLabel(std::string text)
{
    iconLabel().setLabel(std::move(text));
    invalidate(SIZE);
}

void Button::setIcon(std::shared_ptr<DisplayObject> icon)
{
    iconLabel().setIcon(std::move(icon));
    invalidate(SIZE);
}

void Button::configStyle()
{
    BaseButton::configStyle();
    iconLabel().setStyle(style()->style("labelStyle"));
    iconLabel().setAlign(IconLabel::CENTER);
}

void Button::drawBackground()
{
    BaseButton::drawBackground();
    if (const StylePtr chosen = style() ? style()->style("selectedLabelStyle") : nullptr)
    {
        iconLabel().setStyle(isSelected() ? chosen : style()->style("labelStyle"));
    }
}

} // namespace ui
