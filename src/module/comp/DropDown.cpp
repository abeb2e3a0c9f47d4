/*
 * Swaps a framed text field for a drum of all entries while the drum is open. A touch listener on
 * the stage does the opening and closing. When the drum settles, its event comes back through
 * onSettled, which takes over the index and sends a new one to the owner. The text and the drum
 * are built in initUI, so setSelectIndex may be called only after that.
 */
#include "module/comp/DropDown.h"

#include "module/comp/DragSelect.h"
#include "module/comp/InputBg.h"
#include "module/comp/SoleTouch.h"
#include "module/comp/TouchBeside.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float rowHeight = 44;
constexpr float overlap = 10; // The drum is a little wider than the field.
constexpr float arrowWidth = 50;

} // namespace

DropDown::DropDown(std::vector<std::string> choices, float fieldWidth, std::string blankText)
    : entries(std::move(choices)), width(fieldWidth), blank(std::move(blankText))
{
}

void DropDown::initUI()
{
    View::initUI();
    field = &addChild<InputBg>(width, rowHeight, true);
    text = &buildText({.area = {12, 0, width - arrowWidth - 14, rowHeight},
                       .color = parchment::value,
                       .align = TextAlign::left,
                       .isOneLine = true});
    // The drum juts out by the same amount on both sides: for a field 200 wide it is 220 wide and
    // reaches from -10 to 210.
    drum = &addChild<DragSelect>(entries, width + 2 * overlap);
    drum->setPosition(-overlap, 1);
    drum->addEventListener(UiEvent::change, this, &DropDown::onSettled);
    open(false);
    setSelectIndex(index);
}

void DropDown::addListeners()
{
    View::addListeners();
    listenToStage(UiEvent::touch, this, &DropDown::onTouchAnywhere);
}

void DropDown::setSelectIndex(int value)
{
    index = value;
    // With entries, an index outside the list makes at() throw. Without entries any index is
    // accepted and the blank text shows.
    text->setText(entries.empty() ? blank : entries.at(static_cast<std::size_t>(index)));
}

void DropDown::onTouchAnywhere(const TouchEvent& event)
{
    if (!soleTouch(event, TouchPhase::began) || entries.empty())
    {
        return;
    }
    if (drum->isVisible())
    {
        open(!isTouchedBeside(event, *drum));
    }
    else if (event.on(*field))
    {
        // setSelectIndex changes only the field, so the drum is brought to the current index
        // before it is seen.
        drum->setSelectIndex(index);
        parent()->addChild(
            shared_from_this()); // The drum is higher than the field and lies over its neighbours.
        open(true);
    }
}

void DropDown::open(bool isOpen)
{
    drum->setVisible(isOpen);
    text->setVisible(!isOpen);
}

void DropDown::onSettled(Event& event)
{
    // Both events bubble: without this stop an owner would hear the drum's "change" as well as the
    // one sent below.
    event.stop();
    setSelectIndex(drum->selectIndex());
    dispatchEvent(UiEvent::change, engine::Payload(index), true);
}
