/*
 * Joins a skinned button with an IconLabel that holds its text and icon. The constructors only
 * store what they are given; configUI applies it later, since taking a picture's place needs
 * shared_from_this, which doesn't work during construction. The caption is made on first use by
 * iconLabel, and the setters for text, field and icon go through it and then ask for a new layout.
 */
#include "uicomponents/Button.h"

#include <utility>

namespace ui
{

Button::Button(std::string text, bool isToggle) : firstLabel(std::move(text)), beginsAsToggle(isToggle)
{
}

Button::Button(std::shared_ptr<DisplayObject> picture, bool isToggle,
               std::shared_ptr<engine::TextField> labelField, std::string text)
    : source(std::move(picture)), givenField(std::move(labelField)), firstLabel(std::move(text)),
      beginsAsToggle(isToggle)
{
}

void Button::configUI()
{
    BaseButton::configUI();
    setToggle(beginsAsToggle);
    // The picture comes before the field, because takePlaceOf may put a field found in the picture
    // into givenField. The label comes last, so that it is written into the field finally used.
    if (const auto picture = std::exchange(source, nullptr))
    {
        takePlaceOf(*picture);
    }
    if (givenField)
    {
        setLabelTextField(std::exchange(givenField, nullptr));
    }
    if (!firstLabel.empty())
    {
        setLabel(std::move(firstLabel));
    }
}

void Button::takePlaceOf(DisplayObject& picture)
{
    if (engine::Container* const parent = picture.parent())
    {
        // The button enters the parent at the picture's index and so keeps its depth among the
        // siblings. This happens before setSkin, while the picture still has that parent and
        // index.
        parent->addChildAt(shared_from_this(), *parent->indexOf(picture));
    }
    const auto* const parts = dynamic_cast<engine::Container*>(&picture);
    DisplayObject* const text = parts ? parts->childByName("txt_btnlabel") : nullptr;
    if (const auto field =
            text ? std::dynamic_pointer_cast<engine::TextField>(text->shared_from_this()) : nullptr)
    {
        // A field inside the picture wins over the one given to the constructor.
        givenField = field;
    }
    setSkin(picture.shared_from_this());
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

void Button::setLabelTextField(std::shared_ptr<engine::TextField> field)
{
    // Touches should reach the button and not its text.
    field->setTouchable(false);
    iconLabel().setTextField(std::move(field));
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
    // Only a style with a selected label needs this. The normal label style is set again on
    // deselection, or the selected look would stay.
    if (const StylePtr chosen = style() ? style()->style("selectedLabelStyle") : nullptr)
    {
        iconLabel().setStyle(isSelected() ? chosen : style()->style("labelStyle"));
    }
}

} // namespace ui
