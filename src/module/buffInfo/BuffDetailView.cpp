#include "module/buffInfo/BuffDetailView.h"

#include "conf/LogicEventType.h"
#include "core/view/Placing.h"
#include "display/RowList.h"
#include "module/buffInfo/BuffProps.h"
#include "module/comp/Panels.h"
#include "module/comp/Scale9Image.h"
#include "module/item/ItemLogic.h"

BuffDetailView::BuffDetailView(const BuffKind& shown) : kind(shown)
{
    bgH = static_cast<float>(stageH) - 60;
    opening = {.away = {640, 0}, .scale = 1, .alpha = 0.3F, .seconds = 0.2};
    closing = {.away = {static_cast<float>(stageW), 0}, .scale = 1};
}

void BuffDetailView::initUI()
{
    PopupFrameView::initUI();
    buildHead(L("0117001"));
    backBtn = &buildButton(
        {.picture = "comp_button_back", .x = bg->x() + 12, .y = bg->y() + 12, .name = "button_back"});

    const float top = bg->y() + headHeight;
    Image& picture = buildImage("item" + std::to_string(kind.items.front()));
    centerOn(picture, buildImage("comp_item_bg", bg->x() + 22, top + 10));
    buildText({.text = std::string(kind.effect),
               .area = {bg->x() + 140, top + 10, 350, 102},
               .align = TextAlign::left});

    const bool isFull = kind.items.back() != 0;
    if (!isFull)
    {
        addSketch(*this, bg->y() + bgH - 24, Sketch::mill);
    }
    constexpr float headerHeight = 124;
    buildImage("mission_hr", bg->x() + 10, top + headerHeight - 4);
    list = &addChild<RowList>(Point{bg->width(), bgH - headHeight - headerHeight - 16}, PropsItemView::H);
    list->setPosition(bg->x(), top + headerHeight);
    sparks = &addChild<Container>();
    fillItems();
}

void BuffDetailView::addListeners()
{
    PopupFrameView::addListeners();
    addListener(LogicEventType::ITEM_DATA, this, &BuffDetailView::fillItems);
    addListener(LogicEventType::ITEM_REFRESH_BUY_USE, this, &BuffDetailView::fillItems);
}

void BuffDetailView::fillItems()
{
    list->clearRows();
    for (const int id : kind.items)
    {
        if (const ItemInfo* const item = ItemLogic::ins().getItemInfo(id))
        {
            list->addRow<BuffProps>(*item, *sparks);
        }
    }
}

void BuffDetailView::onTriggered(Event& event)
{
    if (event.target == backBtn)
    {
        playTapSound();
        close();
        return;
    }
    PopupFrameView::onTriggered(event);
}
