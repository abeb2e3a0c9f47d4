#include "core/view/TextLook.h"
#include "core/view/View.h"
#include "module/comp/DragButton.h"
#include "module/comp/SelectButton.h"
#include "module/comp/TextInput.h"

#include <utility>

// The view's builders for the game's own widgets.

DragButton& View::buildDragButton(const Picture& up, const Picture& down, std::string text, float x, float y,
                                  float size, engine::Color color, Container* parent)
{
    auto& button = (parent ? *parent : *this).addChild<DragButton>(up, std::move(text), down);
    button.setCaptionStyle(captionStyle(fontName, size, color));
    addRim(button.captionField());
    button.setPosition(x, y);
    return button;
}

SelectButton& View::buildSelectButton(const Picture& up, const Picture& down, std::string text, float x,
                                      float y, float size, engine::Color colorUp, engine::Color colorDown,
                                      Container* parent)
{
    const SelectCaption caption{.fontName = captionStyle(fontName, size, colorUp).font,
                                .fontSize = size,
                                .colorUp = colorUp,
                                .colorDown = colorDown};
    auto& button = (parent ? *parent : *this).addChild<SelectButton>(up, down, std::move(text), caption);
    addRim(button.captionField());
    button.setPosition(x, y);
    button.addEventListener(UiEvent::change, this, &View::onTriggered);
    return button;
}

TextInput& View::buildInput(const TextInputSettings& settings, Rect area)
{
    auto& input = addChild<TextInput>(area.width, area.height, settings);
    input.setPosition(area.x, area.y);
    return input;
}
