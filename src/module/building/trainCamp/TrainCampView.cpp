#include "module/building/trainCamp/TrainCampView.h"

#include "config/BuildingDefine.h"
#include "module/building/trainCamp/TrainView.h"
#include "module/sub/InformationBox.h"

TrainCampView::TrainCampView(bool isTask) : isGuided(isTask)
{
    title = L("0108003");
    tabs = {{L("0108001"), "tab_details"}, {L("0108002"), "tab_training"}};
}

std::shared_ptr<View> TrainCampView::makePage(int tab)
{
    if (tab == 0)
    {
        return engine::make<InformationBox>(BuildingDefine::TrainingBattalion, 0, isGuided, pageTop);
    }
    return engine::make<TrainView>();
}
