#include "module/building/trainCamp/TrainCampPlug.h"

#include "conf/PlugEventType.h"
#include "config/ArmsTrainingCampConfig.h"
#include "module/building/OpenedByQuest.h"
#include "module/building/trainCamp/SubTrainCamp.h"
#include "module/building/trainCamp/TrainCampView.h"

void TrainCampPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_TRAINCAMP, this, &TrainCampPlug::onOpen);
    addListener(PlugEventType::OPEN_SUB_TRAIN_CAMP_SECOND, this, &TrainCampPlug::onTraining);
}

void TrainCampPlug::onOpen(int building)
{
    iszy = building == openedByQuest;
    const auto screen = engine::make<TrainCampView>(iszy);
    view = screen;
    screen->show();
}

/// It lies on the screen, not on the page: the player may look at the other tab meanwhile.
void TrainCampPlug::onTraining(int training)
{
    const ArmsTrainingInfo* const line = ArmsTrainingCampConfig::config().get(training);
    if (const auto screen = view.lock(); screen && line)
    {
        screen->addChild<SubTrainCamp>(*line).show();
    }
}
