/*
 * Shows one text in a field that is made on demand, styled from the component's style and fitted
 * to its size. The text and its kind are kept in `content` and `hasMarkup`, so show() can write
 * them again after a change of style, when the runs of a markup need their colours anew.
 */
#include "uicomponents/TextBase.h"

#include "uicomponents/Manager.h"
#include "uicomponents/Markup.h"

namespace ui
{

engine::TextField& TextBase::textField()
{
    if (!field)
    {
        field = Manager::getTextField();
        field->setWordWrap(false);
        field->setAutoSize(engine::AutoSize::both);
        field->setAlign(engine::HorizontalAlign::left, engine::VerticalAlign::top);
        addChild(field);
    }
    return *field;
}

// A field that stands under another parent stays there and is merely let go. After a null, the
// next textField() makes a new one.
void TextBase::setTextField(std::shared_ptr<engine::TextField> newField)
{
    if (field && field->parent() == this)
    {
        field->removeFromParent();
    }
    field = std::move(newField);
    invalidate(SIZE);
}

void TextBase::setLabel(std::string text)
{
    content = std::move(text);
    hasMarkup = false;
    show();
}

void TextBase::setHtmlText(std::string text)
{
    content = std::move(text);
    hasMarkup = true;
    show();
}

void TextBase::show()
{
    if (hasMarkup)
    {
        textField().setRuns(readMarkup(content, textField().style().color));
    }
    else
    {
        textField().setText(content);
    }
    invalidate(SIZE);
}

void TextBase::configStyle()
{
    Component::configStyle();
    // Starts from the field's present look, so a style may name just some of the values. "color"
    // in the format style is read after "textColor" and wins over it.
    engine::TextStyle letters = textField().style();
    if (const StylePtr given = style()->style("textFieldStyle"))
    {
        letters.color = static_cast<engine::Color>(given->number("textColor").value_or(letters.color));
    }
    if (const StylePtr given = style()->style("textFormatStyle"))
    {
        letters.size = static_cast<float>(given->number("size").value_or(letters.size));
        letters.color = static_cast<engine::Color>(given->number("color").value_or(letters.color));
        letters.font = given->text("font").empty() ? letters.font : given->text("font");
        letters.bold = given->number("bold").value_or(letters.bold ? 1 : 0) != 0;
        letters.underline = given->number("underline").value_or(letters.underline ? 1 : 0) != 0;
    }
    // Has to come before show(), which takes the basic colour of a markup from the field.
    textField().setStyle(letters);
    show();
}

void TextBase::drawLayout()
{
    Component::drawLayout();
    if (field && hasSize())
    {
        // From here on the component's size holds for the field, not the length of the text.
        field->setAutoSize(engine::AutoSize::none);
        field->setWidth(size().x);
        field->setHeight(size().y);
    }
}

} // namespace ui
