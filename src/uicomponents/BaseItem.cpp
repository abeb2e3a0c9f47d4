/*
 * Shows one value as a text on a coloured ground. show stores the value, makes the row visible or
 * hidden and writes the text at once, while colours and sizes follow in drawLayout, which passes
 * the mouse state to setState. The colours come from the style's fillColor table, read in
 * configStyle.
 */
#include "uicomponents/BaseItem.h"

#include "engine/display/TextField.h"
#include "uicomponents/Manager.h"

namespace ui
{

namespace
{

constexpr float widthWithoutSize = 200;

} // namespace

void BaseItem::onMade()
{
    AbstractButton::onMade();
    setToggle(true);
    ground = engine::make<engine::Quad>(1.0F, 1.0F);
    addChild(ground);
    // The ground is added before the view, so the text is drawn above it.
    initView();
    setDefaultStyle("BaseItem");
}

void BaseItem::initView()
{
    view = Manager::getTextField();
    view->setAlign(engine::HorizontalAlign::left, engine::VerticalAlign::center);
    view->setWordWrap(false);
    addChild(view);
}

void BaseItem::configStyle()
{
    AbstractButton::configStyle();
    fillColor = style()->style("fillColor");
}

engine::Color BaseItem::getColor(std::string_view key) const
{
    // Without a colour table, or without this key in it, the result is white.
    const auto color = fillColor ? fillColor->number(key) : std::nullopt;
    return static_cast<engine::Color>(color.value_or(engine::white));
}

void BaseItem::show(ItemValue value)
{
    shown = std::move(value);
    setVisible(!shown.isEmpty());
    if (!shown.isEmpty())
    {
        updateView();
    }
}

void BaseItem::hide()
{
    shown = {};
    setVisible(false);
}

void BaseItem::updateView()
{
    if (view)
    {
        view->setText(shown.label);
    }
}

void BaseItem::draw()
{
    if (isInvalid(UPDATE))
    {
        updateView();
    }
    AbstractButton::draw();
}

void BaseItem::drawLayout()
{
    // setState goes first because it also sizes the ground, whose width the text takes over below.
    setState(mouseState());
    if (view)
    {
        view->setWidth(ground->width());
        view->setHeight(rowHeight);
    }
}

void BaseItem::setState(MouseState state)
{
    const bool chosen = isSelected();
    const std::string_view key = state == MouseState::up     ? (chosen ? "selectedUpColor" : "upColor")
                                 : state == MouseState::over ? (chosen ? "selectedOverColor" : "overColor")
                                 : state == MouseState::down ? (chosen ? "selectedDownColor" : "downColor")
                                                             : "";
    ground->setColor(getColor(key));
    ground->setSize(ownBounds().width, rowHeight);
}

engine::Rect BaseItem::ownBounds() const
{
    // A width that is missing or not above zero becomes 200; the height ignores the given size.
    // Touches are tested against this area as well.
    return {0, 0, hasSize() && size().x > 0 ? size().x : widthWithoutSize, rowHeight};
}

} // namespace ui
