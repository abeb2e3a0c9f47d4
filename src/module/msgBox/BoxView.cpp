#include "module/msgBox/BoxView.h"

#include "module/comp/Panels.h"

#include <utility>

namespace
{

constexpr float textMargin = 40; // Lines end well before the frame.

} // namespace

BoxView::BoxView()
{
    opening = {.away = {32, 0}, .alpha = 0.3F};
    closing = {.alpha = 0.3F};
}

DisplayObject* BoxView::hitTest(Point local)
{
    DisplayObject* const hit = PopupView::hitTest(local);
    return hit && isOnItsWay() ? this : hit;
}

void BoxView::buildBox(float panelY, float panelHeight)
{
    box = &addChild<Container>();
    box->setPosition((static_cast<float>(stageW) - panelWidth) / 2, panelY);
    box->addChild(makeDialogPanel(panelWidth, panelHeight));
}

TextField& BoxView::buildMessage(float top, float height)
{
    return buildText({.area = {textMargin, top, panelWidth - 2 * textMargin, height},
                      .name = "box_message",
                      .parent = box});
}

/// In the middle of the panel.
Button& BoxView::buildBoxButton(std::string name, float y, float labelSize)
{
    Button& button = buildButton({.picture = "comp_button_blue_167_69",
                                  .y = y,
                                  .size = labelSize,
                                  .isOrder = true, // Or a double tap would answer the next text, too.
                                  .name = std::move(name),
                                  .parent = box});
    button.setX((panelWidth - button.width()) / 2);
    return button;
}
