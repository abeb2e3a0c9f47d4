/*
 * Shows a popup with one row per item, between a title and an OK button. The items come either
 * from a purpose or from a list of ids, and both ways end in fill, which replaces the rows.
 * setListByType leaves the purpose and its params in PropsLogic, and refresh reads the purpose
 * back from there when item data arrive.
 */
#include "module/props/PropsView.h"

#include "conf/LogicEventType.h"
#include "display/RowList.h"
#include "module/comp/Panels.h"
#include "module/comp/Scale9Image.h"
#include "module/props/PropsItemView.h"

#include <utility>

namespace
{

constexpr float listTop = 83;
constexpr float listBottom = 130;

} // namespace

PropsView::PropsView()
{
    bgH = static_cast<float>(stageH) - 60;
    opening.alpha = 0.3F;
}

void PropsView::initUI()
{
    PopupFrameView::initUI();
    buildHead(L("0101054"));
    const float bottom = bg->y() + bgH;
    buildImage("mission_hr", bg->x() + 10, bottom - listBottom, bg->width() - 20);
    okBtn = &buildButton({.picture = "comp_button_blue_153_69",
                          .caption = L("0101053"),
                          .x = bg->x() + 310,
                          .y = bottom - 110,
                          .name = "button_ok"});
    sketch = &addSketch(*this, bottom - listBottom - 6, Sketch::mill);
    // The list gets what the head and the foot leave of the frame: with a bgH of 900 it is 900 -
    // 83 - 130 = 687 high.
    list = &addChild<RowList>(Point{bg->width(), bgH - listTop - listBottom}, PropsItemView::H);
    list->setPosition(bg->x(), bg->y() + listTop);
}

void PropsView::addListeners()
{
    PopupFrameView::addListeners();
    addListener(LogicEventType::ITEM_DATA, this, &PropsView::refresh);
    addListener(LogicEventType::ITEM_REFRESH_BUY_USE, this, &PropsView::onOrder);
}

void PropsView::onRemoveFromStage()
{
    PopupFrameView::onRemoveFromStage();
    list->clearRows();
}

void PropsView::setListByType(int type, PropsParams params, int option)
{
    PropsLogic& props = PropsLogic::ins();
    props.type = type;
    props.params = std::move(params);
    fill(props.getPropsByType(type, option));
    list->setContentPosition({});
}

void PropsView::setListByIds(const std::vector<int>& ids)
{
    fill(PropsLogic::ins().getPropsByIds(ids));
    list->setContentPosition({});
}

void PropsView::refresh()
{
    fill(PropsLogic::ins().getPropsByType(PropsLogic::ins().type));
}

// Unlike refresh alone, this also sets the list back to its top.
void PropsView::onOrder()
{
    refresh();
    list->setContentPosition({});
}

void PropsView::fill(const PropsLogic::ItemList& items)
{
    // Without this the rows of the last fill would stay above the new ones.
    list->clearRows();
    for (const ItemInfo* const item : items)
    {
        list->addRow<PropsItemView>(*item);
    }
    constexpr std::size_t shortList = 2;
    // Two items or fewer, none included, leave room for the sketch.
    sketch->setVisible(items.size() <= shortList);
}

void PropsView::onTriggered(Event& event)
{
    if (event.target == okBtn)
    {
        playTapSound();
        close();
        return;
    }
    PopupFrameView::onTriggered(event);
}
