/*
 * Slides between an overview of the event's parts and the prizes of one part. Both are built in
 * `page`, which is emptied and refilled at each change. A link brings in the prizes; any other
 * button leads back from them, or closes the screen if the overview is showing, which isClose
 * records.
 */
#include "module/act/NewSeverView.h"

#include "module/act/ActLink.h"
#include "module/act/NewSeverLogic.h"
#include "module/act/NewSeverPart.h"
#include "module/comp/Panels.h"
#include "module/comp/Scale9Image.h"

#include <algorithm>
#include <array>

namespace
{

constexpr double slideSeconds = 0.2;
constexpr std::array<float, 2> tops{96, 366}; ///< Of the parts, below that of the frame.

} // namespace

NewSeverView::NewSeverView() : EventView(820, "0123001"), parts(NewSeverLogic::ins().newSeverActArr)
{
}

void NewSeverView::initUI()
{
    EventView::initUI();
    page = &addChild<Container>();
    buildOverview();
}

void NewSeverView::buildOverview()
{
    isClose = true;
    page->disposeChildren();
    // One part for each entry of `tops` at most; with no parts the overview stays blank.
    for (std::size_t part = 0; part < std::min(parts.size(), tops.size()); ++part)
    {
        addPart(part, tops.at(part), false);
    }
}

void NewSeverView::buildPrizes(std::size_t part)
{
    isClose = false;
    page->disposeChildren();
    if (part == 0) // The other's prizes take the whole page.
    {
        addSketch(*page, bg->y() + bgH - 24, Sketch::harbour);
    }
    addPart(part, tops.front(), true);
}

void NewSeverView::addPart(std::size_t part, float top, bool hasPrizes)
{
    auto& block = page->addChild<NewSeverPart>(part, parts.at(part), hasPrizes);
    block.setPosition(bg->x() + (bg->width() - NewSeverPart::width) / 2, bg->y() + top);
}

/// Nothing answers while a page moves.
void NewSeverView::slideIn()
{
    // Starts a frame's width to the right and ends at 0, because the blocks inside already include
    // the frame's own x.
    page->setX(bg->width());
    page->setAlpha(0);
    setLeaving(true);
    engine::FrameClock::ins()
        .tween(*page, slideSeconds)
        .moveToX(0)
        .fadeTo(1)
        .then(*this, [this] { setLeaving(false); });
}

void NewSeverView::returnToOverview()
{
    setLeaving(true);
    engine::FrameClock::ins()
        .tween(*page, slideSeconds)
        .moveToX(bg->width())
        .fadeTo(0)
        .then(*this,
              [this]
              {
                  // The content changes only after the page has faded out, so the swap isn't seen.
                  buildOverview();
                  slideIn();
              });
}

void NewSeverView::onTriggered(Event& event)
{
    playTapSound();
    if (const auto* const link = dynamic_cast<ActLink*>(event.target))
    {
        buildPrizes(link->index);
        slideIn();
    }
    else
    {
        isClose ? close() : returnToOverview();
    }
}
