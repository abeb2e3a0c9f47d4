/*
 * Keeps a row of SelectButtons to one choice. A touch on a button leads through onTabTouched() to
 * setIndex(), which sets every button anew and then announces the index.
 */
#include "module/comp/SelectGroup.h"

#include "module/comp/SoleTouch.h"

#include <utility>

SelectGroup::SelectGroup(Tabs tabList) : tabs(std::move(tabList))
{
}

void SelectGroup::onMade()
{
    for (SelectButton& tab : tabs)
    {
        // Otherwise a touch would also toggle the button itself, and one on the selected button
        // would switch it off.
        tab.setAuto(false);
        tab.addEventListener(UiEvent::touch, this, &SelectGroup::onTabTouched);
        addChild(tab.shared_from_this());
    }
}

void SelectGroup::setIndex(int value, Announce dispatchEvent)
{
    if (value == index || value < -1 || value >= static_cast<int>(tabs.size()))
    {
        return;
    }
    // Stored before the buttons change, so whoever hears their "change" already reads the new
    // index.
    index = value;
    for (int each = 0; SelectButton & tab : tabs)
    {
        tab.setSelected(each++ == value);
    }
    if (dispatchEvent == Announce::yes && value != -1)
    {
        // Qualified, because the parameter of the same name hides the method.
        Container::dispatchEvent(UiEvent::change, engine::Payload(value), true);
    }
}

void SelectGroup::onTabTouched(Event& event)
{
    const auto* const touches = event.get<TouchEvent>();
    if (!touches || !soleTouch(*touches, TouchPhase::began))
    {
        return;
    }
    for (int each = 0; const SelectButton& tab : tabs)
    {
        // currentTarget is the button that the listener was added to; the target may be a picture
        // inside it.
        if (&tab == event.currentTarget)
        {
            setSelectIndex(each);
            return;
        }
        ++each;
    }
}
