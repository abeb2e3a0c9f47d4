/*
 * Moves the keyboard focus around one served container. For Tab, candidates() collects the tree
 * afresh, and getNextFocusManagerComponent() turns that list to start after the current object and
 * takes the first valid one. Touches move the focus too, and each focusIn event updates lastFocus
 * and the button that Enter clicks. Tab settings and the managers of stages are kept outside the
 * objects, in maps that don't keep them alive.
 */
#include "uicomponents/FocusManager.h"

#include "engine/display/Button.h"
#include "uicomponents/Button.h"

#include <algorithm>
#include <map>
#include <utility>

using engine::Container;
using engine::DisplayObject;
using engine::Stage;
namespace UiEvent = engine::UiEvent;

namespace ui
{

namespace
{

/// Something that is known about objects which may go at any time.
template<class T>
class Notes
{
public:
    // Keys are bare addresses, which a new object may get after an old one has gone. The lifetime
    // stored beside the value tells them apart: once it has expired, the note counts as missing.
    const T* find(const DisplayObject& object) const
    {
        const auto note = notes.find(&object);
        return note == notes.end() || note->second.first.expired() ? nullptr : &note->second.second;
    }

    void set(const DisplayObject& object, T value)
    {
        std::erase_if(notes, [](const auto& note) { return note.second.first.expired(); });
        notes.insert_or_assign(&object, std::pair(object.lifetime(), std::move(value)));
    }

private:
    std::map<const DisplayObject*, std::pair<std::weak_ptr<const void>, T>> notes;
};

Notes<TabSettings>& tabNotes()
{
    // Never deleted, so the notes can still be used while other statics are being destroyed at
    // exit.
    static auto* const notes = new Notes<TabSettings>;
    return *notes;
}

Notes<std::weak_ptr<FocusManager>>& managers()
{
    static auto* const notes = new Notes<std::weak_ptr<FocusManager>>;
    return *notes;
}

std::shared_ptr<ButtonGroup> groupOf(const DisplayObject* object)
{
    const auto* const member = dynamic_cast<const IFocusManagerGroup*>(object);
    return member ? member->group() : nullptr;
}

} // namespace

TabSettings tabSettings(const DisplayObject& object)
{
    // A stored note replaces the derived settings as a whole. Without one, only components that
    // take keys and have focus enabled are on; everything else is off but still lets Tab in to its
    // children.
    const TabSettings* const settings = tabNotes().find(object);
    const auto* const component = dynamic_cast<const Component*>(&object);
    return settings
               ? *settings
               : TabSettings{.isEnabled = component && component->takesKeys() && component->isFocusEnabled()};
}

void setTabSettings(const DisplayObject& object, const TabSettings& settings)
{
    tabNotes().set(object, settings);
}

std::shared_ptr<FocusManager> FocusManager::of(Stage& stage)
{
    const auto* const known = managers().find(stage);
    std::shared_ptr<FocusManager> manager = known ? known->lock() : nullptr;
    if (!manager)
    {
        manager = std::make_shared<FocusManager>(stage);
        managers().set(stage, manager);
        // The note above holds only a weak pointer; the stage has to keep the manager, or it would
        // be gone as soon as the caller let go.
        stage.keep(manager);
    }
    return manager;
}

// The served container must already belong to a shared_ptr. Otherwise form() is null and
// activate() adds no listeners.
FocusManager::FocusManager(Container& served) : servedForm(served.weak_from_this())
{
    activate();
}

Stage* FocusManager::stage() const
{
    const auto served = form();
    return served ? served->stage() : nullptr;
}

void FocusManager::activate()
{
    const auto served = form();
    if (!served || std::exchange(activated, true))
    {
        return;
    }
    served->addEventListener(UiEvent::keyDown, this, &FocusManager::onKeyDown);
    served->addEventListener(UiEvent::touch, this, &FocusManager::onTouch);
    served->addEventListener(UiEvent::focusIn, this, &FocusManager::onFocusIn);
    if (Stage* const top = stage())
    {
        top->addEventListener(UiEvent::activate, this, &FocusManager::onActivate);
    }
    if (const auto before = lastFocus.lock())
    {
        setFocus(*before);
    }
}

void FocusManager::deactivate()
{
    const auto served = form();
    if (!served || !std::exchange(activated, false))
    {
        return;
    }
    served->removeEventListener(UiEvent::keyDown, this, &FocusManager::onKeyDown);
    served->removeEventListener(UiEvent::touch, this, &FocusManager::onTouch);
    served->removeEventListener(UiEvent::focusIn, this, &FocusManager::onFocusIn);
    if (Stage* const top = stage())
    {
        top->removeEventListener(UiEvent::activate, this, &FocusManager::onActivate);
    }
}

void FocusManager::setFocus(DisplayObject& object)
{
    if (Stage* const top = object.stage())
    {
        top->setFocus(&object);
    }
}

DisplayObject* FocusManager::findFocusManagerComponent(DisplayObject* object)
{
    for (DisplayObject* above = object; above; above = above->parent())
    {
        const auto* const component = dynamic_cast<const Component*>(above);
        if (component && component->takesKeys() && component->isFocusEnabled())
        {
            return above;
        }
    }
    return object;
}

DisplayObject* FocusManager::getFocus() const
{
    Stage* const top = stage();
    return top ? findFocusManagerComponent(top->focus()) : nullptr;
}

/// Who can be reached by Tab, from back to front, as the tree has them at this moment.
FocusManager::Objects FocusManager::candidates() const
{
    Objects found;
    const auto served = std::dynamic_pointer_cast<Container>(form());
    for (std::size_t index = 0; served && index < served->childCount(); ++index)
    {
        gather(served->childAt(index), served.get() == served->stage(), found);
    }
    const auto indexOf = [](const auto& object) { return tabSettings(*object).index; };
    // Numbers count only when somebody has one above 0. Indexes 2, -1, 0, 1 then become -1, 1, 2:
    // the 0 drops out, and equals keep their tree order. With none above 0 the tree order stays
    // and 0 is reached as well.
    if (std::ranges::any_of(found, [&](const auto& object) { return indexOf(object) > 0; }))
    {
        std::erase_if(found, [&](const auto& object) { return indexOf(object) == 0; });
        std::ranges::stable_sort(found, std::ranges::less(), indexOf);
    }
    return found;
}

/// Parts of a component leave the keyboard to the component.
bool FocusManager::isReachedByTab(DisplayObject& object)
{
    const auto* const component = dynamic_cast<const Component*>(&object);
    const bool isClosed = component && component->takesKeys() && !component->isFocusEnabled();
    return tabSettings(object).isEnabled && !isClosed && findFocusManagerComponent(&object) == &object;
}

/// What stands directly on the stage is always open: whoever closes a layer would close the whole game.
void FocusManager::gather(DisplayObject& object, bool isOnTop, Objects& found)
{
    // An object comes before what it holds. Its letsIn closes only the inside, so a closed
    // container can still be reached itself.
    if (isReachedByTab(object))
    {
        found.push_back(object.shared_from_this());
    }
    const auto* const container = dynamic_cast<const Container*>(&object);
    const bool letsIn = isOnTop || tabSettings(object).letsIn;
    for (std::size_t index = 0; container && letsIn && index < container->childCount(); ++index)
    {
        gather(container->childAt(index), false, found);
    }
}

bool FocusManager::isValid(DisplayObject& object, const ButtonGroup* leaving) const
{
    for (const DisplayObject* above = &object; above; above = above->parent())
    {
        const auto* const component = dynamic_cast<const Component*>(above);
        const auto* const button = dynamic_cast<const engine::Button*>(above);
        if (!above->isVisible() || (component && !component->isEnabled()) || (button && !button->isEnabled()))
        {
            return false;
        }
    }
    // Tab leaves a group as a whole, so the other members of the current one are passed over.
    // Ungrouped objects need the separate test, since their null group would equal a null leaving
    // and refuse them all.
    const bool isGrouped = dynamic_cast<const IFocusManagerGroup*>(&object) != nullptr;
    return !isGrouped || groupOf(&object).get() != leaving;
}

std::shared_ptr<DisplayObject> FocusManager::getNextFocusManagerComponent(bool backward) const
{
    Objects order = candidates();
    if (backward)
    {
        std::ranges::reverse(order);
    }
    DisplayObject* const current = getFocus();
    const std::shared_ptr<ButtonGroup> leaving = groupOf(current);
    const auto place = std::ranges::find(order, current, [](const auto& object) { return object.get(); });
    // With A, B, C, D and the keyboard at B the order becomes C, D, A, B. When the current object
    // isn't among them nothing is rotated, so Tab starts at the first one and Shift+Tab at the
    // last.
    if (place != order.end())
    {
        std::ranges::rotate(order, std::next(place)); // On from here, and round to it again.
    }
    // The current object is accepted without isValid() and stands last, so the keyboard stays
    // where it is when nobody else can take it.
    const auto next =
        std::ranges::find_if(order, [&](const auto& object)
                             { return object.get() == current || isValid(*object, leaving.get()); });
    if (next == order.end())
    {
        return nullptr;
    }
    // Entering a group leads to its selected member, wherever that stands in the order; with none
    // selected, to the member found first.
    if (const std::shared_ptr<ButtonGroup> group = groupOf(next->get()))
    {
        const auto chosen =
            std::ranges::find_if(order,
                                 [&](const auto& object) {
                                     return groupOf(object.get()) == group &&
                                            dynamic_cast<IFocusManagerGroup&>(*object).isSelected();
                                 });
        return chosen == order.end() ? *next : *chosen;
    }
    return *next;
}

void FocusManager::onKeyDown(const engine::KeyEvent& key)
{
    if (key.key == engine::Key::tab)
    {
        // Set before the focus moves, as the component reads it when its focusIn event arrives.
        showFocusIndicator = true;
        wasActivatedLast = false;
        if (const auto next = getNextFocusManagerComponent(key.withShift))
        {
            setFocus(*next);
        }
    }
    else if (key.key == engine::Key::enter && !key.isRepeated && defaultButtonEnabled)
    {
        sendDefaultButtonEvent();
    }
}

void FocusManager::setDefaultButton(const std::shared_ptr<Button>& button)
{
    // Setting the same button again mustn't take Enter away from a focused button that stands in
    // for it.
    if (standing.lock() != button)
    {
        standing = button;
        present = button;
    }
}

void FocusManager::sendDefaultButtonEvent() const
{
    const auto button = present.lock();
    if (button && button->isWithinReach())
    {
        button->click();
    }
}

void FocusManager::onTouch(const engine::TouchEvent& event)
{
    const auto began = std::ranges::find(event.touches, engine::TouchPhase::began, &engine::Touch::phase);
    const auto served = form();
    if (began == event.touches.end() || !served)
    {
        return;
    }
    // Climbs from what was touched to the first component that may take the focus; the served
    // object itself is not asked. A touch that finds none leaves focus and indicator as they were.
    for (DisplayObject* above = began->target; above && above != served.get(); above = above->parent())
    {
        const auto* const component = dynamic_cast<const Component*>(above);
        if (component && component->takesKeys() && component->isFocusEnabled() &&
            component->isMouseFocusEnabled() && component->isEnabled())
        {
            showFocusIndicator = false;
            // The exchange comes first so that the flag is cleared whatever the other tests say.
            // The focus is set only after a return to the application or when it was last, or is
            // now, somewhere else.
            if (std::exchange(wasActivatedLast, false) || lastFocus.lock().get() != above ||
                stage()->focus() != above)
            {
                setFocus(*above);
            }
            return;
        }
    }
}

void FocusManager::onFocusIn(engine::Event& event)
{
    DisplayObject* const component = findFocusManagerComponent(event.target);
    lastFocus = component->weak_from_this();
    // A focused button takes over Enter only while a default button exists. When the focus moves
    // on to something else, Enter goes back to the default one.
    if (const auto button = std::dynamic_pointer_cast<Button>(component->shared_from_this());
        button && !standing.expired())
    {
        present = button;
    }
    else
    {
        present = standing;
    }
}

void FocusManager::onActivate()
{
    wasActivatedLast = true;
    const auto before = lastFocus.lock();
    if (before && before->isOnStage())
    {
        setFocus(*before);
    }
}

} // namespace ui
