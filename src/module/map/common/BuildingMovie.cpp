/*
 * Makes the two effects around a building: the fires and worker of a site, which loop on, and a
 * firework that ends itself. The firework sets up its clip in initUI, plays its sound when it
 * reaches the stage, and is disposed when the clip reports that it is complete.
 */
#include "module/map/common/BuildingMovie.h"

#include "conf/SoundConfig.h"
#include "core/view/TouchBlocker.h"
#include "module/map/common/AmbientClip.h"

#include <array>

std::shared_ptr<Container> makeBuildingSite(float x, float y)
{
    const std::array parts{
        ClipPart{.frames = "buildingfire1",
                 .fps = 4,
                 .x = x - 80,
                 .y = y - 15,
                 .scaleX = 1.2F,
                 .scaleY = 1.2F,
                 .alpha = 0.85F},
        ClipPart{
            .frames = "buildingfire1", .fps = 5, .x = x - 30, .y = y - 15, .scaleX = 1.2F, .scaleY = 1.2F},
        ClipPart{.frames = "buildingfire2", .fps = 4, .x = x + 20, .y = y + 10, .alpha = 0.85F},
        ClipPart{.frames = "buildingWorker", .fps = 6, .x = x, .y = y + 100},
    };
    return engine::make<AmbientClip>(parts);
}

void BuildingFinishFireMovie::initUI()
{
    addChild<TouchBlocker>(static_cast<float>(stageW), static_cast<float>(stageH));
    fire = &addChild<MovieClip>(asset->textures("buildingFinishFire"), 10.0F);
    fire->setPosition(place.x, place.y);
    fire->setScale(2);
    // It has to play just once: the end of the run sends complete, and onStop then disposes the
    // whole view, blocker included.
    fire->setLooping(false);
    fire->addEventListener(UiEvent::complete, this, &BuildingFinishFireMovie::onStop);
}

void BuildingFinishFireMovie::onAddToStage()
{
    View::onAddToStage();
    playSound(SoundConfig::TASK_FINISH);
}

void BuildingFinishFireMovie::onStop()
{
    dispose();
}
