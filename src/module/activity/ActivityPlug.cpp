#include "module/activity/ActivityPlug.h"

#include "conf/PlugEventType.h"
#include "module/actionClip/LoadingMCWaiting.h"
#include "module/activity/award/AwardView.h"

#include <utility>

void ActivityPlug::listen()
{
    addListener(PlugEventType::OPEN_ACTIVITY_AWARD, this, &ActivityPlug::onOpenAward);
}

void ActivityPlug::onOpenAward(const AwardDataPtr& award)
{
    open([award](std::unique_ptr<engine::AssetManager> pictures)
         { engine::make<AwardView>(std::move(pictures))->update(award); });
}

void ActivityPlug::open(Opener show)
{
    LoadingMCWaiting::ins().init();
    const auto opening =
        openings.insert(openings.end(), {std::make_unique<engine::AssetManager>(), std::move(show)});
    opening->pictures->enqueue("asset/activity/");
    opening->pictures->loadThen(*this, [this, opening] { onLoaded(opening); });
}

void ActivityPlug::onLoaded(std::list<Opening>::iterator opening)
{
    const Opener show = std::move(opening->show);
    std::unique_ptr<engine::AssetManager> pictures = std::move(opening->pictures);
    openings.erase(opening);
    show(std::move(pictures));
    LoadingMCWaiting::ins().closeView();
}
