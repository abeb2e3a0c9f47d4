#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"
#include "core/view/Display.h"
#include "module/activity/award/AwardData.h"

#include <functional>
#include <list>
#include <memory>

/// Opens the reward popup and the gifts for playing, each with the pictures that they share.
class ActivityPlug : public Plug, public Singleton<ActivityPlug>
{
public:
    void listen() override;

private:
    /// Shows a popup, which owns the pictures from then on.
    using Opener = std::function<void(std::unique_ptr<engine::AssetManager> pictures)>;

    /// A popup whose pictures are still being loaded.
    struct Opening
    {
        std::unique_ptr<engine::AssetManager> pictures;
        Opener show;
    };

    void onOpenAward(const AwardDataPtr& award);
    void open(Opener show);
    void onLoaded(std::list<Opening>::iterator opening);

    std::list<Opening> openings;
};
