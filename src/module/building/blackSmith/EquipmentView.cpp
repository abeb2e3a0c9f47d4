#include "module/building/blackSmith/EquipmentView.h"

#include "module/building/blackSmith/BlackSmithLogic.h"
#include "module/building/blackSmith/DrillAndInlayView.h"
#include "module/building/blackSmith/EquipmentUpView.h"
#include "module/building/blackSmith/JewelView.h"
#include "module/building/blackSmith/TradeEquipmentView.h"
#include "module/comp/SelectGroup.h"
#include "module/item/ItemLogic.h"

void EquipmentView::initUI()
{
    View::initUI();
    tabs = &buildTabBar({.up = "comp_button_tab_up_146_51",
                         .down = "comp_button_tab_down_146_51",
                         .tabs = {{L("0106004"), "tab_enhance"},
                                  {L("0106005"), "tab_trade"},
                                  {L("0106006"), "tab_sockets"},
                                  {L("0106007"), "tab_gems"}},
                         .x = 13,
                         .y = 152,
                         .gap = -11,
                         .size = 18});
    tabs->addEventListener(UiEvent::change, this, &EquipmentView::onTabChosen);
    tabs->findByName("tab_gems")->setVisible(!ItemLogic::ins().jewelArr.empty());
    content = &addChild<Container>();
    tabs->setSelectIndex(BlackSmithLogic::ins().numTwo);
}

void EquipmentView::onTabChosen(Event& event)
{
    event.stop();
    content->disposeChildren();
    content->addChild(makePanel(tabs->selectIndex()));
}

std::shared_ptr<View> EquipmentView::makePanel(int tab) const
{
    switch (tab)
    {
    case BlackSmithLogic::trading:
        return engine::make<TradeEquipmentView>();
    case BlackSmithLogic::sockets:
        return engine::make<DrillAndInlayView>();
    case BlackSmithLogic::gems:
        return engine::make<JewelView>();
    default:
        return engine::make<EquipmentUpView>();
    }
}
