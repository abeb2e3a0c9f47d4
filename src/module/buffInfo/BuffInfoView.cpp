#include "module/buffInfo/BuffInfoView.h"

#include "conf/LogicEventType.h"
#include "config/BuffKinds.h"
#include "display/RowList.h"
#include "module/buffInfo/BuffDetailView.h"
#include "module/buffInfo/BuffItem.h"
#include "module/comp/DragButton.h"
#include "module/comp/Scale9Image.h"

BuffInfoView::BuffInfoView()
{
    bgH = static_cast<float>(stageH) - 60;
    opening = {.scale = 1, .alpha = 0.3F, .seconds = 0.3};
    constexpr Point homeButton{550, 130}; // That opened it.
    const Point middle{static_cast<float>(stageW) / 2, static_cast<float>(stageH) / 2};
    closing = {.away = homeButton - middle, .alpha = 0.5F, .seconds = 0.2};
}

void BuffInfoView::initUI()
{
    PopupFrameView::initUI();
    buildHead(L("0117001"));
    constexpr float bottomEdge = 16;
    list = &addChild<RowList>(Point{bg->width(), bgH - headHeight - bottomEdge}, BuffItem::height);
    list->setPosition(bg->x(), bg->y() + headHeight);
    refresh();
}

void BuffInfoView::addListeners()
{
    PopupFrameView::addListeners();
    addListener(LogicEventType::CITY_INFO, this, &BuffInfoView::refresh);
}

void BuffInfoView::refresh()
{
    list->clearRows();
    for (const BuffKind& kind : buffKinds)
    {
        list->addRow<BuffItem>(kind);
    }
}

void BuffInfoView::onTriggered(Event& event)
{
    if (const auto* const row = dynamic_cast<const DragButton*>(event.target))
    {
        playTapSound();
        engine::make<BuffDetailView>(*std::any_cast<const BuffKind*>(row->data))->show();
        return;
    }
    PopupFrameView::onTriggered(event);
}
