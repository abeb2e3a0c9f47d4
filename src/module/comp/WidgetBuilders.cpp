#include "core/view/TextLook.h"
#include "core/view/View.h"
#include "module/comp/DragButton.h"
#include "module/comp/SelectButton.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/TextInput.h"

#include <algorithm>
#include <utility>

// The view's builders for whatever is tapped.

namespace
{

template<class T>
T& build(const ButtonSettings& settings, View& view, const std::string& fontName)
{
    const bool isPair = !settings.picture.empty();
    const Picture up = isPair ? settings.picture + "_up" : settings.up;
    const Picture down = isPair ? settings.picture + "_down" : settings.down;
    T& button = (settings.parent ? *settings.parent : view).addChild<T>(up, settings.caption, down);
    button.setCaptionStyle(captionStyle(fontName, settings.size, settings.color));
    addRim(button.captionField());
    button.setPosition(settings.x, settings.y);
    button.setName(settings.name);
    setUsable(button, settings.isUsable);
    button.setOrder(settings.isOrder);
    return button;
}

/// In the middle of what the next tab leaves uncovered, and away from the frame.
void placeCaption(SelectButton& tab, float covered)
{
    constexpr float margin = 9;
    TextField& caption = tab.captionField();
    caption.setWidth(tab.width() - covered - 2 * margin);
    caption.setX(margin);
    caption.setWordWrap(false);
}

} // namespace

void setUsable(DisplayObject& button, bool isUsable)
{
    button.setSaturation(isUsable ? 0 : -1);
    button.setTouchable(isUsable);
}

Button& View::buildButton(const ButtonSettings& settings)
{
    return build<Button>(settings, *this, fontName);
}

DragButton& View::buildDragButton(const ButtonSettings& settings, std::any data)
{
    auto& button = build<DragButton>(settings, *this, fontName);
    button.data = std::move(data);
    return button;
}

SelectButton& View::buildSelectButton(const SelectSettings& settings)
{
    constexpr float smallestTitle = 20; // Tabs below other tabs have plain letters.
    const bool isSmall = settings.size < smallestTitle;
    const SelectCaption caption{
        .fontName = isSmall ? fontName : captionStyle(fontName, settings.size, settings.color).font,
        .fontSize = settings.size,
        .colorUp = settings.color,
        .colorDown = settings.selectedColor};
    auto& button = (settings.parent ? *settings.parent : *this)
                       .addChild<SelectButton>(settings.up, settings.down, settings.caption, caption);
    addRim(button.captionField());
    button.setPosition(settings.x, settings.y);
    button.setName(settings.name);
    button.addEventListener(UiEvent::change, this, &View::onTriggered);
    return button;
}

SelectGroup& View::buildTabBar(const TabSettings& settings)
{
    SelectGroup::Tabs tabs;
    for (const TabSettings::Tab& tab : settings.tabs)
    {
        const std::size_t column = tabs.size() % settings.inRow;
        const std::size_t row = tabs.size() / settings.inRow;
        SelectButton& button = buildSelectButton({.up = settings.up,
                                                  .down = settings.down,
                                                  .caption = tab.caption,
                                                  .size = settings.size,
                                                  .color = settings.color,
                                                  .selectedColor = settings.selectedColor,
                                                  .name = tab.name});
        button.removeEventListener(UiEvent::change, this, &View::onTriggered); // The group tells.
        button.setPosition(settings.x + static_cast<float>(column) * (button.width() + settings.gap),
                           settings.y + static_cast<float>(row) * button.height());
        const bool isLast = column + 1 == settings.inRow || tabs.size() + 1 == settings.tabs.size();
        placeCaption(button, isLast ? 0 : std::max(-settings.gap, 0.0F));
        tabs.emplace_back(button);
    }
    return (settings.parent ? *settings.parent : *this).addChild<SelectGroup>(tabs);
}

TextInput& View::buildInput(const TextInputSettings& settings, const InputPlace& place)
{
    const Rect& area = place.area;
    auto& input =
        (place.parent ? *place.parent : *this).addChild<TextInput>(area.width, area.height, settings);
    input.setPosition(area.x, area.y);
    input.setName(place.name);
    return input;
}
