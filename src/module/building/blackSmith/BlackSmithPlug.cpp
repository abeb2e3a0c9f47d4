#include "module/building/blackSmith/BlackSmithPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "config/BuildingDefine.h"
#include "module/building/BuildingLogic.h"
#include "module/building/OpenedByQuest.h"
#include "module/building/blackSmith/BlackSmithView.h"
#include "module/item/ItemLogic.h"
#include "module/msgBox/MsgBox.h"

void BlackSmithPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_WORKSHOP_INFO, this, &BlackSmithPlug::onInformation);
    addListener(PlugEventType::OPEN_SUB_WORKSHOP_EQUIPMENTUP, this, &BlackSmithPlug::onEnhancing);
    addListener(PlugEventType::OPEN_SUB_WORKSHOP_JEWER, this, &BlackSmithPlug::onGems);
}

void BlackSmithPlug::onInformation(int building)
{
    auto& asked = BlackSmithLogic::ins();
    asked.num = BlackSmithLogic::information;
    asked.numTwo = BlackSmithLogic::enhancing;
    asked.iszy = building == openedByQuest;
    open();
}

void BlackSmithPlug::onEnhancing()
{
    if (choose(BlackSmithLogic::enhancing))
    {
        open();
    }
}

void BlackSmithPlug::onGems()
{
    if (!choose(BlackSmithLogic::gems))
    {
        return;
    }
    if (ItemLogic::ins().jewelArr.empty())
    {
        MsgBox::ins().showMsg(std::string(BlackSmithLogic::noGems));
        return;
    }
    open();
}

/// Without a blacksmith there is no workshop.
bool BlackSmithPlug::choose(BlackSmithLogic::Panel panel)
{
    BlackSmithLogic::ins().num = BlackSmithLogic::workshop;
    BlackSmithLogic::ins().numTwo = panel;
    const bool stands = BuildingLogic::ins().getBuildRank(BuildingDefine::Workshop) >= 1;
    if (!stands)
    {
        MsgBox::ins().showMsg("You haven't build blacksmith, please build!");
    }
    return stands;
}

void BlackSmithPlug::open()
{
    Assets::loadThen(Assets::gems,
                     [](const FolderPictures& gems)
                     {
                         Assets::loadThen(Assets::trade,
                                          [gems](const FolderPictures& trade)
                                          {
                                              const auto view =
                                                  engine::make<BlackSmithView>(BlackSmithLogic::ins().iszy);
                                              view->keep(gems);
                                              view->keep(trade);
                                              view->show();
                                          });
                     });
}
