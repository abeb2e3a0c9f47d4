/*
 * Draws the head and background of the options and swaps the pages below. setSubView() sends the
 * view the same event that a page lets bubble up when it makes room for another, so both ways end
 * in onOpen(). That makes the new page, closes the old one and keeps the new one in curOption.
 */
#include "module/optioin/OptionView.h"

#include "core/layer/LayerType.h"
#include "module/faq/NewFaqView.h"
#include "module/help/GameHelpView.h"
#include "module/optioin/LinkAccount.h"
#include "module/optioin/OptionList.h"
#include "module/optioin/SoundOption.h"
#include "module/sub/TabHead.h"

namespace
{

constexpr float headHeight = 85;

std::shared_ptr<OptionBase> makePage(OptionPage page)
{
    switch (page)
    {
    case OptionPage::menu:
        return engine::make<OptionList>();
    case OptionPage::linkAccount:
        return engine::make<LinkAccount>();
    case OptionPage::sound:
        return engine::make<SoundOption>();
    case OptionPage::bugReport:
        return engine::make<NewFaqView>();
    case OptionPage::help:
        return engine::make<GameHelpView>();
    }
    // Reached only by a value outside the enumeration; onOpen() then changes nothing.
    return nullptr;
}

} // namespace

OptionView::OptionView()
{
    layerType = LayerType::SUB;
}

void OptionView::initUI()
{
    View::initUI();
    const auto width = static_cast<float>(stageW);
    buildImage("sub_head_bg_tab", 0, 0, width);
    buildImage("sub_bg", 0, headHeight, width, static_cast<float>(stageH) - headHeight);
    buildImage("comp_hr", 0, headHeight, width);
    addChild<TabHead>(L("0156013"));
    addEventListener(OptionBase::openEvent, this, &OptionView::onOpen);
}

void OptionView::setSubView(OptionPage page)
{
    dispatchEvent(OptionBase::openEvent, engine::Payload(page));
}

void OptionView::onOpen(Event& event)
{
    event.stop();
    const auto* const page = event.get<OptionPage>();
    const std::shared_ptr<OptionBase> next = page ? makePage(*page) : nullptr;
    // Checked before the old page is closed, so that an event without a usable page leaves the
    // present one standing.
    if (!next)
    {
        return;
    }
    // There is none yet when the view has just been opened.
    if (curOption)
    {
        curOption->close();
    }
    curOption = next;
    curOption->setY(headHeight + 15);
    curOption->show();
    addChild(curOption);
}
