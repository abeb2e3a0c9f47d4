#include "module/building/trainCamp/TrainView.h"

#include "config/ArmsTrainingCampConfig.h"
#include "display/RowList.h"
#include "module/building/trainCamp/SoldierItem.h"
#include "module/comp/SelectGroup.h"
#include "module/sub/TabScreen.h"

void TrainView::initUI()
{
    View::initUI();
    buildTabs();
    constexpr float listBottom = 880; // In the middle of a row: there are more.
    list = &addConstructList(*this, TabScreen::pageTop + 62, listBottom);
    fill(ArmsTrainingCampConfig::ArmyTechType_Train);
}

void TrainView::buildTabs()
{
    auto& tabs = buildTabBar({.up = "comp_button_tab_up_98_46",
                              .down = "comp_button_tab_down_98_46",
                              .tabs = {{L("0127009"), "kind_train"},
                                       {L("0127010"), "kind_attack"},
                                       {L("0127011"), "kind_defence"},
                                       {L("0127012"), "kind_flexibility"},
                                       {L("0127013"), "kind_life"}},
                              .x = 38,
                              .y = TabScreen::pageTop + 6,
                              .gap = 2.5F,
                              .size = 17});
    tabs.setIndex(0, Announce::no);
    tabs.addEventListener(UiEvent::change, this, &TrainView::onTabChosen);
}

void TrainView::onTabChosen(Event& event)
{
    event.stop(); // The screen around has tabs of its own.
    fill(event.get<int>().value_or(0));
}

void TrainView::fill(int kind)
{
    constexpr int pikeman = 101;
    constexpr int theseus = 108;
    list->clearRows();
    for (int troop = pikeman; troop <= theseus; ++troop)
    {
        if (const ArmsTrainingInfo* const training = ArmsTrainingCampConfig::getEachArms(troop, kind))
        {
            list->addRow<SoldierItem>(*training);
        }
    }
}
