#include "module/force/ForcePlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/force/ForceView.h"

void ForcePlug::listen()
{
    addListener(PlugEventType::OPEN_FORCE, this, &ForcePlug::onOpen);
}

void ForcePlug::onOpen()
{
    Assets::loadThen(Assets::force,
                     [](const FolderPictures& pictures) { engine::make<ForceView>(pictures)->show(); });
}
