/*
 * Keeps one button of several selected. Each button holds a shared pointer to the group, while the
 * group refers to its buttons weakly, so they don't keep each other alive. When a member reports
 * "change", onChange passes it to setSelectedButton, which deselects the others and tells the
 * group's own listeners.
 */
#include "uicomponents/ButtonGroup.h"

#include <algorithm>

namespace UiEvent = engine::UiEvent;

namespace ui
{

std::shared_ptr<ButtonGroup> ButtonGroup::groupButtons(const std::vector<ButtonPtr>& buttons)
{
    auto group = std::make_shared<ButtonGroup>();
    group->appendAll(buttons);
    return group;
}

void ButtonGroup::append(const ButtonPtr& button)
{
    if (!button)
    {
        return;
    }
    members.push_back(button);
    button->setToggle(makesToggles);
    // shared_from_this requires that a shared pointer already owns the group, as groupButtons
    // arranges.
    button->setGroup(shared_from_this());
    button->addEventListener(UiEvent::change, this, &ButtonGroup::onChange);
    if (button->isSelected())
    {
        selection = button;
    }
}

void ButtonGroup::appendAll(const std::vector<ButtonPtr>& buttons)
{
    std::ranges::for_each(buttons, [this](const ButtonPtr& button) { append(button); });
}

void ButtonGroup::remove(const ButtonPtr& button)
{
    const auto isThis = [&button](const auto& member) { return member.lock() == button; };
    // The null check matters: members that are gone also lock to null and would all match a null
    // button.
    if (button && std::erase_if(members, isThis) > 0)
    {
        button->removeEventListener(UiEvent::change, this, &ButtonGroup::onChange);
        // Nothing of the group may be used after this line, since it may have been destroyed.
        button->setGroup(nullptr); // Perhaps the last who held this group.
    }
}

void ButtonGroup::onChange(engine::Event& event)
{
    // "change" bubbles, so a toggle nested in a member arrives here too, with itself as target and
    // the member as currentTarget.
    if (event.target == event.currentTarget) // And not something inside a button.
    {
        setSelectedButton(std::dynamic_pointer_cast<AbstractButton>(event.target->shared_from_this()));
    }
}

void ButtonGroup::setSelectedButton(const ButtonPtr& button)
{
    // All are deselected first, then one is selected again. Tapping the selected toggle flips it
    // off, but its "change" leads here and turns it back on. setSelected sends no event, so this
    // doesn't call itself in a circle.
    for (const ButtonPtr& member : buttons())
    {
        member->setSelected(false);
    }
    selection = button;
    if (button)
    {
        button->setSelected(true);
    }
    engine::Event event(UiEvent::change);
    handlers.dispatch(event);
}

int ButtonGroup::selectedButtonIndex() const
{
    const std::vector<ButtonPtr> all = buttons();
    // Without a selection this looks for null, which buttons() never contains, so the result is
    // -1. The index counts only buttons that still exist, so it can shift when one disappears.
    const auto place = std::ranges::find(all, selectedButton());
    return place == all.end() ? -1 : static_cast<int>(place - all.begin());
}

void ButtonGroup::setSelectedButtonIndex(int index)
{
    const std::vector<ButtonPtr> all = buttons();
    if (index >= 0 && index < static_cast<int>(all.size()))
    {
        setSelectedButton(all[index]);
    }
}

std::vector<ButtonGroup::ButtonPtr> ButtonGroup::buttons() const
{
    std::vector<ButtonPtr> present;
    for (const auto& member : members)
    {
        if (ButtonPtr button = member.lock())
        {
            present.push_back(std::move(button));
        }
    }
    return present;
}

void ButtonGroup::setToggleEnabled(bool isEnabled)
{
    // Present members keep their toggle setting; append uses the new value for later ones. The
    // remembered selection survives and is marked again if toggles are enabled.
    makesToggles = isEnabled;
    for (const ButtonPtr& member : buttons())
    {
        member->setSelected(false);
    }
    if (const ButtonPtr chosen = selectedButton())
    {
        chosen->setSelected(makesToggles);
    }
}

} // namespace ui
