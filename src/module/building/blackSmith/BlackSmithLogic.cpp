#include "module/building/blackSmith/BlackSmithLogic.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "config/BuildingDefine.h"
#include "module/building/BuildingLogic.h"
#include "module/building/OpenedByQuest.h"
#include "module/building/blackSmith/BlackSmithView.h"
#include "module/item/ItemLogic.h"
#include "module/msgBox/MsgBox.h"

void BlackSmithLogic::listen()
{
    addListener(PlugEventType::OPEN_SUB_WORKSHOP_INFO, this, &BlackSmithLogic::onInformation);
    addListener(PlugEventType::OPEN_SUB_WORKSHOP_EQUIPMENTUP, this, &BlackSmithLogic::onEnhancing);
    addListener(PlugEventType::OPEN_SUB_WORKSHOP_JEWER, this, &BlackSmithLogic::onGems);
}

void BlackSmithLogic::onInformation(int building)
{
    num = information;
    numTwo = enhancing;
    iszy = building == openedByQuest;
    open();
}

void BlackSmithLogic::onEnhancing()
{
    num = workshop;
    numTwo = enhancing;
    if (isBuilt())
    {
        open();
    }
}

void BlackSmithLogic::onGems()
{
    num = workshop;
    numTwo = gems;
    if (!isBuilt())
    {
        return;
    }
    if (ItemLogic::ins().jewelArr.empty())
    {
        MsgBox::ins().showMsg(std::string(noGems));
        return;
    }
    open();
}

bool BlackSmithLogic::isBuilt() const
{
    const bool stands = BuildingLogic::ins().getBuildRank(BuildingDefine::Workshop) >= 1;
    if (!stands)
    {
        MsgBox::ins().showMsg("You haven't build blacksmith, please build!");
    }
    return stands;
}

void BlackSmithLogic::open()
{
    Assets::loadThen(Assets::gems,
                     [](const FolderPictures& gems)
                     {
                         Assets::loadThen(Assets::trade,
                                          [gems](const FolderPictures& trade)
                                          {
                                              const auto view = engine::make<BlackSmithView>();
                                              view->keep(gems);
                                              view->keep(trade);
                                              view->show();
                                          });
                     });
}
