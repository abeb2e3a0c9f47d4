#include "module/props/PropsView.h"

#include "conf/LogicEventType.h"
#include "display/Slip.h"
#include "module/comp/Scale9Image.h"
#include "module/props/PropsItemView.h"

#include <utility>

namespace
{

constexpr engine::Color textColor = 0x5E3E23;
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
    buildTitle(L("0101054"), {bg->x(), bg->y() + 30, bg->width(), 44}, 24, textColor);
    const float bottom = bg->y() + bgH;
    buildImage("mission_hr", bg->x() + 10, bg->y() + 80, bg->width() - 20, -1);
    buildImage("mission_hr", bg->x() + 10, bottom - listBottom, bg->width() - 20, -1);
    okBtn = &buildButton("comp_button_blue_153_69_up", "comp_button_blue_153_69_down", L("0101053"),
                         bg->x() + 310, bottom - 110, 22, engine::white);
    okBtn->setName("button_ok");
}

void PropsView::addListeners()
{
    PopupFrameView::addListeners();
    addListener(LogicEventType::ITEM_DATA, this, &PropsView::refresh);
    addListener(LogicEventType::ITEM_REFRESH_BUY_USE, this, &PropsView::refresh);
}

void PropsView::onRemoveFromStage()
{
    PopupFrameView::onRemoveFromStage();
    dropList();
}

void PropsView::setListByType(int type, PropsParams params, int option)
{
    PropsLogic& props = PropsLogic::ins();
    props.type = type;
    props.params = std::move(params);
    fill(props.getPropsByType(type, option));
}

void PropsView::setListByIds(const std::vector<int>& ids)
{
    fill(PropsLogic::ins().getPropsByIds(ids));
}

void PropsView::refresh()
{
    fill(PropsLogic::ins().getPropsByType(PropsLogic::ins().type));
}

void PropsView::dropList()
{
    if (list)
    {
        std::exchange(list, nullptr)->dispose();
    }
}

void PropsView::fill(const PropsLogic::ItemList& items)
{
    dropList();
    const Rect area{0, 0, bg->width(), bgH - listTop - listBottom};
    list = engine::make<Slip>(Slip::DIRECTION_VERTICAL, area);
    list->setPosition(bg->x(), bg->y() + listTop);
    addChild(list);
    float y = 0;
    for (const ItemInfo* const item : items)
    {
        const auto row = engine::make<PropsItemView>(*item);
        row->setY(std::exchange(y, y + PropsItemView::H));
        list->addItem(row);
    }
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
