#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <memory>

class TrainCampView;

/// Opens the training battalion, and in it the page of a training.
class TrainCampPlug : public Plug, public Singleton<TrainCampPlug>
{
public:
    void listen() override;

    bool iszy = false; ///< A quest wants the battalion to be raised.

private:
    void onOpen(int building);
    void onTraining(int training);

    std::weak_ptr<TrainCampView> view;
};
