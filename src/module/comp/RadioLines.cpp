/*
 * Turns lines into radio buttons and joins them in a SelectGroup, each with a touch area as large
 * as its line.
 */
#include "module/comp/RadioLines.h"

#include "core/view/Builders.h"
#include "core/view/TouchBlocker.h"

SelectGroup& addRadios(Container& parent, const std::vector<RadioLine>& lines)
{
    // Tabs holds mere references, so this list must keep the buttons alive until addChild() has
    // returned.
    std::vector<std::shared_ptr<SelectButton>> radios; // The group takes them over.
    SelectGroup::Tabs tabs;
    for (const auto& [name, area] : lines)
    {
        const auto radio = engine::make<SelectButton>(Picture("comp_button_radio_up"),
                                                      Picture("comp_button_radio_green_down"));
        radio->setName(name);
        radio->setPosition(area.x, area.y + (area.height - radio->height()) / 2);
        widen(*radio, area.width, area.height);
        radios.push_back(radio);
        tabs.emplace_back(*radio);
    }
    return parent.addChild<SelectGroup>(std::move(tabs));
}

void widen(SelectButton& choice, float width, float height)
{
    // Read before the blocker becomes a child and can change the height. A button 30 high in a
    // line of 50 gets the blocker at -10, which is the line's top.
    const float picture = choice.height();
    choice.addChild<TouchBlocker>(width, height).setY((picture - height) / 2);
}
