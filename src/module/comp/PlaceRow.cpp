/*
 * Shows a list of things page by page in a fixed grid. fill and update take the list, layOut
 * builds the buttons of the shown page anew, and the arrows go through turn, which moves the page
 * and sends TURNED. The choice is remembered by name and not by index, so update can find it again
 * in a changed list. The light is put out by update and by turning, and only choose brings it
 * back, so the owner calls choose after them.
 */
#include "module/comp/PlaceRow.h"

#include "module/comp/DragButton.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float arrowWidth = 40;
constexpr float arrowHeight = 60;
constexpr float arrowX = 28; ///< From the edge of the stage.

} // namespace

void PlaceRow::initUI()
{
    View::initUI();
    // The empty places lie outside `content`, so they stay when a page is laid out anew, also
    // where the last page has no things.
    for (int index = 0; index < pageSize(); ++index)
    {
        const Point place = placeOf(index);
        buildImage("comp_item_bg2", place.x, place.y);
    }
    // The order of building is the order of the layers: things, then the light, then the badges.
    content = &addChild<Container>();
    light = &buildImage("comp_item_bg_light");
    light->setVisible(false);
    badges = &addChild<Container>();
    badges->setTouchable(false);
    // Mirrored, the picture extends to the left of its x. That is why the arrow's width is added:
    // it covers 28 to 68.
    previous = &buildArrow(arrowX + arrowWidth, "button_previous");
    previous->setScale(-1, 1);
    next = &buildArrow(static_cast<float>(stageW) - arrowX - arrowWidth, "button_next");
}

Button& PlaceRow::buildArrow(float x, const std::string& name)
{
    // Centres the arrow on the whole grid: two rows are 107 + 102 = 209 high, so y is 74.5.
    const float height = static_cast<float>(shape.rows - 1) * shape.pitch + placeSize;
    Button& arrow = buildButton(
        {.picture = "comp_arrow_right_3s", .x = x, .y = (height - arrowHeight) / 2, .name = name});
    arrow.setDisabledAlpha(0.4F);
    return arrow;
}

Point PlaceRow::placeOf(int index) const
{
    const float width = static_cast<float>(shape.columns - 1) * shape.pitch + placeSize;
    // With 4 columns and 2 rows, index 13 is number 5 on its page: column 2, row 1. That is 214 to
    // the right of the grid's left edge and 107 down.
    const int onPage = index % pageSize();
    return {(static_cast<float>(stageW) - width) / 2 + static_cast<float>(onPage / shape.rows) * shape.pitch,
            static_cast<float>(onPage % shape.rows) * shape.pitch};
}

int PlaceRow::pageCount() const
{
    // Rounds up: 9 things at 8 a page need 2 pages. Without things there are 0 pages.
    return (static_cast<int>(things.size()) + pageSize() - 1) / pageSize();
}

void PlaceRow::fill(std::vector<Place> newThings, bool canTurn)
{
    things = std::move(newThings);
    previous->setEnabled(canTurn);
    next->setEnabled(canTurn);
    startOver();
}

void PlaceRow::startOver()
{
    chosen.clear();
    shownPage = 0;
    light->setVisible(false);
    layOut();
}

int PlaceRow::update(std::vector<Place> newThings, bool canTurn)
{
    // Has to be compared before the move below overwrites the old things.
    const bool isNew = things != newThings;
    things = std::move(newThings);
    // The inner max keeps the upper bound at 0 for an empty list. On page 2 with 2 pages left,
    // page 1 is shown.
    shownPage = std::clamp(shownPage, 0, std::max(pageCount() - 1, 0));
    if (canTurn && shownPage + 1 < pageCount())
    {
        next->setEnabled(true); // There may have been no such page before.
    }
    light->setVisible(false);
    if (isNew) // Otherwise they stay, for a finger may rest on them.
    {
        layOut();
    }
    // After startOver the name is empty and matches no named thing, so the result is 0.
    const auto thing = std::ranges::find(things, chosen, &Place::name);
    return thing == things.end() ? 0 : static_cast<int>(thing - things.begin());
}

void PlaceRow::choose(int index)
{
    // An index out of range clears the choice and hides the light.
    const bool exists = index >= 0 && index < static_cast<int>(things.size());
    chosen = exists ? things[index].name : "";
    light->setVisible(exists && index / pageSize() == shownPage);
    // Only keeps a negative index from giving a place outside the grid; the light is hidden then
    // anyway.
    const Point place = placeOf(std::max(index, 0));
    light->setPosition(place.x, place.y);
}

void PlaceRow::turn(int direction)
{
    Button& tapped = direction > 0 ? *next : *previous;
    Button& other = direction > 0 ? *previous : *next;
    const auto exists = [this](int page) { return page >= 0 && page < pageCount(); };
    // If there is no such page, nothing moves and only the tapped arrow is disabled. Otherwise the
    // other arrow is enabled, as the page just left lies that way.
    if (exists(shownPage + direction))
    {
        shownPage += direction;
        light->setVisible(false);
        other.setEnabled(true);
        layOut();
        // Sent after the new page is laid out, so that a listener can call choose for it.
        dispatchEvent(TURNED);
    }
    // Looks one page further: going from page 1 to 2 of 3 pages disables "next" at once.
    tapped.setEnabled(exists(shownPage + direction));
}

void PlaceRow::layOut()
{
    content->disposeChildren();
    badges->disposeChildren();
    const int first = shownPage * pageSize();
    // The last page may be short: 10 things at 8 a page leave indices 8 and 9 for page 1.
    const int end = std::min(first + pageSize(), static_cast<int>(things.size()));
    for (int index = first; index < end; ++index)
    {
        buildThing(index);
    }
}

void PlaceRow::buildThing(int index)
{
    constexpr float edge = 6;
    const Place& thing = things[index];
    const Point place = placeOf(index);
    // The index counts through the whole list, not the page; onTriggered reads it back from the
    // button.
    DragButton& button = buildDragButton({.up = thing.picture,
                                          .down = thing.picture,
                                          .x = place.x + edge,
                                          .y = place.y + edge,
                                          .name = thing.name,
                                          .parent = content},
                                         index);
    button.setSaturation(thing.isGrey ? -1 : 0);
    if (shape.dimsTouched)
    {
        button.addEventListener(UiEvent::touch, this, &PlaceRow::onTouched);
    }
    buildImage({.picture = "comp_item_bg", .x = place.x, .y = place.y, .parent = content});
    if (!thing.cover.empty())
    {
        buildImage({.picture = thing.cover, .x = place.x, .y = place.y, .parent = content});
    }
    if (!thing.badge.empty())
    {
        // In a layer of its own, which layOut therefore has to empty together with `content`.
        buildImage({.picture = thing.badge, .x = place.x - 2, .y = place.y - 2, .parent = badges});
    }
}

void PlaceRow::onTouched(const TouchEvent& event)
{
    for (const Touch& touch : event.touches)
    {
        // A lifted finger restores the button however many touches there are, while dimming needs
        // a single one.
        if (touch.phase == TouchPhase::ended)
        {
            touch.target->setAlpha(1);
        }
        else if (touch.phase == TouchPhase::began && event.touches.size() == 1)
        {
            touch.target->setAlpha(0.3F);
        }
    }
}

void PlaceRow::onTriggered(Event& event)
{
    // The buttons' own events end here; the owner hears TURNED or "change" instead.
    event.stop();
    if (event.target == previous || event.target == next)
    {
        playTapSound();
        turn(event.target == next ? 1 : -1);
    }
    else if (const auto* const button = dynamic_cast<DragButton*>(event.target))
    {
        // The data must hold an int, or any_cast throws.
        dispatchEvent(UiEvent::change, engine::Payload(std::any_cast<int>(button->data)));
    }
}
