#include "module/comp/TurnPageView.h"

#include "module/comp/DragButton.h"
#include "module/comp/SoleTouch.h"
#include "module/comp/TurnPageLogic.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <string>
#include <vector>

namespace
{

constexpr float shutAlpha = 0.4F;
constexpr Point frameSize{570, 75}; // The row that the pager is laid out in.

/// A button's place in the row, and what it tells the list.
struct Row
{
    float x;
    std::string_view event;
};

constexpr std::array rows{
    Row{50, TurnPageLogic::HOMEPAGE},
    Row{120, TurnPageLogic::PREVIOUSPAGE},
    Row{380, TurnPageLogic::NEXTPAGE},
    Row{450, TurnPageLogic::LASTPAGE},
};

/// All pagers on the stage, the newest last.
std::vector<const TurnPageView*>& pagers()
{
    static auto* const views = new std::vector<const TurnPageView*>;
    return *views;
}

bool isNewest(const TurnPageView& pager)
{
    return !pagers().empty() && pagers().back() == &pager;
}

} // namespace

bool TurnPageView::isNewestIn(const DisplayObject& list)
{
    return !pagers().empty() && pagers().back()->isInside(list);
}

void TurnPageView::initUI()
{
    View::initUI();
    field = &buildImage("comp_input_bg_123_44");
    for (const PageButton which : pageButtons)
    {
        DragButton& button = buildDragButton(
            {.up = pageButtonUp(which), .down = pageButtonDown(which), .name = pageButtonName(which)});
        buttons[static_cast<std::size_t>(which)] = &button;
    }
    pageText = &buildText({.area = {0, 0, 124, 40}, .color = 0x713900, .name = "page_text"});
}

void TurnPageView::init(unsigned currPage, unsigned lastPage)
{
    field->setPosition((frameSize.x - field->width()) / 2, (frameSize.y - field->height()) / 2);
    pageText->setPosition(field->x(), field->y() + 3);
    pageText->setText(NumUtil::outOf(currPage, lastPage));
    for (std::size_t index = 0; index < buttons.size(); ++index)
    {
        buttons[index]->setPosition(rows[index].x, (frameSize.y - buttons[index]->height()) / 2);
    }
}

void TurnPageView::addListeners()
{
    View::addListeners();
    pagers().push_back(this);
    addEventListener(UiEvent::touch, this, &TurnPageView::onTouch);
    addListener(TurnPageLogic::LEFTHAND, this, &TurnPageView::onLeftHand);
    addListener(TurnPageLogic::RIGHTHAND, this, &TurnPageView::onRightHand);
    addListener(TurnPageLogic::LEFTDO, this, &TurnPageView::onLeftDo);
    addListener(TurnPageLogic::RIGHTDO, this, &TurnPageView::onRightDo);
}

void TurnPageView::removeListeners()
{
    View::removeListeners();
    removeEventListener(UiEvent::touch, this, &TurnPageView::onTouch);
    const bool hasCovered = isNewest(*this);
    std::erase(pagers(), this);
    if (hasCovered && !pagers().empty())
    {
        sendEvent(TurnPageLogic::UNCOVERED);
    }
}

void TurnPageView::onTouch(const TouchEvent& event)
{
    if (!soleTouch(event, TouchPhase::began) || !isNewest(*this))
    {
        return;
    }
    for (std::size_t index = 0; index < buttons.size(); ++index)
    {
        if (event.on(*buttons[index]))
        {
            sendEvent(rows[index].event);
            return;
        }
    }
}

void TurnPageView::onLeftHand()
{
    open(PageButton::first, PageButton::previous, false);
}

void TurnPageView::onRightHand()
{
    open(PageButton::next, PageButton::last, false);
}

void TurnPageView::onLeftDo()
{
    open(PageButton::next, PageButton::last, true);
}

void TurnPageView::onRightDo()
{
    open(PageButton::first, PageButton::previous, true);
}

void TurnPageView::open(PageButton one, PageButton other, bool isOpen)
{
    if (!isNewest(*this))
    {
        return; // Meant for another list.
    }
    for (const PageButton which : {one, other})
    {
        DragButton& button = *buttons[static_cast<std::size_t>(which)];
        button.setTouchable(isOpen);
        button.setAlpha(isOpen ? 1 : shutAlpha);
    }
}
